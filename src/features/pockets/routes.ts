import { leaveModule } from '../../screen-kit/navigation/exit'
import { navigate } from '../../screen-kit/navigation/navigator'
import { argument, moduleRoutes } from '../../screen-kit/navigation/route'
import { pocketWallCopies, yourPocketsCopies } from './copies'
import { events } from './events'
import { openPocket } from './open-pocket'
import { Pocket } from './records'
import { forgetPockets } from './requests'

export const showAllPockets = () => navigate('pockets/your_pockets', { transition: 'right', clearStack: true })

export const pocketsRoutes = moduleRoutes('pockets', {
  your_pockets: {
    screen: () => import('./pocket-list-screen'),
    copies: yourPocketsCopies,
    onOpen: forgetPockets,
    exit: leaveModule(events.listAction, { ACTION: 'BACK' }),
  },
  wall: {
    input: argument(Pocket),
    screen: () => import('./pocket-wall-screen'),
    copies: pocketWallCopies,
    flow: openPocket,
    exit: showAllPockets,
  },
})
