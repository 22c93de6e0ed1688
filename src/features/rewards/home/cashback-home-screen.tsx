import { useCopy } from '../../../copies/use-copy'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackend } from '../../../screen-kit/use-backend'
import { ConfigurationGate } from '../cashback-configuration'
import { RewardsHomeModuleCopies } from '../copies'
import { generic } from '../edition'
import { accountStatus } from '../requests'
import { RewardsView } from '../rewards-view'

export default function CashbackHomeScreen() {
  const copy = useCopy(RewardsHomeModuleCopies)
  const status = useBackend(accountStatus(generic))
  return (
    <ConfigurationGate>
      {() => <RewardsView of={status}>{() => <Screen title={copy.hero} />}</RewardsView>}
    </ConfigurationGate>
  )
}
