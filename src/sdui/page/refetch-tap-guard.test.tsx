import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { answer, cell, pageWith } from '../testing/open-page'

const pay = (text: string, payee = 'Ana') => ({
  ...cell(text, { type: 'http-request', data: { path: 'pay', method: 'POST', params: { who: payee } } }),
  id: 'pay',
})

const view = cell('Ver', { type: 'mobile-api-toast', data: { message: 'Visto' } })

test.each([
  ['stays enabled if only its text has changed', [pay('Pagar $90'), view], false],
  ['stays enabled if a row was added below it', [pay('Pagar'), view, cell('Nuevo')], false],
  ['ignores taps for a moment if it has moved to the place of another row', [view, pay('Pagar')], true],
  ['ignores taps for a moment if it now pays another person', [pay('Pagar', 'Luis'), view], true],
])('after a refetch, a button %s', async (_, content, isSuppressed) => {
  const host = await openModule({ country: 'MX' }, host =>
    host.replyNext('home/views', answer(pageWith([pay('Pagar'), view, cell('Antes')]))),
  )
  await expect.element(page.getByText('Antes')).toBeVisible()
  await delay(500)
  host.replyNext('home/views', answer(pageWith([...content, cell('Ahora')])))
  await host.pushMessage('reloadSdui')
  await expect.element(page.getByText('Ahora')).toBeVisible()
  const button = page.getByRole('button', { name: 'Pagar' })
  expect(getComputedStyle(button.element()).pointerEvents === 'none').toBe(isSuppressed)
  await delay(500)
  await button.click()
  await expect.poll(() => host.requests.filter(({ path }) => path === 'pay')).toHaveLength(1)
})
