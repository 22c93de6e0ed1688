import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'
import { answer, cell, pageWith } from '../testing/open-page'

const pay = (text: string, who = 'Ana') => ({
  ...cell(text, { type: 'http-request', data: { path: 'pay', method: 'POST', params: { who } } }),
  id: 'pay',
})

const look = cell('Ver', { type: 'mobile-api-toast', data: { message: 'Visto' } })

test.each([
  ['its text has changed', [pay('Pagar $90'), look], false],
  ['another row has come below it', [pay('Pagar'), look, cell('Nuevo')], false],
  ['it stands where another row was', [look, pay('Pagar')], true],
  ['it pays somebody else', [pay('Pagar', 'Luis'), look], true],
])(
  'A button on a page that is renewed can’t be pressed for a moment only where something else is there: %s',
  async (_, content, isHeld) => {
    const host = await openModule({ country: 'MX' }, host =>
      host.replyNext('home/views', answer(pageWith([pay('Pagar'), look, cell('Antes')]))),
    )
    await expect.element(page.getByText('Antes')).toBeVisible()
    await delay(500)
    host.replyNext('home/views', answer(pageWith([...content, cell('Ahora')])))
    await host.pushMessage('reloadSdui')
    await expect.element(page.getByText('Ahora')).toBeVisible()
    const button = page.getByRole('button', { name: 'Pagar' })
    expect(getComputedStyle(button.element()).pointerEvents === 'none').toBe(isHeld)
    await delay(500)
    await button.click()
    await expect.poll(() => host.requests.filter(({ path }) => path === 'pay')).toHaveLength(1)
  },
)
