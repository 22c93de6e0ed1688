import { defineRoutes } from '../../screen-kit/navigation/route'
import { sduiRoutes } from '../../sdui/page/sdui-routes'
import { CashflowCopies } from './copies'

export const routes = defineRoutes(
  'cashflow',
  sduiRoutes({ api: 'zeltoPay', section: 'cashflow', copies: CashflowCopies }),
)
