import { useCopy } from '../../../copies/use-copy'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackend } from '../../../screen-kit/use-backend'
import { RewardsHomeModuleCopiesMx } from '../copies-mx'
import { mexican } from '../edition'
import { accountStatus } from '../requests'
import { RewardsView } from '../rewards-view'

export default function MexicanHomeScreen() {
  const copy = useCopy(RewardsHomeModuleCopiesMx)
  return <RewardsView of={useBackend(accountStatus(mexican))}>{() => <Screen title={copy.hero} />}</RewardsView>
}
