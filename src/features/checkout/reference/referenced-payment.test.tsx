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

// What a page reports when it closes is not for the next test's host.
afterEach(unmountNavigator)

describe('A scanner reads', () => {
  test.each([
    ['the QR code', 'both', 'MX', 'Código QR', QR_CODE, '96320187450013264875'],
    ['the barcode beside it', 'both', 'MX', 'Código de barras', CODE_128, '96320187450013264875'],
    ['a QR code alone', 'qr', 'MX', 'Código QR', QR_CODE, 'ZP7-4413-9820-K'],
    ['a barcode alone', 'barcode', 'MX', 'Código de barras', CODE_128, 'ZP30018842751906'],
    ['the picture of a barcode', 'both', 'CO', 'Código de barras', CODE_128, '8104527731964022'],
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
    ['no picture', null],
    ['an unreadable picture', 'iVBORw0KGgo='],
  ])('a barcode that is drawn where Colombia’s reference brings %s of it', async (_, url) => {
    await openModule({ country: 'CO', route }, host => Object.assign(host.data(checkout).colombia, { url }))
    const name = 'Código de barras'
    await page.getByRole('tab', { name }).click()
    const code = page.getByRole('img', { name })
    await expect.poll(async () => scan(await code.screenshot({ save: false }))).toEqual([CODE_128, '8104527731964022'])
  })

  test('the code that was in sight when the reference was saved', async () => {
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

test('A picture without its code isn’t saved', async () => {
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
  'In %s the reference is ordered once, with what the host hands over, and reported',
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

test('A host that has nothing to hand over leaves the backend to know what is paid', async () => {
  const host = await openModule({ route }, host =>
    host.replyNext('getParams', JSON.stringify({ result: null, resultType: 'success' })),
  )
  await expect.poll(() => host.requests.map(({ body }) => body)).toEqual([{}])
})

test.each([
  ['getParams', 'the host refuses'],
  ['view/reference', 'the backend refuses'],
])('When %s fails, the page says so and leads back to the host', async what => {
  const host = await openModule({ route }, host => host.failNext(what))
  await button('Volver').last().click()
  await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toEqual(['getParams', 'goBack'])
  expect(eventsOf(host)).toEqual([
    ['ZELP_CHECKOUT_REFERENCE_SHOWED'],
    ['ZELP_CHECKOUT_REFERENCE_LOAD_ERROR'],
    ['ZEPL_CHECKOUT_INFORMATIVE_PAYMENT_CLOSED'],
  ])
})

test.each([
  ['-Pide -Paga', ['· Pide', '· Paga']],
  ['Pide y paga', ['· Pide y paga']],
  ['', []],
])('How to pay is told in steps: "%s"', async (how_to_pay_subtitle, steps) => {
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

/** What a scanner finds in a PNG: the kind of code, and what it says. */
async function scan(image = '') {
  const picture = new Image()
  picture.src = `data:image/png;base64,${image}`
  await picture.decode()
  const { width, height } = picture
  const canvas = new OffscreenCanvas(width, height).getContext('2d')
  canvas?.drawImage(picture, 0, 0)
  const { data } = canvas?.getImageData(0, 0, width, height) ?? { data: [] }
  const light = Uint8ClampedArray.from({ length: width * height }, (_, index) => data[4 * index] ?? 0)
  const bitmap = new BinaryBitmap(new HybridBinarizer(new RGBLuminanceSource(light, width, height)))
  const code = new MultiFormatReader().decode(bitmap, new Map())
  return [code.getBarcodeFormat(), code.getText()]
}
