import { expect, onTestFinished, test } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { DsIcon } from '../icons/ds-icon'
import { show } from '../testing'
import { followTextZoom } from './text-zoom'

test('text in a WebView grows by its text size once, what holds it grows with it, and icons keep their size', async () => {
  await cdp().send('Emulation.setDeviceMetricsOverride', { mobile: true, width: 0, height: 0, deviceScaleFactor: 0 })
  onTestFinished(async () => {
    await cdp().send('Emulation.clearDeviceMetricsOverride')
  })
  const webView = new CSSStyleSheet()
  webView.replaceSync('html { text-size-adjust: 150% }') // on a phone, this does to a page what the WebView's text zoom does
  document.adoptedStyleSheets.push(webView)
  followTextZoom()
  show(
    <p style={{ font: 'var(--text14Regular)', inlineSize: '10rem' }}>
      Monto <DsIcon name="edit" label="Editar" />
    </p>,
  )
  const [text, icon] = [page.getByRole('paragraph'), page.getByRole('img')].map(part => part.element())
  expect(text && getComputedStyle(text).fontSize).toBe('21px')
  expect(text?.clientWidth).toBe(240)
  expect(icon && getComputedStyle(icon).fontSize).toBe('24px')
  expect(icon?.clientWidth).toBe(24)
})
