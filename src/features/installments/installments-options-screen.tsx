import { useQuery } from '@tanstack/react-query'
import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { askHost } from '../../host-bridge/host-messages'
import { AsyncView } from '../../screen-kit/async-view'
import { usePage } from '../../screen-kit/navigation/use-page'
import { InstallmentsCommonErrorCopies } from './copies'
import { InstallmentsErrorView } from './installments-error-view'
import { PlanChoice } from './plan-choice'
import { type InstallmentsRejectionInfo, PurchaseToDiffer } from './records'
import { installmentsOptions } from './requests'

/** Installment plans for one or more purchases. Without `input`, the page requests the purchase from the host. */
export default function InstallmentsOptionsScreen({ input }: { input?: readonly PurchaseToDiffer[] }) {
  const { page } = usePage()
  const purchases = useQuery({
    queryKey: ['purchases'],
    queryFn: async () => [await askHost('getArguments', PurchaseToDiffer)],
    initialData: input,
    staleTime: 'static',
  })

  return (
    <AsyncView query={purchases} renderError={() => <InstallmentsErrorView retry={async () => page.exit()} />}>
      {purchases => <Options purchases={purchases} />}
    </AsyncView>
  )
}

function Options({ purchases }: { purchases: readonly PurchaseToDiffer[] }) {
  const { page } = usePage()
  const query = installmentsOptions(purchases)
  const options = useQuery(query)

  return (
    <AsyncView query={options} renderError={retry => <InstallmentsErrorView retry={retry} />}>
      {response =>
        response.rejectionInfo ? (
          <Rejection info={response.rejectionInfo} />
        ) : (
          <PlanChoice purchases={purchases} response={response} onRetry={() => page.queryClient.resetQueries(query)} />
        )
      }
    </AsyncView>
  )
}

function Rejection({ info: { title, subtitle, resource, buttons } }: { info: InstallmentsRejectionInfo }) {
  const { page } = usePage()
  const { errorExit } = useCopy(InstallmentsCommonErrorCopies)
  return (
    <FeedbackScreen
      title={title}
      description={subtitle}
      imageUrl={resource.resourceUrl}
      primaryLabel={buttons.primary?.title || errorExit}
      primaryAction={() => page.exit()}
      onBack={() => page.goBack()}
    />
  )
}
