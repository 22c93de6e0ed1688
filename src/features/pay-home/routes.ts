import { leaveModule } from '../../screen-kit/navigation/exit'
import { moduleRoutes } from '../../screen-kit/navigation/route'
import { formStore } from '../../sdui/forms/form-store'
import { sduiReload } from '../../sdui/page/sdui-reload'
import { generic, mexican, type PayHomeEdition } from './edition'
import * as payHome from './pay-home'

const home = (edition: PayHomeEdition) => ({
  screen: async () => payHome,
  input: () => edition,
  copies: edition.pageCopies,
  flow: formStore,
  reloadOn: ['reloadSdui', sduiReload],
  exit: leaveModule(),
})

export const routes = {
  ...moduleRoutes('home', { main: home(generic) }),
  ...moduleRoutes('home_mx', { main: home(mexican) }),
}
