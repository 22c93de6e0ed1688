import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { checkout } from '../../../../dev-host/backend/checkout'
import { button, openModule } from '../../../../dev-host/testing/open-module'

const cardOpenedEvent = 'ZELP_CHECKOT_CLABE_SHOW__INFO_CARD'

test.each([
  ['bank_deposit_payment', 3, 'Ver tarjeta digital', ['openPayCardInfoModule'], [cardOpenedEvent]],
  ['bank_deposit_payment', 3, 'Continuar', ['goBack'], []],
  ['mobile_banking_payment', 3, 'Ver tarjeta digital', ['openPayCardInfoModule'], [cardOpenedEvent]],
  ['mobile_banking_payment', 3, 'Continuar', ['goBack'], []],
  ['servipag_payment', 4, 'Ir a Servipag', ['openBrowser'], [cardOpenedEvent]],
  ['servipag_payment', 4, 'Volver', ['goBack'], []],
  ['clabe_payment', 3, 'Continuar', ['goBack'], []],
])('%s shows %i steps, and "%s" sends %j to the host once', async (route, steps, name, messages, events) => {
  const host = await openModule({ route: `checkout/${route}` })
  await expect.element(page.getByRole('listitem').nth(steps - 1)).toBeVisible()
  expect(page.getByRole('listitem').elements()).toHaveLength(steps)
  await button(name).dblClick()
  await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toEqual(messages)
  expect(host.events).toEqual(events.map(event => ({ event, params: null })))
})

test('the copy button copies the first account of the user', async () => {
  const host = await openModule({ route: 'checkout/clabe_payment' })
  await button('Copiar').click()
  await expect
    .poll(() => host.journal.argumentsOf('copyToClipboardMethod'))
    .toEqual([{ message: '646180157000042138', label: 'ZELPY_COPY_MESSAGE', alertInfoMessage: 'CLABE copiada' }])
  expect(host.events).toEqual([{ event: 'ZELP_CHECKOUT_CLABE_COPY_PRESSED', params: null }])
})

test('an error page returns to the host if the user has no account', async () => {
  const host = await openModule({ route: 'checkout/clabe_payment' }, host => {
    host.data(checkout).accounts = []
  })
  await expect.element(page.getByText('No pudimos cargar la información.')).toBeVisible()
  host.back()
  await expect.poll(() => host.messages.map(({ messageId }) => messageId)).toEqual(['goBack'])
})
