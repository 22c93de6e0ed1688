import { BarcodeFormat, BinaryBitmap, HybridBinarizer, MultiFormatReader, RGBLuminanceSource } from '@zxing/library'
import { afterEach, describe, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { checkout } from '../../../../dev-host/backend/checkout'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { unmountNavigator } from '../../../screen-kit/navigation/navigator'

const route = 'checkout/referenced_payment'
const { QR_CODE, CODE_128 } = BarcodeFormat
const eventsOf = ({ events }: DevelopmentHost) =>
  events.map(({ event, params }) => [event, ...Object.values(params ?? {})])

// Pages track events when they close, which the next test must not receive.
afterEach(unmountNavigator)

describe('a scanner reads', () => {
  test.each([
    ['the QR code', 'both', 'MX', 'Código QR', QR_CODE, '96320187450013264875'],
    ['the barcode in the second tab', 'both', 'MX', 'Código de barras', CODE_128, '96320187450013264875'],
    ['the QR code of a reference without a barcode', 'qr', 'MX', 'Código QR', QR_CODE, 'ZP7-4413-9820-K'],
    ['the barcode of a reference without a QR code', 'barcode', 'MX', 'Código de barras', CODE_128, 'ZP30018842751906'],
    ['the barcode image from the backend', 'both', 'CO', 'Código de barras', CODE_128, '8104527731964022'],
  ])('%s', async (_, codes, country, name, format, number) => {
    await openModule({ country, route }, host =>
      host.replyNext('getParams', JSON.stringify({ result: JSON.stringify({ codes }), resultType: 'success' })),
    )
    const code = page.getByRole('img', { name })
    if (codes === 'both') await page.getByRole('tab', { name }).click()
    await expect.poll(async () => scan(await code.screenshot({ save: false }))).toEqual([format, number])
    expect(page.getByRole('tab').elements()).toHaveLength(codes === 'both' ? 2 : 0)
  })

  test.each([
    ['no barcode image', null],
    ['an invalid barcode image', 'iVBORw0KGgo='],
  ])('a generated barcode if a Colombian reference contains %s', async (_, url) => {
    await openModule({ country: 'CO', route }, host => Object.assign(host.data(checkout).colombia, { url }))
    const name = 'Código de barras'
    await page.getByRole('tab', { name }).click()
    const code = page.getByRole('img', { name })
    await expect.poll(async () => scan(await code.screenshot({ save: false }))).toEqual([CODE_128, '8104527731964022'])
  })

  test('the visible code in a saved screenshot', async () => {
    const host = await openModule({ route })
    await page.getByRole('tab', { name: 'Código de barras' }).click()
    await expect.element(page.getByRole('img', { name: 'Código de barras' })).toBeVisible()
    await button('Guardar en mi galería').click()
    const saved = () =>
      host.journal.argumentsOf<{ image: string; alertInfoMessage: string }>('saveImageToGalleryMethod')
    await expect
      .poll(() => saved().map(({ alertInfoMessage }) => alertInfoMessage))
      .toEqual(['Imagen guardada en tu galería'])
    expect(await scan(saved()[0]?.image)).toEqual([CODE_128, '96320187450013264875'])
    expect(eventsOf(host).at(-1)).toEqual(['ZELP_CHECKOUT_REFERENCE_DOWNLOAD'])
  })
})

test('a reference isn’t saved if its code can’t be rendered', async () => {
  const host = await openModule({ route }, host => {
    Object.assign(host.data(checkout).references.barcode, { reference_number: 'ñ 😀' })
    host.replyNext('getParams', '{"result":"{\\"codes\\":\\"barcode\\"}","resultType":"success"}')
  })
  await button('Guardar en mi galería').click()
  await expect.poll(() => host.alerts.map(({ alertType }) => alertType)).toEqual(['error'])
  expect(host.journal.argumentsOf('saveImageToGalleryMethod')).toEqual([])
})

test.each([
  ['MX', 'checkoutMx', 'checkout/api/MX/v1/devices/centralizer/payment-methods/view/reference'],
  ['CO', 'zeltoPay', 'payment-method/api/CO/v1/devices/centralizer/payment-methods/view/reference'],
])(
  'in %s, the reference is created once with the parameters of the host, and each step is tracked',
  async (country, requestApi, path) => {
    const host = await openModule({ country, route })
    await page.getByRole('tab', { name: 'Código de barras' }).click()
    await page.getByRole('tab', { name: 'Código QR' }).click()
    await button('Copiar').click()
    await button('Volver').click()
    await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toEqual(['getParams', 'goBack'])
    expect(host.requests).toEqual([
      { requestMethod: 'post', requestApi, path, body: { codes: 'both' }, extraHeader: {} },
    ])
    expect(host.journal.argumentsOf('copyToClipboardMethod')).toEqual([
      {
        message: country === 'CO' ? '8104527731964022' : '96320187450013264875',
        label: 'ZELPY_COPY_MESSAGE',
        alertInfoMessage: 'Referencia copiada',
      },
    ])
    expect(eventsOf(host)).toEqual([
      ['ZELP_CHECKOUT_REFERENCE_SHOWED'],
      ['ZELP_CHECKOUT_REFERENCE_CODE', 'QR'],
      ['ZELP_CHECKOUT_REFERENCE_CODE', 'BARCODE'],
      ['ZELP_CHECKOUT_REFERENCE_COPY'],
      ['ZEPL_CHECKOUT_INFORMATIVE_PAYMENT_CLOSED'],
    ])
  },
)

test('the request for a reference has an empty body if the host passes no parameters', async () => {
  const host = await openModule({ route }, host =>
    host.replyNext('getParams', JSON.stringify({ result: null, resultType: 'success' })),
  )
  await expect.poll(() => host.requests.map(({ body }) => body)).toEqual([{}])
})

test.each([
  ['the host rejects the request for its parameters', 'getParams'],
  ['the backend rejects the request for a reference', 'view/reference'],
])('an error page returns to the host if %s', async (_, failingRequest) => {
  const host = await openModule({ route }, host => host.failNext(failingRequest))
  await button('Volver').last().click()
  await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toEqual(['getParams', 'goBack'])
  expect(eventsOf(host)).toEqual([
    ['ZELP_CHECKOUT_REFERENCE_SHOWED'],
    ['ZELP_CHECKOUT_REFERENCE_LOAD_ERROR'],
    ['ZEPL_CHECKOUT_INFORMATIVE_PAYMENT_CLOSED'],
  ])
})

test.each([
  ['-Ve a tu 7-Eleven más cercano -Paga', ['· Ve a tu 7-Eleven más cercano', '· Paga']],
  ['Pide y paga', ['· Pide y paga']],
  ['', []],
])('splits the instructions "%s" into steps', async (how_to_pay_subtitle, steps) => {
  await openModule({ route }, host => {
    Object.assign(host.data(checkout).texts, { how_to_pay_subtitle, shops: [] })
  })
  await expect.element(page.getByText('Cómo pagar')).toBeVisible()
  expect(
    page
      .getByRole('listitem')
      .elements()
      .map(item => item.textContent?.replace(/\s+/g, ' ').trim()),
  ).toEqual(steps)
})

/** Returns the format and the content of the code in a Base64 PNG. */
async function scan(base64 = '') {
  const image = new Image()
  image.src = `data:image/png;base64,${base64}`
  await image.decode()
  const { width, height } = image
  const canvas = new OffscreenCanvas(width, height).getContext('2d')
  canvas?.drawImage(image, 0, 0)
  const { data } = canvas?.getImageData(0, 0, width, height) ?? { data: [] }
  const light = Uint8ClampedArray.from({ length: width * height }, (_, index) => data[4 * index] ?? 0)
  const bitmap = new BinaryBitmap(new HybridBinarizer(new RGBLuminanceSource(light, width, height)))
  const code = new MultiFormatReader().decode(bitmap, new Map())
  return [code.getBarcodeFormat(), code.getText()]
}
