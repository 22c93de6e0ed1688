import { ConfigurationGate } from '../cashback-configuration'
import { EarlierHome } from '../earlier-home/earlier-home'
import { RewardsHome } from './rewards-home'

export default function CashbackHomeScreen() {
  return (
    <ConfigurationGate>
      {config => (config.useHomeRedesign ? <RewardsHome config={config} /> : <EarlierHome config={config} />)}
    </ConfigurationGate>
  )
}
