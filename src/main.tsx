import './design-system/tokens/base.css'
import { startModule } from './app/start-module'
import { currentCopyLanguage } from './copies/language'
import { findHostPort } from './host-bridge/port'

document.documentElement.lang = currentCopyLanguage
const element = document.getElementById('pay')
const port = await findHostPort()
if (element && port) startModule(port, element)
else if (element) element.textContent = 'Pay is shown by its host app and needs it.'
