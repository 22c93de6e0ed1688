import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { DevelopmentHost } from '../../../dev-host/host/development-host'
import type { HostSettings } from '../../../dev-host/host/settings'
import { button, openModule } from '../../../dev-host/testing/open-module'
import { delay } from '../../host-bridge/call-host'

const heading = (name: string) => page.getByRole('heading', { name })
const amount = page.getByRole('textbox')
const loanRequests = ({ requests }: DevelopmentHost) => requests.filter(({ requestMethod }) => requestMethod === 'post')
const requestedPaths = ({ requests }: DevelopmentHost) => requests.map(({ path }) => path.split('/v1/')[1])
const sentMessages = ({ messages }: DevelopmentHost) => messages.map(({ messageId }) => messageId)

const openOffer = (country: string, settings: Partial<HostSettings> = {}) =>
  openModule({ country, route: `personal_loans${country === 'MX' ? '_mx' : ''}/information`, ...settings })

async function openCalculator(country: string, settings?: Partial<HostSettings>) {
  const host = await openOffer(country, settings)
  await button('Simular mi préstamo').dblClick()
  await expect.element(heading('Arma tu préstamo')).toBeVisible()
  return host
}

async function openConditions(country: string) {
  const host = await openCalculator(country)
  await button('Continuar').click()
  await expect.element(heading('Revisa tu préstamo')).toBeVisible()
  return host
}

test.each([
  {
    country: 'MX',
    typed: '3000',
    amount: 3000,
    api: 'personalLoansMx',
    paths: ['information', 'frozen-cards', 'initial-simulation', 'simulation?amount=3000.0'],
    headers: {},
    messages: ['goToAuthenticationMx', 'closePersonalLoansMxFlow'],
  },
  {
    country: 'CO',
    typed: '200000',
    amount: 200_000,
    api: 'zeltoPay',
    paths: ['information', 'initial-simulation'],
    headers: {
      currency_code: 'COP',
      os: 'android',
      device_manufacturer: 'Development',
      device_model: 'Host',
      lat: '4.711',
      long: '-74.0721',
    },
    messages: ['goToAuthentication', 'getInfoDevice', 'closePersonalLoansFlow'],
  },
])('in $country, the selected loan is taken out once, despite double taps', async expected => {
  const { country } = expected
  const host = await openCalculator(country)
  await button('18').click()
  await amount.fill(expected.typed)
  await button('Continuar').dblClick()
  await button('Confirmar').dblClick()
  await button('Ir al inicio').dblClick()
  await expect.poll(() => sentMessages(host)).toEqual(expected.messages)

  const query = `amount=${expected.amount}.0&installment=18`
  expect(requestedPaths(host)).toEqual([...expected.paths, `details?${query}`, 'confirmation'])
  expect(loanRequests(host)).toEqual([
    {
      requestMethod: 'post',
      requestApi: expected.api,
      path: `personal-loans/api/device/${country}/v1/confirmation`,
      body: { amount: expected.amount, installment: 18 },
      extraHeader: expected.headers,
    },
  ])
  expect(host.events).toEqual(
    [
      'INFORMATION_SCREEN_VIEWED',
      'INFORMATION_SUBMITTED',
      'SIMULATION_SCREEN_VIEWED',
      'SIMULATION_SUBMITTED',
      'DETAILS_SCREEN_VIEWED',
      'DETAILS_SUBMITTED',
      'SUCCESS_VIEWED',
      'SUMMARY_SUBMITTED',
    ].map(event => ({ event: `ZELP_PERSONAL_LOANS_${event}`, params: null })),
  )
})

