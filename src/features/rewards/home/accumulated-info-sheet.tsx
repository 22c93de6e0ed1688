import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { AccumulatedCashbackInfoCopies } from '../copies'
import { AccumulatedCashbackInfoCopiesMx } from '../copies-mx'
import { useMarket } from '../market'

const copies = { otherMarkets: AccumulatedCashbackInfoCopies, mexico: AccumulatedCashbackInfoCopiesMx }

/** Explains which cashback is included in the accumulated amount. */
export function AccumulatedInfoSheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const copy = useCopy(copies[useMarket().name])
  return (
    <SheetContainer floating open={open} onClose={onClose} overline={copy.title} title={copy.subtitle}>
      <p>{copy.content}</p>
      <SheetButtons>
        <DsButton onPress={onClose}>{copy.understood}</DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}
