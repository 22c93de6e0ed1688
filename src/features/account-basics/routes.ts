import { moduleRoutes } from '../../screen-kit/navigation/route'
import { SduiScreenCopyKey } from '../../sdui/copies'
import { sduiRoutes } from '../../sdui/page/sdui-routes'

const section = 'account-basics'
const copies = SduiScreenCopyKey

export const routes = {
  ...moduleRoutes(
    'account-basics-mx',
    sduiRoutes({ api: 'accountBasicsMx', section, country: 'MX', pathOnly: true, copies }),
  ),
  ...moduleRoutes('account-basics', sduiRoutes({ api: 'zeltoPay', section, copies })),
}
