import { userIsBack } from '../../host-bridge/absence'
import { flag } from '../../records'
import { leaveModule, noWayBack } from '../../screen-kit/navigation/exit'
import { argument, moduleRoutes } from '../../screen-kit/navigation/route'
import {
  pocketCreationCopies,
  pocketDeletionCopies,
  pocketGoalCopies,
  pocketImagePickerCopies,
  pocketMovementCopies,
  pocketPersonalizationCopies,
  pocketPreSummaryCopies,
  pocketSettingsCopies,
  pocketsLandingCopies,
  pocketTopUpCopies,
  pocketTransactionCopies,
  pocketWallCopies,
  pocketWithdrawalCopies,
  yourPocketsCopies,
} from './copies'
import { describedPocket, pocketCreation } from './creation/pocket-creation'
import { events } from './events'
import { moneyFlow } from './money-move/money-flow'
import { PocketTransactionArgs } from './money-move/records'
import { knownOpenPocket, openPocket } from './open-pocket'
import { pocketsChanged } from './pockets-changed'
import { Pocket, PocketMovementItem, PocketTopUpArgs, PocketWithdrawArgs } from './records'
import { showAllPockets } from './show-all-pockets'

/** Known under two names. */
const summary = {
  input: argument(Pocket),
  screen: () => import('./pocket-summary-screen'),
  copies: pocketWallCopies,
  flow: openPocket,
  reloadOn: [pocketsChanged, userIsBack],
}

export const routes = moduleRoutes('pockets', {
  your_pockets: {
    screen: () => import('./pocket-list-screen'),
    copies: yourPocketsCopies,
    reloadOn: [pocketsChanged, userIsBack],
    exit: leaveModule(events.listAction, { ACTION: 'BACK' }),
  },
  wall: {
    input: argument(Pocket),
    screen: () => import('./pocket-wall-screen'),
    copies: pocketWallCopies,
    flow: openPocket,
    reloadOn: [pocketsChanged, userIsBack],
    exit: page => showAllPockets(page, 'right'),
  },
  detail: summary,
  summary_detail: summary,
  movement_details: {
    input: argument(PocketMovementItem),
    screen: () => import('./movement-details/movement-details-screen'),
    copies: pocketMovementCopies,
  },

  // A new pocket.
  landing: {
    screen: () => import('./creation/landing-screen'),
    copies: pocketsLandingCopies,
    flow: pocketCreation,
    exit: leaveModule(events.benefitsAction, { ACTION: 'BACK' }),
  },
  personalization: {
    input: argument(flag),
    screen: () => import('./creation/new-pocket-screen'),
    copies: pocketPersonalizationCopies,
    flow: pocketCreation,
  },
  image_picker: {
    screen: () => import('./form/image-picker-screen'),
    copies: pocketImagePickerCopies,
  },
  goal: {
    screen: () => import('./creation/goal-screen'),
    copies: pocketGoalCopies,
    flow: pocketCreation,
  },
  create_pockets_transaction: {
    input: describedPocket,
    screen: () => import('./creation/creation-screen'),
    copies: pocketCreationCopies,
    flow: pocketCreation,
    exit: noWayBack,
  },

  // Changes to the open pocket.
  settings: {
    input: knownOpenPocket,
    screen: () => import('./settings/settings-screen'),
    copies: pocketSettingsCopies,
    flow: openPocket,
  },
  personalization_edit: {
    input: argument(Pocket),
    screen: () => import('./settings/edit-pocket-screen'),
    copies: pocketPersonalizationCopies,
    flow: openPocket,
  },
  edit_goal: {
    input: argument(Pocket),
    screen: () => import('./settings/edit-goal-screen'),
    copies: pocketGoalCopies,
    flow: openPocket,
  },
  delete_pocket: {
    input: knownOpenPocket,
    screen: () => import('./settings/deletion-screen'),
    copies: pocketDeletionCopies,
    flow: openPocket,
    exit: noWayBack,
  },

  // Money moves: how much, whether so, and what came of it.
  recharge_pockets: {
    input: argument(PocketTopUpArgs),
    screen: () => import('./money-move/amount-screen'),
    copies: pocketTopUpCopies,
    flow: moneyFlow,
    reloadOn: [pocketsChanged, userIsBack],
  },
  withdrawal: {
    input: argument(PocketWithdrawArgs),
    screen: () => import('./money-move/amount-screen'),
    copies: pocketWithdrawalCopies,
    flow: moneyFlow,
  },
  'presummary/recharge': {
    input: argument(PocketTransactionArgs),
    screen: () => import('./money-move/summary-screen'),
    copies: pocketPreSummaryCopies,
    flow: moneyFlow,
  },
  'presummary/withdraw': {
    input: argument(PocketTransactionArgs),
    screen: () => import('./money-move/summary-screen'),
    copies: pocketPreSummaryCopies,
    flow: moneyFlow,
  },
  status_summary_detail: {
    input: argument(PocketTransactionArgs),
    screen: () => import('./money-move/transaction-screen'),
    copies: pocketTransactionCopies,
    flow: moneyFlow,
    exit: noWayBack,
  },
})
