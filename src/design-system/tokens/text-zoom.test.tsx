import { expect, onTestFinished, test } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { DsIcon } from '../icons/ds-icon'
import { render } from '../testing'
import { applyTextZoom } from './text-zoom'

test('the text size of a WebView scales texts and rem lengths by the same factor, but not icons', async () => {
  await cdp().send('Emulation.setDeviceMetricsOverride', { mobile: true, width: 0, height: 0, deviceScaleFactor: 0 })
  onTestFinished(async () => {
    await cdp().send('Emulation.clearDeviceMetricsOverride')
  })
  const webView = new CSSStyleSheet()
  webView.replaceSync('html { text-size-adjust: 150% }') // has the same effect on a page as the text zoom of a WebView
  document.adoptedStyleSheets.push(webView)
  applyTextZoom()
  render(
    <p style={{ font: 'var(--text14Regular)', inlineSize: '10rem' }}>
      Monto <DsIcon name="edit" label="Editar" />
    </p>,
  )
  const [text, icon] = [page.getByRole('paragraph'), page.getByRole('img')].map(locator => locator.element())
  expect(text && getComputedStyle(text).fontSize).toBe('21px')
  expect(text?.clientWidth).toBe(240)
  expect(icon && getComputedStyle(icon).fontSize).toBe('24px')
  expect(icon?.clientWidth).toBe(24)
})
