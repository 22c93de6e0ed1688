import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import { answer, cell, openPage } from '../testing/open-page'

type Json = Readonly<Record<string, unknown>>

const bar = {
  type: 'ToolbarComponent',
  id: 'bar',
  style: { name: 'lightToolbarStyle' },
  attributes: { title: 'Transferir', support_quillmore_on_back_pressed: true },
}
const pageOf = (...content: readonly Json[]) => ({
  type: 'ContainerComponent',
  id: 'page',
  style: { name: 'whiteContainer' },
  attributes: {},
  toolbar: bar,
  content,
})
const amount = (default_value = 0) => ({
  type: 'TextAmountInputComponent',
  id: 'amount',
  attributes: {
    form_id: 'form',
    sub_type: 'amount',
    amount_attributes: { default_input_text: 'Monto', default_value, amount_input_validator: { max_amount: 1e6 } },
  },
})
const text = (id: string) => ({
  type: 'TextAmountInputComponent',
  id,
  attributes: { form_id: 'form', text_attributes: { hint: id, text_input_validator: {} } },
})
const button = (name: string, action?: Json) => ({
  type: 'ButtonComponent',
  id: name,
  attributes: { form_id: 'form', text: name },
  events: action && [{ action }],
})
const pay = (params: Json = {}) => ({ type: 'http-request', data: { path: 'pay', method: 'POST', params } })
const open = (flow: string) => ({
  type: 'quillmore-navigation',
  data: { path: `account-basics/version=1&country=MX&flow=${flow}`, clean: false },
})

const refusal = JSON.stringify({ code: 'balance', message: 'Sin saldo' })

const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
const paid = (host: DevelopmentHost) => host.requests.flatMap(({ path, body }) => (path === 'pay' ? [body] : []))

async function go(host: DevelopmentHost, name: string, ...content: readonly Json[]) {
  host.replyNext('banking-accounts/sdui/', answer(pageOf(...content)))
  await press(name)
}

test('A sheet shows and orders what is its own, also while an order of another one still runs', async () => {
  const sheet = (who: string, sum: number) => ({ id: who, content: [amount(sum), button('Pagar', pay({ who }))] })
  const show = (id: string) => cell(id, { type: 'quillmore-modal-toggle', data: { show: true, id } })
  const host = await openPage([show('Ana'), show('Luis')], { modals: [sheet('Ana', 100), sheet('Luis', 900)] })
  const look = async (who: string, sum: string) => {
    await press(who)
    await expect.element(page.getByLabelText('Monto')).toHaveValue(sum)
  }
  const close = async () => {
    host.back()
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  }
  await look('Ana', '$100.00')
  await page.getByLabelText('Monto').fill('50')
  const end = host.holdNext('pay')
  await press('Pagar')
  await close()
  await look('Luis', '$900.00')
  await press('Pagar')
  await expect
    .poll(() => paid(host))
    .toEqual([
      { who: 'Ana', amount: 50 },
      { who: 'Luis', amount: 900 },
    ])
  await close()
  await look('Ana', '$50.00')
  end()
})

/** Presses a button, and waits for the end of what that orders. */
async function order(host: DevelopmentHost, name: string, end: string) {
  if (end === 'Sin saldo') host.failNext('pay', refusal)
  else host.replyNext('pay', answer({ action: { type: 'mobile-api-toast', data: { message: end } } }))
  const told = host.alerts.length
  await press(name)
  await expect.poll(() => host.alerts.slice(told).map(({ message }) => message)).toContain(end)
}

const back = async (host: DevelopmentHost, below: string) => {
  host.back()
  await expect.element(page.getByText(below)).toBeVisible()
}

test('A page stays that for which it was opened, whoever is chosen on it or above', async () => {
  const next = (name: string) => button(name, open('to%3Fwho%3D{form.who}'))
  const reload = cell('Renovar', { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } })
  const host = await openPage([text('who'), next('Seguir')])
  await page.getByLabelText('who').fill('Ana')
  await go(host, 'Seguir', cell('A Ana'), reload, text('who'), next('Otro'))
  await expect.element(page.getByText('A Ana')).toBeVisible()
  await page.getByLabelText('who').last().fill('Luis')
  await go(host, 'Otro', cell('A Luis'))
  await expect.element(page.getByText('A Luis')).toBeVisible()
  await back(host, 'A Ana')
  await go(host, 'Renovar', cell('Aún a Ana'))
  await expect.element(page.getByText('Aún a Ana')).toBeVisible()
  const asked = host.requests.slice(1).map(({ path, body }) => [path.split('?')[1], body])
  expect(asked).toEqual(['Ana', 'Luis', 'Ana'].map(who => [`who=${who}`, { who }]))
})

test('What two pages have collected is sent until it is done, and nothing of what was given up', async () => {
  const host = await openPage([cell('Transferir', open('first'))])
  const begin = async (...chosen: readonly Json[]) => {
    await go(host, 'Transferir', ...chosen, button('Seguir', open('second')))
    if (chosen.length > 0) await page.getByLabelText('who').last().fill('Ana')
    await go(host, 'Seguir', amount(70), button('Pagar', pay()))
    await expect.element(page.getByLabelText('Monto')).toBeVisible()
  }
  await begin(text('who'))
  await back(host, 'Seguir')
  await back(host, 'Transferir')
  await begin()
  await order(host, 'Pagar', 'Pagado')
  expect(paid(host)).toEqual([{ amount: 70 }])
  await back(host, 'Seguir')
  await back(host, 'Transferir')

  await begin(text('who'))
  for (const end of ['Sin saldo', 'Pagado', 'Pagado']) await order(host, 'Pagar', end)
  const whole = { who: 'Ana', amount: 70 }
  expect(paid(host).slice(1)).toEqual([whole, whole, { amount: 70 }])
})

test('A switch shows what holds when its order is refused, also on a page that is renewed', async () => {
  const event = { action: pay() }
  const attributes = { form_id: 'form', header_text: 'Congelar' }
  const freeze = { type: 'SwitchCellComponent', id: 'freeze', attributes, events: [event] }
  const reload = { type: 'mobile-api-native', data: { action_name: 'reload-sdui' } }
  const host = await openPage([freeze, cell('Renovar', reload)])
  const control = page.getByRole('switch')
  host.failNext('pay', refusal)
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(1)
  await expect.element(control).not.toBeChecked()
  host.replyNext('pay', answer({}))
  await control.click()
  await expect.poll(() => host.alerts).toHaveLength(2)
  await expect.element(control).toBeChecked()
  await go(host, 'Renovar', freeze, cell('Nuevo'))
  await expect.element(page.getByText('Nuevo')).toBeVisible()
  await expect.element(control).not.toBeChecked()
})