test('the user can continue only with a valid amount whose cost has loaded', async () => {
  const host = await openCalculator('MX')
  await amount.fill('700')
  await expect.element(amount).toHaveAccessibleDescription(/múltiplo de\s+\$500.00/)
  await expect.element(button('Continuar')).toBeDisabled()
  await expect.element(button('12')).toBeDisabled()

  const respond = host.holdNext('simulation?')
  await amount.fill('7000')
  await expect.element(button('Continuar')).toBeDisabled()
  await expect.poll(() => requestedPaths(host).at(-1)).toBe('simulation?amount=7000.0')
  await expect.element(page.getByRole('slider')).toBeDisabled()
  await expect.element(button('Continuar')).not.toBeInTheDocument()
  respond()
  await expect.element(page.getByText('$699.04')).toBeVisible()

  // The slider overrides an amount that was typed before.
  await amount.fill('1000')
  page.getByRole('slider').element().focus()
  await userEvent.keyboard('{End}')
  await expect.element(page.getByText('$1,517.92')).toBeVisible()
  await delay(800)
  await expect.element(amount).toHaveValue('$15,200')
  expect(requestedPaths(host).slice(3)).toEqual(['simulation?amount=7000.0', 'simulation?amount=15200.0'])
})

test('the user can continue typing while the cost of an amount loads', async () => {
  const host = await openCalculator('MX')
  const respond = host.holdNext('simulation?')
  await amount.fill('1000')
  await expect.poll(() => requestedPaths(host).at(-1)).toBe('simulation?amount=1000.0')
  await userEvent.keyboard('0')
  respond()
  await expect.poll(() => requestedPaths(host).at(-1)).toBe('simulation?amount=10000.0')
  await expect.element(button('Continuar')).toBeEnabled()
  await expect.element(amount).toHaveFocus()
})

test('if the cost of an amount can’t be loaded, the user can retry or enter another amount', async () => {
  const host = await openCalculator('MX')
  const recoveries = { 4000: () => button('Reintentar').dblClick(), 5000: () => amount.fill('4000') }
  for (const [typed, recover] of Object.entries(recoveries)) {
    host.failNext('simulation?')
    await amount.fill(typed)
    await expect.element(page.getByRole('alert')).toHaveTextContent('No pudimos cargar la información')
    await recover()
    await expect.element(button('Continuar')).toBeEnabled()
  }
  expect(requestedPaths(host).slice(3)).toEqual([4000, 4000, 5000, 4000].map(amount => `simulation?amount=${amount}.0`))
})

test('a changed amount hides the cost of the initial amount, but not the interest rates', async () => {
  const cost = { interest_rate: 'Fija', amount: '$300.000', total_amount: '$3.600.000' }
  const rates = { description: 'Cuotas iguales' }
  const free = { description: '0 % fijo', monthly_interest_rate: '0 % fijo' }
  const installments = [
    { number: 6, installment_detail: cost },
    { number: 9, interest_rate_detail: free },
    { number: 12, installment_detail: cost, interest_rate_detail: rates },
  ]
  const slider = { description: 'Monto', min_amount: 100, max_amount: 300, step: 0 }
  const simulation = { title: 'Arma tu préstamo', subtitle: '', slider, container: { title: 'Cuotas', installments } }
  const host = await openOffer('CO')
  host.replyNext(
    'initial-simulation',
    JSON.stringify({ result: JSON.stringify(simulation), requestResultType: 'success' }),
  )
  await button('Simular mi préstamo').click()

  // No option is preselected, so the first one is selected.
  await expect.element(page.getByText('$3.600.000')).toBeVisible()
  await amount.fill('150,50')
  await expect.element(page.getByText('$3.600.000')).not.toBeInTheDocument()
  await button('09').click()
  await expect.element(page.getByText('0 % fijo').first()).toBeVisible()
  await button('12').click()
  await expect.element(page.getByText('Cuotas iguales')).toBeVisible()
  await expect.element(page.getByText('0 % fijo')).not.toBeInTheDocument()
  await expect.element(amount).toHaveValue('$150,50')
  await button('Continuar').click()
  await expect.poll(() => requestedPaths(host).at(-1)).toBe('details?amount=150.5&installment=12')
})

