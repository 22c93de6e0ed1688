import { useEffect } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { SkeletonBox, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { showErrorAlert } from '../../../host-bridge/alerts'
import { AsyncView } from '../../../screen-kit/async-view'
import { PageErrorView } from '../../../screen-kit/error-view'
import { customFailureMessage } from '../../../screen-kit/mutations/failure-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { ExclusiveBenefitModuleCopies } from '../copies'
import { ExclusiveBenefitModuleCopiesMx } from '../copies-mx'
import { useMarket } from '../market'
import { RewardsErrorView } from '../rewards-error-view'
import { useMutationWithLoading } from '../use-mutation-with-loading'
import styles from './exclusive-benefit-screen.module.css'
import { type ExclusiveBenefit, ResultArgs } from './records'
import { acceptExclusiveBenefit, exclusiveBenefit } from './requests'

const copies = { otherMarkets: ExclusiveBenefitModuleCopies, mexico: ExclusiveBenefitModuleCopiesMx }

/** Offers a benefit that is only available to selected users. */
export default function ExclusiveBenefitScreen({ input: campaignId }: { input: string }) {
  const copy = useCopy(copies[useMarket().name])
  const benefit = useBackendQuery(exclusiveBenefit(useMarket(), campaignId))

  return (
    <AsyncView
      query={benefit}
      loading={<Loading />}
      renderError={retry =>
        'errorTitle' in copy ? (
          <PageErrorView texts={copy} imageKey="ZELPY-PERSONAL-LOANS-ERROR" retry={retry} />
        ) : (
          <RewardsErrorView retry={retry} />
        )
      }
    >
      {benefit => (benefit.enabled ? <Offer benefit={benefit} campaignId={campaignId} /> : <UnavailableBenefit />)}
    </AsyncView>
  )
}

/** Closes the page, and tells the host that the user hasn't activated the benefit. */
function UnavailableBenefit() {
  const { page } = usePage()
  const params = new ResultArgs({ result: false })
  useEffect(() =>
    page.runOnce('unavailable', () => page.endVisit({ message: 'notifyResult', params, staysActive: true })),
  )
  return <Loading />
}

function Offer({ benefit, campaignId }: { benefit: ExclusiveBenefit; campaignId: string }) {
  const { page } = usePage()
  const market = useMarket()
  const copy = useCopy(copies[market.name])
  const accept = useMutationWithLoading(mutation => mutation.send(acceptExclusiveBenefit(market, campaignId)))
  const activate = async () => {
    const result = await accept.mutate()
    if (result.state !== 'succeeded') return showErrorAlert(customFailureMessage(result, copy.activationError))
    await page.endVisit({ message: 'notifyResult', params: new ResultArgs({ result: true }), alwaysSend: true })
  }

  return (
    <Screen
      submitting={accept.isRunning}
      shrinking
      title={copy.title}
      footer={<DsButton onPress={activate}>{copy.activate}</DsButton>}
    >
      <div className={styles.picture}>
        <RemoteAssetImage assetKey="ZELPY-CASHBACK-BENEFITS-SELECTION-HOME" placeholderIcon={null} />
      </div>
      <h2 className={styles.title}>
        <TaggedRichText text={benefit.title} />
      </h2>
      <p className={styles.description}>
        <TaggedRichText text={benefit.description} />
      </p>
    </Screen>
  )
}

function Loading() {
  return (
    <Screen shrinking>
      <SkeletonPanel className={styles.loading}>
        <SkeletonBox height={36} />
        <SkeletonBox className={styles.loadingPicture} width={242} height={242} />
        <SkeletonBox height={16} />
        <SkeletonBox height={16} />
        <SkeletonBox className={styles.loadingButton} height={56} radius={100} />
      </SkeletonPanel>
    </Screen>
  )
}
