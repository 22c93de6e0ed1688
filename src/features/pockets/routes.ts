import { userReturned } from '../../host-bridge/user-returned'
import { argument, defineRoutes, endVisit } from '../../screen-kit/navigation/route'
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
import { creationFlow, newPocketInput, pocketDraft } from './creation/creation-flow'
import { events } from './events'
import { openPocketList } from './pocket-navigation'
import { pocketsChanged } from './pockets-changed'
import { Pocket, PocketMovementItem, PocketTopUpArgs, PocketWithdrawArgs } from './records'
import { selectedPocket, selectedPocketFlow } from './selected-pocket'
import { PocketTransactionArgs } from './transfer/records'
import { transferFlow } from './transfer/transfer-flow'

const summary = {
  input: argument(Pocket),
  screen: () => import('./pocket-summary-screen'),
  copies: pocketWallCopies,
  flow: selectedPocketFlow,
  refetchOn: [pocketsChanged, userReturned],
}

export const routes = defineRoutes('pockets', {
  your_pockets: {
    screen: () => import('./pocket-list-screen'),
    copies: yourPocketsCopies,
    refetchOn: [pocketsChanged, userReturned],
    exit: endVisit({ event: [events.listAction, { ACTION: 'BACK' }] }),
  },
  /** A pocket and its transactions. */
  wall: {
    input: argument(Pocket),
    screen: () => import('./pocket-wall-screen'),
    copies: pocketWallCopies,
    flow: selectedPocketFlow,
    refetchOn: [pocketsChanged, userReturned],
    exit: page => openPocketList(page, 'right'),
  },
  /** A pocket that has no transactions yet. The module itself doesn't open this page. */
  detail: summary,
  summary_detail: summary,
  movement_details: {
    input: argument(PocketMovementItem),
    screen: () => import('./movement-details/movement-details-screen'),
    copies: pocketMovementCopies,
  },

  landing: {
    screen: () => import('./creation/landing-screen'),
    copies: pocketsLandingCopies,
    flow: creationFlow,
    exit: endVisit({ event: [events.benefitsAction, { ACTION: 'BACK' }] }),
  },
  personalization: {
    input: newPocketInput,
    screen: () => import('./creation/new-pocket-screen'),
    copies: pocketPersonalizationCopies,
    flow: creationFlow,
  },
  image_picker: {
    screen: () => import('./form/image-picker-screen'),
    copies: pocketImagePickerCopies,
  },
  goal: {
    screen: () => import('./creation/goal-screen'),
    copies: pocketGoalCopies,
    flow: creationFlow,
  },
  create_pockets_transaction: {
    input: pocketDraft,
    screen: () => import('./creation/creation-screen'),
    copies: pocketCreationCopies,
    flow: creationFlow,
    back: 'disabled',
  },

  settings: {
    input: selectedPocket,
    screen: () => import('./settings/settings-screen'),
    copies: pocketSettingsCopies,
    flow: selectedPocketFlow,
  },
  personalization_edit: {
    input: argument(Pocket),
    screen: () => import('./settings/edit-pocket-screen'),
    copies: pocketPersonalizationCopies,
    flow: selectedPocketFlow,
  },
  edit_goal: {
    input: argument(Pocket),
    screen: () => import('./settings/edit-goal-screen'),
    copies: pocketGoalCopies,
    flow: selectedPocketFlow,
  },
  delete_pocket: {
    input: selectedPocket,
    screen: () => import('./settings/deletion-screen'),
    copies: pocketDeletionCopies,
    flow: selectedPocketFlow,
    back: 'disabled',
  },

  recharge_pockets: {
    input: argument(PocketTopUpArgs),
    screen: () => import('./transfer/amount-screen'),
    copies: pocketTopUpCopies,
    flow: transferFlow,
    refetchOn: [pocketsChanged, userReturned],
  },
  withdrawal: {
    input: argument(PocketWithdrawArgs),
    screen: () => import('./transfer/amount-screen'),
    copies: pocketWithdrawalCopies,
    flow: transferFlow,
  },
  'presummary/recharge': {
    input: argument(PocketTransactionArgs),
    screen: () => import('./transfer/summary-screen'),
    copies: pocketPreSummaryCopies,
    flow: transferFlow,
  },
  'presummary/withdraw': {
    input: argument(PocketTransactionArgs),
    screen: () => import('./transfer/summary-screen'),
    copies: pocketPreSummaryCopies,
    flow: transferFlow,
  },
  status_summary_detail: {
    input: argument(PocketTransactionArgs),
    screen: () => import('./transfer/transaction-screen'),
    copies: pocketTransactionCopies,
    flow: transferFlow,
    back: 'disabled',
  },
})
