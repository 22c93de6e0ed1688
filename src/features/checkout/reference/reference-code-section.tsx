import { Activity, type ReactNode, type TouchEvent, useEffect, useRef, useState } from 'react'
import { AsyncImage } from '../../../design-system/image/async-image'
import { TabBar } from '../../../design-system/tab-bar/tab-bar'
import { fitOneLine } from '../../../design-system/text/fit-one-line'
import { track } from '../../../host-bridge/tracking'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { events } from '../events'
import type { ReferencedPaymentModel } from '../records'
import { createBarcode, createQrCode, loadBase64Image } from './code-images'
import styles from './reference-code-section.module.css'
import { useHasExtendedLayout } from './use-has-extended-layout'

interface Props {
  readonly reference: ReferencedPaymentModel
}

/** The amount, the QR code or barcode, and the expiry date. */
export function ReferenceCodeSection({ reference }: Props) {
  const { qrEnabled, barcodeEnabled, expiryTitle, referenceExpiry } = reference
  // Shows both codes if the backend enables both or none.
  const View = qrEnabled === barcodeEnabled ? ReferenceCodeTabs : qrEnabled ? ReferenceQrView : ReferenceBarcodeView

  return (
    <section className={styles.section}>
      <View reference={reference} />
      <p className={styles.expiryTitle}>{expiryTitle}</p>
      <p className={styles.expiry}>{referenceExpiry}</p>
    </section>
  )
}

function ReferenceCodeTabs({ reference }: Props) {
  const [selected, select] = useState(0)
  const touchStartX = useRef(0)

  const handleTouchStart = ({ touches }: TouchEvent) => {
    touchStartX.current = touches[0]?.clientX ?? 0
  }
  const handleTouchEnd = ({ changedTouches }: TouchEvent) => {
    const distance = touchStartX.current - (changedTouches[0]?.clientX ?? touchStartX.current)
    if (Math.abs(distance) > 48) select(distance > 0 ? 1 : 0)
  }

  return (
    <>
      <TabBar
        selected={selected}
        onSelect={select}
        selectedColor="var(--brandText)"
        unselectedColor="var(--inkStandard)"
      >
        {reference.qrTitle}
        {reference.barcodeTitle}
      </TabBar>
      <div className={styles.pager} onTouchStart={handleTouchStart} onTouchEnd={handleTouchEnd}>
        <Activity mode={selected === 0 ? 'visible' : 'hidden'}>
          <ReferenceQrView reference={reference} />
        </Activity>
        <Activity mode={selected === 1 ? 'visible' : 'hidden'}>
          <ReferenceBarcodeView reference={reference} />
        </Activity>
      </div>
    </>
  )
}

const ReferenceQrView = ({ reference }: Props) => (
  <CodeView kind="QR" title={reference.amountToPayTitle} amount={reference.referenceAmount}>
    <AsyncImage
      requiredForScreenshots
      load={createQrCode}
      name={reference.referenceNumber}
      alt={reference.qrTitle}
      width={160}
      height={160}
    />
  </CodeView>
)

function ReferenceBarcodeView({ reference }: Props) {
  const { barcodeTitle, referenceAmount, referenceNumber, url } = reference
  const hasExtendedLayout = useHasExtendedLayout()
  const code = { alt: barcodeTitle, requiredForScreenshots: true }
  const generatedBarcode = (
    <AsyncImage {...code} load={createBarcode} name={referenceNumber} width={320} height={130} fit="fill" />
  )
  return (
    <CodeView kind="BARCODE" title={barcodeTitle} amount={referenceAmount}>
      {hasExtendedLayout && url ? (
        <AsyncImage {...code} load={loadBase64Image} name={url} height={100} fallback={generatedBarcode} />
      ) : (
        generatedBarcode
      )}
    </CodeView>
  )
}

interface CodeViewProps {
  readonly kind: 'QR' | 'BARCODE'
  readonly title: string
  readonly amount: string
  readonly children: ReactNode
}

function CodeView({ kind, title, amount, children }: CodeViewProps) {
  const { page } = usePage()
  useEffect(() => page.runOnce(`code ${kind}`, () => track(events.referenceCodeShown, { QR: kind })))

  return (
    <div className={styles.view}>
      <p>{title}</p>
      <p className={styles.amount} style={fitOneLine(amount)}>
        {amount}
      </p>
      {children}
    </div>
  )
}