test('only the reply to a requested authentication takes out the loan, and only once', async () => {
  const host = await openConditions('MX')
  await host.pushMessage('authenticationResultMx', 'token')
  host.replyNext('goToAuthenticationMx', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  for (const [message, params] of [
    ['authenticationResultMx', ''],
    ['authenticationResult', 'token'],
  ] as const)
    await host.pushMessage(message, params)
  await expect.element(button('Confirmar')).toBeVisible()
  expect(loanRequests(host)).toEqual([])

  const respond = host.holdNext('confirmation')
  await host.pushMessage('authenticationResultMx', 'token')
  await host.pushMessage('authenticationResultMx', 'token')
  await expect.element(page.getByText('¡Procesando tu disposición!')).toBeVisible()
  await expect.poll(() => loanRequests(host).length).toBe(1)
  host.back()
  respond()
  await expect.element(button('Ir al inicio')).toBeVisible()
  host.back()
  await host.pushMessage('authenticationResultMx', 'token')
  await expect.element(button('Ir al inicio')).toBeVisible()
  expect(loanRequests(host)).toHaveLength(1)
})

test.each([
  ['before the authentication', (host: DevelopmentHost) => [openAnotherPage(host), authenticate(host)]],
  ['right after the authentication', (host: DevelopmentHost) => [authenticate(host), openAnotherPage(host)]],
])('if the host opens another page %s, the user has to confirm the loan again', async (_, simulate) => {
  const host = await openConditions('MX')
  host.replyNext('goToAuthenticationMx', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  await expect.poll(() => sentMessages(host)).toEqual(['goToAuthenticationMx'])
  await Promise.all(simulate(host))
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await delay(500)
  host.back()
  await expect.element(heading('Revisa tu préstamo')).toBeVisible()
  await delay(500)
  expect(loanRequests(host)).toEqual([])
  await button('Confirmar').click()
  await expect.element(button('Ir al inicio')).toBeVisible()
  expect(loanRequests(host)).toHaveLength(1)
})
const openAnotherPage = (host: DevelopmentHost) => host.navigateTo('pockets/your_pockets')
const authenticate = (host: DevelopmentHost) => host.pushMessage('authenticationResultMx', 'token')

test.each(['CO', 'MX'] as const)(
  'in %s, an alert shows that the loan was granted if the user has left the page',
  async country => {
    const host = await openConditions(country)
    const respond = host.holdNext('confirmation')
    await button('Confirmar').click()
    await expect.poll(() => loanRequests(host).length).toBe(1)
    await host.navigateTo(`personal_loans${country === 'MX' ? '_mx' : ''}/information`, { clearStack: true })
    respond()
    await expect
      .poll(() => host.alerts)
      .toMatchObject([{ alertType: 'success', message: expect.stringMatching(/\w · \w/) }])
  },
)

const rejected = ['¡Ups! Algo ocurrió.', 'Ver más tarde', ['ZELP_PERSONAL_LOANS_ERROR_VIEWED']] as const
const pending = ['Estamos procesando tu préstamo', 'Entendido', []] as const

test.each<[condition: string, outcome: typeof rejected | typeof pending, makeFail: (host: DevelopmentHost) => void]>([
  ['was rejected', rejected, host => host.failNext('confirmation', '{"code":"no","message":"Hoy no"}')],
  ['timed out', pending, host => host.failNext('confirmation', 'timeout')],
  [
    'got an invalid response',
    pending,
    host => host.replyNext('confirmation', '{"result":"{}","requestResultType":"success"}'),
  ],
])('a loan request that %s shows its status, and can’t be retried', async (_, [title, finish, viewed], makeFail) => {
  const host = await openConditions('CO')
  makeFail(host)
  await button('Confirmar').click()
  await expect.element(heading(title)).toBeVisible()
  expect(host.events.slice(6).map(({ event }) => event)).toEqual(viewed)
  await button(finish).dblClick()
  await expect.poll(() => sentMessages(host).at(-1)).toBe('closePersonalLoansFlow')
  expect(loanRequests(host)).toHaveLength(1)
})

test.each(['CO', 'MX'] as const)('in %s, a loan is pending until its late response arrives', async country => {
  const host = await openConditions(country)
  const respond = host.holdNext('confirmation')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Confirmar').click()
  await expect.poll(() => loanRequests(host).length).toBe(1)
  await vi.advanceTimersByTimeAsync(45_000)
  await expect.element(heading(pending[0])).toBeVisible()
  respond()
  await expect.element(button('Ir al inicio')).toBeVisible()
  expect(host.events.at(-1)?.event).toBe('ZELP_PERSONAL_LOANS_SUCCESS_VIEWED')
})

test.each([
  ['device data', '{"device_model":"Pixel"}', { device_manufacturer: '', device_model: 'Pixel', lat: '', long: '' }],
  ['no data', undefined, {}],
  ['invalid data', '<html>', undefined],
])('the loan request has the right headers after a device reply with %s', async (_, params, headers) => {
  const host = await openConditions('CO')
  host.replyNext('getInfoDevice', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  await expect.poll(() => sentMessages(host)).toContain('getInfoDevice')
  await host.pushMessage('hideSupportChatBubble', 'x')
  await host.pushMessage('anyName', params)
  await expect.element(headers ? button('Ir al inicio') : heading(rejected[0])).toBeVisible()
  expect(loanRequests(host).map(({ extraHeader }) => extraHeader)).toEqual(
    headers ? [{ currency_code: 'COP', os: 'android', ...headers }] : [],
  )
})

test('the loan request is sent without device data if the host doesn’t reply', async () => {
  const host = await openConditions('CO')
  host.holdNext('getInfoDevice')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await button('Confirmar').click()
  await expect.poll(() => sentMessages(host)).toContain('getInfoDevice')
  await vi.advanceTimersByTimeAsync(8000)
  await expect.element(button('Ir al inicio')).toBeVisible()
  expect(loanRequests(host).map(({ extraHeader }) => extraHeader)).toEqual([{ currency_code: 'COP', os: 'android' }])
})

test('no loan is requested if the host opens the first page again before the device data arrives', async () => {
  const host = await openConditions('CO')
  host.replyNext('getInfoDevice', '{"resultType":"success","result":null}')
  await button('Confirmar').click()
  await expect.poll(() => sentMessages(host)).toContain('getInfoDevice')
  await host.open('personal_loans/information')
  await host.pushMessage('device', '{}')
  await button('Simular mi préstamo').click()
  await expect.element(heading('Arma tu préstamo')).toBeVisible()
  expect(loanRequests(host)).toEqual([])
})

test.each([
  ['MX', ['information', 'frozen-cards', 'initial-simulation']],
  ['CO', ['initial-simulation']],
])(
  'in %s, the back button returns page by page to the first page, and then to the host',
  async (country, refetchedPaths) => {
    const host = await openConditions(country)
    host.back()
    await expect.element(button('Continuar')).toBeEnabled()
    const previousCount = requestedPaths(host).length
    host.back()
    await expect.element(heading('Un préstamo a tu medida')).toBeVisible()
    await button('Simular mi préstamo').click()
    await expect.element(button('Continuar')).toBeEnabled()
    expect(requestedPaths(host).slice(previousCount)).toEqual(refetchedPaths)
    await button('Volver').last().click() // both pages have a back button during the transition
    await expect.element(heading('Un préstamo a tu medida')).toBeVisible()
    host.back()
    await expect.poll(() => sentMessages(host)).toEqual([`closePersonalLoans${country === 'MX' ? 'Mx' : ''}Flow`])
  },
)

test('in Mexico, the loan calculator opens even if the clock of the phone is set back meanwhile', async () => {
  const host = await openOffer('MX')
  const respond = host.holdNext('frozen-cards')
  await button('Simular mi préstamo').click()
  await expect.poll(() => requestedPaths(host)).toContain('frozen-cards')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 3_600_000 })
  onTestFinished(() => void vi.useRealTimers())
  respond()
  await expect.element(heading('Arma tu préstamo')).toBeVisible()
})

test('a user with a frozen card can’t continue to the loan calculator', async () => {
  const host = await openOffer('MX', { person: 'andres' })
  for (const leave of [() => host.back(), () => button('Entendido').dblClick()]) {
    await button('Simular mi préstamo').click()
    await expect.element(heading('Tu tarjeta está congelada')).toBeVisible()
    await leave()
  }
  await expect.poll(() => sentMessages(host)).toEqual(['closePersonalLoansMxFlow'])
  expect(requestedPaths(host)).toEqual(['information', 'frozen-cards', 'frozen-cards'])
  expect(host.events.slice(-3).map(({ event }) => event.replace('ZELP_PERSONAL_LOANS_', ''))).toEqual([
    'INFORMATION_SUBMITTED',
    'FROZEN_CARD_SCREEN_VIEWED',
    'FROZEN_CARD_SUBMITTED',
  ])
})
