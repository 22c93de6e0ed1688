import { argument, moduleRoutes } from '../../screen-kit/navigation/route'
import { cardDelivery, renewOffer, takeAddress } from './card-delivery'
import { deliveryHomeCopies, deliveryScheduleCopies } from './copies'
import { CardRequestCheckoutContext } from './records'

export const routes = moduleRoutes('rda', {
  'delivery/home': {
    screen: () => import('./delivery-home-screen'),
    copies: deliveryHomeCopies,
    flow: cardDelivery,
    messageHandlers: { updateAdress: takeAddress },
    onOpen: renewOffer,
  },
  'delivery/schedule': {
    input: argument(CardRequestCheckoutContext),
    screen: () => import('./schedule/delivery-schedule-screen'),
    copies: deliveryScheduleCopies,
    flow: cardDelivery,
  },
})
