import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../../dev-host/testing/open-module'
import { handleSystemBack } from '../../../host-bridge/system-back'

const homes = [
  { country: 'CO', route: 'cashback/referrals' },
  { country: 'MX', route: 'rewards_mx/referrals/home' },
] as const

test.each(homes)('$country: shows a new referral code everywhere after it is saved', async home => {
  const host = await openModule(home)
  await page.getByRole('button', { name: 'Cambiar el código' }).click()
  const field = page.getByRole('textbox', { name: 'Tu código' })

  await field.fill('Regalo')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect.element(page.getByText('Código no disponible*')).toBeVisible()

  await field.fill('Mi-Código 7')
  await expect.element(field).toHaveValue('micodigo7')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(page.getByText('micodigo7').first()).toBeVisible()
  await expect.element(page.getByText('amigo25')).not.toBeInTheDocument()
  expect(host.requests.filter(({ requestMethod }) => requestMethod === 'put').map(({ body }) => body)).toEqual([
    { code: 'regalo', origin: 'CREDIT_CARD' },
    { code: 'micodigo7', origin: 'CREDIT_CARD' },
  ])
})

test('disables the field after the third rejected code, without counting requests that may have succeeded', async () => {
  const host = await openModule({ country: 'MX', route: 'rewards_mx/referrals/component' })
  const field = page.getByRole('textbox')
  const invalidCodeEvents = () => host.events.filter(({ event }) => event.endsWith('INVALID_CODE_SUBMITTED'))
  const validate = async () => {
    const before = invalidCodeEvents().length
    await page.getByRole('button', { name: 'Validar' }).click()
    await expect.poll(() => invalidCodeEvents().length).toBe(before + 1)
  }

  await field.fill('nadie')
  host.failNext('refer/asociate', 'Sin conexión')
  await validate()
  await validate() // the first request may have registered this code, so its rejection doesn't count
  await expect.element(page.getByText(/No sabemos si se completó/)).toBeVisible()
  for (const code of ['nada', 'nunca', 'nulo']) {
    await expect.element(field).toBeEnabled()
    await field.fill(code)
    await validate()
  }
  await expect.element(field).toBeDisabled()
  await expect.element(page.getByText('El código ingresado no existe')).toBeVisible()
  expect(invalidCodeEvents().map(({ params }) => params)).toMatchObject([
    { RETRIES: '1', ERROR_MESSAGE: 'Sin conexión' },
    { RETRIES: '2' },
    { RETRIES: '3' },
    { RETRIES: '4' },
    { RETRIES: '5' },
  ])
})

test('disables the field and the buttons while a code is being registered', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/referrals/component' })
  const field = page.getByRole('textbox')
  await field.fill(' María30 ')
  const respond = host.holdNext('refer/asociate')
  await page.getByRole('button', { name: 'Validar' }).click()

  const controls = [field, page.getByRole('button', { name: 'No tengo código' })]
  const blocked = () => controls.map(control => control.element().closest('[inert]') !== null)
  await expect.poll(blocked).toEqual([true, true])
  respond()
  await expect.poll(blocked).toEqual([false, false])
  expect(host.requests.at(-1)?.path).toBe('rewards/api/v1/CO/refer/asociate/maria30/CREDIT_CARD')
})

test('keeps the sheet open until the new code is saved', async () => {
  const host = await openModule({ country: 'CO', route: 'cashback/referrals' })
  await page.getByRole('button', { name: 'Cambiar el código' }).click()
  await page.getByRole('textbox', { name: 'Tu código' }).fill('regalo9')
  const respond = host.holdNext('v2/CO/referrals')
  await page.getByRole('button', { name: 'Guardar' }).click()

  handleSystemBack()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  respond()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

test('shares a card as an image, unless the user leaves while it is being captured', async () => {
  const host = await openModule({ country: 'MX', route: 'rewards_mx/referrals/home' })
  const shared = () => host.journal.argumentsOf<{ title: string }>('shareImageMethod').map(({ title }) => title)
  const share = page.getByRole('button', { name: 'Compartir', exact: true }).last()

  await share.click()
  await expect.poll(shared).toEqual(['¡Listo!'])
  await expect.element(share).not.toHaveAttribute('aria-busy')

  await share.click()
  await expect.element(share).toHaveAttribute('aria-busy')
  handleSystemBack()
  await expect.element(share).not.toHaveAttribute('aria-busy')
  expect(shared()).toHaveLength(1)
})

test('shows the referral code on the classic home page if any request succeeds, and offers a retry if all fail', async () => {
  const home = { country: 'BR', route: 'cashback/referrals' } as const
  const invite = page.getByRole('button', { name: 'Invitar amigos' })
  await openModule(home, host => host.failNext('perPage=1'))
  await expect.element(invite).toBeEnabled()

  const host = await openModule(home, host => {
    for (const perPage of [1, 3, 4]) host.failNext(`perPage=${perPage}`)
  })
  await page.getByRole('button', { name: 'Reintentar' }).last().click()
  await invite.click()
  await expect.poll(() => host.journal.argumentsOf('shareToMethod')).toEqual([{ message: 'amigo25' }])
})
