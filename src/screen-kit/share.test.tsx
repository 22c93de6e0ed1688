import { expect, test } from 'vitest'
import { openModule } from '../../dev-host/testing/open-module'
import { saveScreenshot, shareScreenshot } from './capture/screenshot'
import { copyToClipboard, share } from './share'

test.each([
  ['copyToClipboardMethod', () => copyToClipboard('646180110400000007', 'Copiado')],
  ['shareToMethod', () => share('amigo25')],
  ['shareImageMethod', () => shareScreenshot(document.body, '¡Listo!')],
  ['saveImageToGalleryMethod', () => saveScreenshot(document.body, 'Imagen guardada')],
])('The user reads when the host has refused %s, and what waits for it goes on', async (method, handOver) => {
  const host = await openModule()
  host.failNext(method)
  await handOver()
  expect(host.alerts).toMatchObject([{ alertType: 'error' }])
})
