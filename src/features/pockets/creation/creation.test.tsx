import { describe, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import pocketTexts from '../../../../dev-host/texts/pockets.json'
import { delay } from '../../../host-bridge/call-host'

const expectText = (text: string | RegExp) => expect.element(page.getByText(text))

/** Starts on the pocket list, enters a name for a new pocket, and continues to the goal page. */
async function nameNewPocket() {
  await button('Crear nuevo bolsillo').click()
  await button('Casa propia').click()
  await page.getByRole('checkbox').click()
  await button('Continuar').click()
  await expectText('Define tu meta').toBeVisible()
}
const creationRequests = (host: DevelopmentHost) =>
  host.requests.filter(({ requestMethod, path }) => requestMethod === 'post' && path.endsWith('/pocket'))

test('the terms can have several links', async () => {
  const host = await openModule({ route: 'pockets/your_pockets', interactive: true })
  const translations = { ...texts, pay_accountbasics_pockets_personalization_legal: terms }
  host.replyNext('getTranslationsMethod', JSON.stringify({ translations }))
  await button('Crear nuevo bolsillo').click()
  await expect.element(page.getByRole('checkbox')).toHaveAccessibleName(/Acepto los términos y la política de Zelto/)
  await expect.element(button('términos')).toBeVisible()
  await expectText('de Zelto').toBeVisible()

  await button('política').click()
  await expect.poll(() => host.screen.overlays).toHaveLength(1)
})
const terms = 'Acepto los <b>términos</b> y la <b>política</b> de Zelto'
const texts = Object.fromEntries(Object.entries(pocketTexts).map(([id, [spanish]]) => [id, spanish]))

describe('a new pocket', () => {
  test('is created with the entered data, tracked at each step, and appears in the list', async () => {
    const host = await openModule({ route: 'pockets/landing' })
    await button('Crear bolsillo').click()

    await page.getByRole('textbox').fill('  viaje a OAXÁCA')
    await button('Continuar').click()
    await expect.poll(() => host.alerts.at(-1)?.message).toMatch('Ya tienes un bolsillo con ese nombre')

    await button('Cambiar imagen').click()
    await page.getByRole('radio', { name: '4' }).click()
    await button('Guardar').click()
    await page.getByRole('textbox').fill(' Casa de $& campo ')
    await button('Continuar').click()
    await expect.poll(() => host.alerts.at(-1)?.message).toMatch('Acepta los términos')

    await page.getByRole('checkbox').click()
    await button('Continuar').click()
    await page.getByRole('textbox', { name: '¿Cuánto quieres ahorrar?' }).fill('1500')
    await button('Continuar').dblClick()
    await expectText('¡Listo! Creaste Casa de $& campo').toBeVisible()
    await expectText('$1,500.00').toBeVisible()
    host.back()

    const [creation, ...others] = creationRequests(host)
    expect(others).toEqual([])
    const id = creation?.body.traceability_id
    expect(creation?.body).toEqual({
      account_code: 'ACC-5510',
      amount: 1500,
      traceability_id: expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/),
      type: 'SAVINGS',
      additional_data: {
        name: 'Casa de $& campo',
        image_id: 'ZELPY-POCKET-IMAGE-PICKER-ITEM-3',
        date_end: null,
      },
      conditions: true,
      fingerprint: expect.anything(),
    })
    const expectedParams = {
      POCKET_NAME: 'Casa de $& campo',
      POCKET_TYPE: 'SAVINGS',
      IMAGE_ID: 'ZELPY-POCKET-IMAGE-PICKER-ITEM-3',
      ACTION: 'CONTINUE',
      ORIGIN: 'NEW_USER',
      TRACEABILITY_ID: id,
    }
    expect(host.events.map(({ event, params }) => [event, params])).toEqual([
      ['ZELP_ACCOUNT_POCKET_BENEFITS_ACTION', { ACTION: 'CREATE_POCKET' }],
      ['CREATE_POCKET', { TRACEABILITY_ID: id }],
      ['ZELP_ACCOUNT_POCKET_CREATION_VIEWED', null],
      ['ZELP_ACCOUNT_POCKET_CREATION_ACTION', expectedParams],
      ['ZELP_ACCOUNT_POCKET_CREATION_ACTION', expectedParams],
      ['ZELP_ACCOUNT_POCKET_CREATION_GOAL_VIEWED', null],
      [
        'ZELP_ACCOUNT_POCKET_CREATION_GOAL_ACTION',
        { ACTION: 'CONTINUE_WITH_GOAL', GOAL_SELECTION: '1500.0', DATE_SELECTION: '' },
      ],
      ['ZELP_ACCOUNT_POCKET_CREATION_SUCCESS', expect.objectContaining({ TRACEABILITY_ID: id, GOAL: '' })],
    ])

    await button('Entendido').click()
    await expect.element(page.getByRole('button', { name: /Casa de \$& campo/ })).toBeVisible()
  })

  test('can be submitted three times, and keeps what the user has entered', async () => {
    const host = await openModule({ route: 'pockets/your_pockets' })
    await nameNewPocket()
    await page.getByRole('textbox', { name: '¿Cuánto quieres ahorrar?' }).fill('1313') // declined
    for (const answer of ['Reintentar', 'Reintentar', 'Entendido']) {
      await button('Continuar').click()
      await expectText(/o pudimos crear tu bolsillo/).toBeVisible()
      await button(answer).click()
    }
    await expectText('Tus bolsillos').toBeVisible()
    const bodies = creationRequests(host).map(({ body }) => body)
    expect(bodies).toHaveLength(3)
    expect(bodies[2]).toEqual(bodies[0])
    expect(bodies[0]).toMatchObject({ amount: 1313, additional_data: { name: 'Casa propia' } })
    expect(host.events.slice(-3).map(({ event, params }) => [event, params?.BACKEND_ERROR])).toEqual([
      ['ZELP_ACCOUNT_POCKET_CREATION_GOAL_ACTION', undefined],
      ['ZELP_ACCOUNT_ERROR_PERSIST_VIEWED', ''],
      ['ZELP_ACCOUNT_POCKET_LIST_VIEWED', undefined],
    ])
  })

  test('is created by a retry, even if the host first repeats the rejection of the first attempt', async () => {
    const host = await openModule({ route: 'pockets/your_pockets', realtime: 'silent' })
    const emit = (state: string) => host.streams.emit('com.zelto.payapp/realtime/create_pocket', { state })
    await nameNewPocket()
    for (const attempt of [1, 2]) {
      await button('Continuar sin meta').click()
      await expect.poll(() => host.journal.argumentsOf('makeRealtimeMethod')).toHaveLength(attempt)
      await delay(100)
      emit('FAIL')
      if (attempt === 1) await button('Reintentar').click()
    }
    emit('SUCCESS')
    await expectText('¡Listo! Creaste Casa propia').toBeVisible()
  })

  test('gets a new idempotency key after the user has changed its name, also in analytics', async () => {
    const host = await openModule({ route: 'pockets/your_pockets' })
    await nameNewPocket()
    for (const _ of ['first attempt', 'retry']) {
      host.loseNext('device/MX/pocket')
      await button('Continuar sin meta').click()
      await expectText(/^No sabemos si se completó/).toBeVisible()
      await button('Reintentar').click()
      await expectText('Define tu meta').toBeVisible()
      await expect.element(page.getByText(/^No sabemos/)).not.toBeInTheDocument()
    }
    host.back()
    await expectText('Crea tu bolsillo').toBeVisible()
    await page.getByRole('textbox', { name: 'Nombre del bolsillo' }).fill('Mar')
    await button('Continuar').click()
    await button('Continuar sin meta').click()
    await expectText('¡Listo! Creaste Mar').toBeVisible()

    const ids = creationRequests(host).map(({ body }) => body.traceability_id)
    expect(ids).toEqual([ids[0], ids[0], expect.not.stringMatching(String(ids[0]))])
    const reported = host.events.filter(({ event }) => event === 'ZELP_ACCOUNT_POCKET_CREATION_ACTION')
    expect(reported.map(({ params }) => params?.TRACEABILITY_ID)).toEqual([ids[0], ids[2]])
    await button('Entendido').click()
    await expectText('Tienes 14 bolsillos').toBeVisible() // 12, and one for each name
  })

  test('can’t be submitted again if its confirmation doesn’t arrive', async () => {
    const host = await openModule({ route: 'pockets/your_pockets', realtime: 'ends' })
    await nameNewPocket()
    await button('Continuar sin meta').click()
    await expectText('Seguimos con un inconveniente').toBeVisible()
    expect(button('Reintentar').query()).toBeNull()
    expect(creationRequests(host)).toHaveLength(1)
  })

  test('offers two retries if the name suggestions fail to load', async () => {
    const host = await openModule({ route: 'pockets/your_pockets' }, host => host.failNext('name-suggestions'))
    await button('Crear nuevo bolsillo').click()
    for (const _ of ['second', 'third']) {
      await expectText('No pudimos cargar las ideas para tu bolsillo. Por favor, intenta de nuevo.').toBeVisible()
      host.failNext('name-suggestions')
      await button('Reintentar').click()
    }
    await expectText(
      'Por ahora no pudimos personalizar tu bolsillo. Por favor, intenta de nuevo más tarde.',
    ).toBeVisible()
    await button('Entendido').click()
    await expectText('Tus bolsillos').toBeVisible()
    expect(host.events.at(-1)).toMatchObject({ params: { ACTION: 'BACK', ORIGIN: 'LIST' } })
  })

  test('can’t be renamed while the name is checked', async () => {
    const host = await openModule({ route: 'pockets/landing' })
    await button('Crear bolsillo').click()
    await page.getByRole('textbox').fill('Mar')
    await page.getByRole('checkbox').click()
    const respond = host.holdNext('pocket?code')
    await button('Continuar').click()
    const name = document.querySelector('input[autocomplete=off]')
    await expect.poll(() => name?.matches('[inert] *')).toBe(true)
    respond()
    await expectText('Define tu meta').toBeVisible()
  })

  test('starts with an empty form after the user has abandoned another one', async () => {
    const host = await openModule({ route: 'pockets/your_pockets' })
    await nameNewPocket()
    host.back()
    await expectText('Crea tu bolsillo').toBeVisible()
    await expect.element(page.getByRole('textbox')).toHaveValue('Casa propia')
    host.back()
    await button('Crear nuevo bolsillo').click()
    await expect.element(page.getByRole('textbox')).toHaveValue('')
    await expect.element(page.getByRole('checkbox')).not.toBeChecked()
    expect(host.events.find(({ params }) => params?.ACTION === 'BACK')?.params).toMatchObject({ ORIGIN: 'LIST' })
  })
})
