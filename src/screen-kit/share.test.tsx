import { expect, test } from 'vitest'
import { openModule } from '../../dev-host/testing/open-module'
import { saveScreenshot, shareScreenshot } from './capture/screenshot'
import { copyToClipboard, share } from './share'

test.each([
  ['copyToClipboardMethod', () => copyToClipboard('646180110400000007', 'Copiado')],
  ['shareToMethod', () => share('amigo25')],
  ['shareImageMethod', () => shareScreenshot(document.body, '¡Listo!')],
  ['saveImageToGalleryMethod', () => saveScreenshot(document.body, 'Imagen guardada')],
])('shows an alert if the host rejects %s, and resolves', async (method, callHost) => {
  const host = await openModule()
  host.failNext(method)
  await callHost()
  expect(host.alerts).toMatchObject([{ alertType: 'error' }])
})
