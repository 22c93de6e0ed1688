import type { PageCopies } from '../../copies/keys'
import { track } from '../../host-bridge/tracking'
import { leaveModule } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { forgetCashbackConfiguration } from './cashback-configuration'
import { rewardsHomeCopies } from './copies'
import { rewardsHomeCopiesMx } from './copies-mx'
import { loadMexicanSwitches } from './mexican-switches'

const cashback = moduleRoutes('cashback', {
  home: {
    screen: () => import('./home/cashback-home-screen'),
    copies: rewardsHomeCopies,
    onOpen: forgetCashbackConfiguration,
    exit: leaveModule(),
    reloadOn: ['cashbackReloadHome'],
  },
})

const rewardsMx = moduleRoutes('rewards_mx', {
  home: {
    ...mexicanPage('HOME', rewardsHomeCopiesMx),
    screen: () => import('./home/mexican-home-screen'),
    exit: leaveModule(),
    reloadOn: ['cashbackReloadHome'],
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
