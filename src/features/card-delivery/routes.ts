import { argument, defineRoutes } from '../../screen-kit/navigation/route'
import { deliveryHomeCopies, deliveryScheduleCopies } from './copies'
import { deliveryFlow, handleAddressMessage, refetchStaleOptions } from './delivery-flow'
import { CardRequestCheckoutContext } from './records'

export const routes = defineRoutes('rda', {
  'delivery/home': {
    screen: () => import('./delivery-home-screen'),
    copies: deliveryHomeCopies,
    flow: deliveryFlow,
    messageHandlers: { updateAdress: handleAddressMessage },
    onOpen: refetchStaleOptions,
  },
  'delivery/schedule': {
    input: argument(CardRequestCheckoutContext),
    screen: () => import('./schedule/delivery-schedule-screen'),
    copies: deliveryScheduleCopies,
    flow: deliveryFlow,
  },
})
