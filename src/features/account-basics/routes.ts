import { defineRoutes } from '../../screen-kit/navigation/route'
import { SduiScreenCopyKey } from '../../sdui/page/copies'
import { sduiRoutes } from '../../sdui/page/sdui-routes'

const section = 'account-basics'
const copies = SduiScreenCopyKey

export const routes = {
  ...defineRoutes(
    'account-basics-mx',
    sduiRoutes({ api: 'accountBasicsMx', section, country: 'MX', pathOnly: true, copies }),
  ),
  ...defineRoutes('account-basics', sduiRoutes({ api: 'zeltoPay', section, copies })),
}
