import { DsCard } from '../../../design-system/card/ds-card'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { color } from '../../../design-system/tokens/colors'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { showSuccessAlert } from '../../../host-bridge/alerts'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { popTo } from '../../../screen-kit/navigation/navigator'
import type { Exit } from '../../../screen-kit/navigation/page'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { rewardsChanged } from '../rewards-changed'
import { RewardsFailureView } from '../rewards-error-view'
import { BackendButton, isVisible } from './backend-button'
import type { AutoRedeemConfirmationArgs, AutoRedeemResultModel } from './records'
import { removeRule, saveRule } from './requests'
import styles from './rule-confirmation-screen.module.css'

/** Saves or removes the rule for automatic redemptions when the page opens, and shows the result. */
export default function RuleConfirmationScreen({ input }: { input: AutoRedeemConfirmationArgs }) {
  const { rule, loaderView } = input
  const mutation = useMutationOnOpen<AutoRedeemResultModel>(
    'redemptionRule',
    mutation => {
      mutation.setTimeout(30_000)
      return mutation.send(rule ? saveRule(rule) : removeRule())
    },
    {
      invalidates: rewardsChanged,
      subject: loaderView.title,
      onSuccessAfterClose: ({ title }) => showSuccessAlert(title),
    },
  )

  return (
    <MutationView
      mutation={mutation}
      loading={<LoaderView title={loaderView.title} subtitle={loaderView.subtitle} />}
      failed={failure => <RewardsFailureView failure={failure} retry={mutation.retry} />}
    >
      {result => <Result result={result} isSaved={rule !== undefined} />}
    </MutationView>
  )
}

const returnToHome: Exit = page => popTo('cashback/home', page) || page.endVisit()

function Result({ result, isSaved }: { result: AutoRedeemResultModel; isSaved: boolean }) {
  const { page } = usePage()
  const { title, imageUrl, description, alert, status, itemConfig } = result
  useBackHandler(returnToHome)

  return (
    <Screen
      footer={
        isVisible(result.continue) && <BackendButton model={result.continue} onPress={() => returnToHome(page)} />
      }
    >
      <div className={styles.result}>
        <h1>{title}</h1>
        <CachedUrlImage url={imageUrl} width={250} height={250} placeholderIcon={null} />
        <dl>
          <ValueRow label={description} valueColor={isSaved ? undefined : 'var(--warningText)'}>
            {isSaved ? itemConfig : status}
          </ValueRow>
        </dl>
        <DsCard className={styles.alert} color={color(isSaved ? 'brandWeak' : 'warningWeak')} padding={16}>
          <CachedUrlImage url={alert.iconUrl} width={24} height={24} placeholderIcon="info" />
          <p>
            <TaggedRichText text={alert.text} />
          </p>
        </DsCard>
      </div>
    </Screen>
  )
}
