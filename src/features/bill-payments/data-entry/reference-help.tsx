import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { LinkButton } from '../../../design-system/button/link-button'
import { DsDivider } from '../../../design-system/divider/ds-divider'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { BillPaymentsDataModuleCopies } from '../copies'
import type { BillServiceModel } from '../records'
import styles from './reference-help.module.css'

/** A help link that shows where to find the reference number on a bill. */
export function ReferenceHelp({ biller, muted }: { biller: BillServiceModel; muted: boolean }) {
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  const imageUrl = biller.tooltips?.find(({ url }) => url)?.url
  const size = { width: 280, height: 280 }

  return (
    <>
      <LinkButton
        size="xsmall"
        className={styles.link}
        icon="filledChevronRight"
        iconColor="var(--fixedBrand)"
        textColor={muted ? 'var(--quietText)' : 'var(--brandText)'}
        onPress={() => setOpen(true)}
      >
        {copy.referenceInfo}
      </LinkButton>
      <SheetContainer floating closeButton open={open} onClose={close} title={copy.referenceInfo}>
        <div className={styles.help}>
          <p>{copy.referenceBottomSheetSubtitle}</p>
          <DsDivider />
          {imageUrl ? (
            <CachedUrlImage url={imageUrl} {...size} />
          ) : (
            <RemoteAssetImage assetKey="ZELPY-BILL-PAYMENTS-BILL" {...size} />
          )}
          <DsDivider />
        </div>
        <SheetButtons>
          <DsButton size="medium" onPress={close}>
            {copy.continueButton}
          </DsButton>
        </SheetButtons>
      </SheetContainer>
    </>
  )
}
