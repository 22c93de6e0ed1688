import { moduleRoutes } from '../../screen-kit/navigation/route'
import { sduiRoutes } from '../../sdui/page/sdui-routes'
import { CashflowCopies } from './copies'

export const routes = moduleRoutes(
  'cashflow',
  sduiRoutes({ api: 'zeltoPay', section: 'cashflow', copies: CashflowCopies }),
)
