import { useQuery } from '@tanstack/react-query'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { track } from '../../../host-bridge/tracking'
import { AsyncView } from '../../../screen-kit/async-view'
import { saveScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { usePage, useTrackExit, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { CheckoutErrorView } from '../checkout-error-view'
import { ReferencedPaymentModuleCopies } from '../copies'
import { events } from '../events'
import type { ReferencedPaymentModel } from '../records'
import { createPaymentReference } from '../requests'
import styles from './checkout-referenced-payment-screen.module.css'
import { ReferenceCodeSection } from './reference-code-section'
import { ReferenceMaxAmountSection } from './reference-max-amount-section'
import { ReferenceNumberCard } from './reference-number-card'
import { ReferenceWhereToPay } from './reference-where-to-pay'
import { useHasExtendedLayout } from './use-has-extended-layout'

/** Shows a code with which the user can pay in a shop. */
export default function CheckoutReferencedPaymentScreen() {
  const copy = useCopy(ReferencedPaymentModuleCopies)
  const { page } = usePage()
  const referenceQuery = useQuery({ queryKey: ['reference'], queryFn: () => createPaymentReference(page) })

  useTrackView(events.referenceShown)
  useTrackExit(events.referenceClosed)

  return (
    <AsyncView
      query={referenceQuery}
      renderError={() => <CheckoutErrorView copy={copy} event={events.referenceFailed} />}
    >
      {reference => <PaymentReference reference={reference} />}
    </AsyncView>
  )
}

function PaymentReference({ reference }: { reference: ReferencedPaymentModel }) {
  const { saveImage } = useCopy(ReferencedPaymentModuleCopies)
  const hasExtendedLayout = useHasExtendedLayout()
  const screenshotRef = useScreenshotRef<HTMLDivElement>()

  const download = () => saveScreenshot(screenshotRef.current, saveImage, () => track(events.referenceDownloaded))

  return (
    <Screen
      title={reference.title}
      footer={reference.downloadTitle && <DsButton onPress={download}>{reference.downloadTitle}</DsButton>}
    >
      {reference.subtitle && <NotificationBanner icon="warning">{reference.subtitle}</NotificationBanner>}
      <div ref={screenshotRef} className={styles.screenshot}>
        <ReferenceCodeSection reference={reference} />
        <ReferenceNumberCard reference={reference} />
        <ReferenceWhereToPay reference={reference} />
      </div>
      {hasExtendedLayout && (
        <div className={styles.limits}>
          {reference.warningTitle && <NotificationBanner icon="warning">{reference.warningTitle}</NotificationBanner>}
          <ReferenceMaxAmountSection reference={reference} />
        </div>
      )}
    </Screen>
  )
}
