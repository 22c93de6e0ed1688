import type { CashbackRemoteConfig } from '../cashback-configuration'

export const EarlierHome = ({ config }: { config: CashbackRemoteConfig }) => config.upperLimit
