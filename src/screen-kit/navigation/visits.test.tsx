import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { topPage } from './navigator'

const offer = {
  reference: 'REDEEM_RC',
  redeem_option_name: 'Créditos',
  balance: 90_000,
  validation: { enabled: false, amount: 0, message: '' },
}

test.each([
  ['on top', 'cashback/redeem/status', false],
  ['in place of that step', 'cashback/redeem/status', true],
  ['with a query in its name', '/cashback/redeem/status?from=push', false],
])(
  'closes a confirmation step when the host opens the result page %s, and preserves the pages below',
  async (_, status, replace) => {
    const host = await openModule({ country: 'CO', route: 'cashback/home' })
    await expect.element(button('Ver movimientos')).toBeVisible()
    await host.open('cashback/redeem/amount', offer, { keepStack: true })
    host.replyNext('confirmTransaction', '{"resultType":"success","result":null}')
    await button('Confirmar').click()
    const argument = { event: 'REDEEM_RC', event_name: 'Créditos', amount: 90_000 }
    host.currentRoute = { route: status, argument, keepStack: true }
    await host.navigateTo(status, { replace })
    await button('Listo').click()
    await expect.element(button('Ver movimientos')).toBeVisible()
    expect(host.messages.map(({ messageId }) => messageId)).not.toContain('goBack')
  },
)

test('doesn’t pass the result of a closed page to a page of another visit', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await host.navigateTo('notifications/settings')
  const closeBelow = { replace: true, onResult: (_: unknown, below: { close(): unknown }) => below.close() }
  topPage()?.openNamed('unknown/page', closeBelow)
  topPage()?.close()
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  expect(host.messages).toEqual([])
})

test('ignores the second press of a double tap on the back button if the first one has ended a visit', async () => {
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await host.open('notifications/settings', undefined, { keepStack: true })
  await expect.element(page.getByRole('radio').first()).toBeVisible()
  host.back()
  host.back()
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  expect(host.messages).toEqual([])
  await delay(300)
  host.back()
  await expect.poll(() => host.messages).toEqual([{ messageId: 'goBack', params: null }])
})
