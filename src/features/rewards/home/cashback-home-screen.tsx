import { ConfigurationLoader } from '../cashback-configuration'
import { ClassicHome } from '../classic-home/classic-home'
import { RewardsHome } from './rewards-home'

export default function CashbackHomeScreen() {
  return (
    <ConfigurationLoader>
      {config => (config.homeRedesignEnabled ? <RewardsHome config={config} /> : <ClassicHome config={config} />)}
    </ConfigurationLoader>
  )
}
