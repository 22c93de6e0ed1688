import type { PageCopies } from '../../copies/keys'
import { track } from '../../host-bridge/tracking'
import { leaveModule } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { forgetCashbackConfiguration, loadCashbackConfiguration } from './cashback-configuration'
import { cashbackHomeCopies, rewardsHomeCopies } from './copies'
import { rewardsHomeCopiesMx } from './copies-mx'
import { loadMexicanSwitches } from './mexican-switches'

const cashback = moduleRoutes('cashback', {
  home: {
    screen: () => import('./home/cashback-home-screen'),
    copies: async () => ((await loadCashbackConfiguration()).useHomeRedesign ? rewardsHomeCopies : cashbackHomeCopies),
    onOpen: forgetCashbackConfiguration,
    exit: leaveModule(),
  },
})

const rewardsMx = moduleRoutes('rewards_mx', {
  home: {
    ...mexicanPage('HOME', rewardsHomeCopiesMx),
    screen: () => import('./home/mexican-home-screen'),
    exit: leaveModule(),
  },
})

export const routes = { ...cashback, ...rewardsMx }

/** Mexico's pages have texts in the version that the switches name, and report when they can't be shown. */
function mexicanPage(code: string, copies: (version: string) => PageCopies) {
  return {
    copies: async () => copies((await loadMexicanSwitches()).copiesVersion),
    onFailure: () => track('ZELP_REWARDS_ERROR_SCREEN_VIEWED', { ORIGIN: code }),
  }
}
