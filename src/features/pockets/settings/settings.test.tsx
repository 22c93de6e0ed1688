import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { daysFromNow } from '../../../../dev-host/backend/localized-date'
import { pockets } from '../../../../dev-host/backend/pockets'
import type { DevelopmentHost } from '../../../../dev-host/host/development-host'
import { button, openModule } from '../../../../dev-host/testing/open-module'
import { formatIsoDay } from '../../../design-system/dates/iso-date'

/** During a page transition, both pages are visible. */
const expectText = (text: string | RegExp) => expect.element(page.getByText(text).last())

let host: DevelopmentHost
const sentChanges = () => host.requests.filter(({ requestMethod }) => ['put', 'patch'].includes(requestMethod))

async function openSettings(pocket: RegExp) {
  await page.getByRole('button', { name: pocket }).click()
  await button('Ajustes').click()
  await expectText('Ajustes del bolsillo').toBeVisible()
}

beforeEach(async () => {
  host = await openModule({ route: 'pockets/your_pockets' })
})

describe('pocket settings screen', () => {
  test('renames a pocket and keeps its other data, unless another pocket has the same name', async () => {
    await openSettings(/Viaje a Oaxaca/)
    await button('Personalizar bolsillo').click()
    await expect.element(button('Guardar cambios')).toBeDisabled()
    await page.getByRole('textbox').fill('emergencias')
    await button('Guardar cambios').click()
    await expect.poll(() => host.alerts.at(-1)?.message).toMatch('Ya tienes un bolsillo con ese nombre')

    Object.assign(host.data(pockets).list?.[0] ?? {}, { goal: 15_000 }) // changed on another device
    await page.getByRole('textbox').fill('VIAJE A OAXACA  ')
    await button('Guardar cambios').click()
    await expectText('Ajustes del bolsillo').toBeVisible()
    host.back()
    await expectText('VIAJE A OAXACA').toBeVisible()
    await expectText(/\d días/).toBeVisible()

    expect(sentChanges().map(({ body }) => body)).toEqual([
      {
        account_code: 'ACC-PCK-1',
        amount: 15000,
        traceability_id: 'TRC-PCK-1',
        type: 'SAVINGS',
        additional_data: {
          name: 'VIAJE A OAXACA',
          image_id: 'ZELPY-POCKET-IMAGE-PICKER-ITEM-0',
          date_end: formatIsoDay(daysFromNow(64)),
        },
      },
    ])
    expect(host.events.find(({ event }) => event === 'ZELP_ACCOUNT_POCKET_EDIT_NAME_ACTION')?.params).toEqual({
      POCKET_NAME: 'Viaje a Oaxaca',
      POCKET_CODE: 'PCK-1',
      ACTION: 'SAVE_CHANGES',
      TYPE_EDITED: 'SAVINGS',
      NAME_EDITED: 'VIAJE A OAXACA',
    })
  })

  test('changes and deletes the goal, and shows the backend’s message if that fails', async () => {
    await openSettings(/Viaje a Oaxaca/)
    await button('Meta de ahorro').click()
    const amount = page.getByRole('textbox')
    await expect.element(button('Guardar cambios')).toBeDisabled()
    expect(host.events.at(-1)).toEqual({ event: 'ZELP_ACCOUNT_POCKET_CREATION_GOAL_VIEWED', params: null })
    await amount.fill('20000')
    host.failNext('pocket/PCK-1', JSON.stringify({ code: 'closed', message: 'Hoy no se puede' }))
    await button('Guardar cambios').click()
    await expect.poll(() => host.alerts.at(-1)?.message).toBe('Hoy no se puede')
    await amount.fill('12000')
    await expect.element(button('Guardar cambios')).toBeDisabled()

    await button('Eliminar meta').click()
    await expectText('Ajustes del bolsillo').toBeVisible()
    expect(sentChanges().at(-1)?.body).toMatchObject({ amount: 0, additional_data: { date_end: null } })
    host.back()
    await expectText('Dinero guardado').toBeVisible()
    await expect.element(page.getByText('Meta de ahorro')).not.toBeInTheDocument()
  })

  test('keeps a new goal if its response is lost and the name is changed afterwards', async () => {
    await openSettings(/Viaje a Oaxaca/)
    await button('Meta de ahorro').click()
    await page.getByRole('textbox').fill('20000')
    host.loseNext('pocket/PCK-1')
    await button('Guardar cambios').click()
    await expect.poll(() => host.alerts.at(-1)?.message).toMatch(/^No sabemos si se completó/)
    await expect.element(button('Guardar cambios')).toBeDisabled()

    host.back()
    await button('Personalizar bolsillo').click()
    await page.getByRole('textbox').fill('Viaje a Mérida')
    await button('Guardar cambios').click()
    await expectText('Ajustes del bolsillo').toBeVisible()
    expect(sentChanges().map(({ body }) => body.amount)).toEqual([20000, 20000])
  })

  test('hides the loading indicator after a timeout, and allows the next change', async () => {
    await openSettings(/Viaje a Oaxaca/)
    await button('Personalizar bolsillo').click()
    host.holdNext('pocket/PCK-1')
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    onTestFinished(() => void vi.useRealTimers())
    const save = async (name: string) => {
      await page.getByRole('textbox').fill(name)
      await button('Guardar cambios').click()
      await expect.poll(() => host.screen.isLoading).toBe(true)
    }
    await save('Viaje a Mérida')
    await expect.poll(sentChanges).toHaveLength(1)
    await vi.advanceTimersByTimeAsync(46_000)
    await expect.poll(() => host.screen.isLoading).toBe(false)

    host.holdNext('pocket/PCK-1')
    await save('Viaje a Taxco')
    await expect.poll(sentChanges).toHaveLength(2)
    await host.navigateTo('notifications/settings')
    await expect.poll(() => host.screen.isLoading).toBe(false)
  })

  test('doesn’t change another pocket that the user opens before the response', async () => {
    await openSettings(/Viaje a Oaxaca/)
    await button('Personalizar bolsillo').click()
    await page.getByRole('textbox').fill('Viaje a Mérida')
    const respond = host.holdNext('pocket/PCK-1')
    await button('Guardar cambios').click()
    await expect.poll(sentChanges).toHaveLength(1)
    for (const title of ['Ajustes del bolsillo', 'Últimos movimientos', 'Tus bolsillos']) {
      host.back()
      await expectText(title).toBeVisible()
    }
    await page.getByRole('button', { name: /Emergencias/ }).click()
    await expectText('Últimos movimientos').toBeVisible()
    respond()
    await expect.poll(() => host.screen.isLoading).toBe(false)
    await expect.element(page.getByRole('heading', { name: 'Emergencias' })).toBeVisible()
  })

  test('deletes an empty pocket', async () => {
    await openSettings(/Bici nueva/)
    await button('Eliminar bolsillo').dblClick()
    await button('Eliminar').dblClick()
    await expectText('Eliminaste tu bolsillo Bici nueva').toBeVisible()
    expect(sentChanges().map(({ path }) => path)).toEqual([
      expect.stringMatching(/pocket\/disable\/PCK-5\?traceabilityId=[\da-f-]{36}$/),
    ])
    await button('Entendido').click()
    await expectText('Tienes 11 bolsillos').toBeVisible()
  })

  test('confirms the deletion on a retry if the first response was lost', async () => {
    await openSettings(/Bici nueva/)
    await button('Eliminar bolsillo').click()
    host.loseNext('pocket/disable')
    await button('Eliminar').click()
    await button('Reintentar').click()
    await button('Eliminar bolsillo').click()
    await button('Eliminar').click()
    await expectText('Eliminaste tu bolsillo Bici nueva').toBeVisible()
  })

  test('doesn’t delete a pocket with money in it', async () => {
    await openSettings(/Emergencias/)
    await button('Eliminar bolsillo').click()
    await button('Eliminar').click()
    await expectText('Tu bolsillo Emergencias aún tiene dinero').toBeVisible()
    host.back()
    await button('Entendido').click()
    await expectText('Últimos movimientos').toBeVisible()
  })

  test('offers two retries if a deletion fails', async () => {
    await openSettings(/Bici nueva/)
    for (const [answer, response, message] of [
      ['Reintentar', '{"code":"rejected","message":"Sin permiso"}', 'Sin permiso'],
      ['Reintentar', '{"code":"rejected","message":"pocket_blocked"}', 'No pudimos eliminar tu bolsillo.'],
      ['Entendido', 'Sin servicio', 'Sin servicio'],
    ] as const) {
      await button('Eliminar bolsillo').click()
      host.failNext('pocket/disable', response)
      await button('Eliminar').click()
      await expectText(message).toBeVisible()
      await button(answer).click()
    }
    await expectText('Tienes 12 bolsillos').toBeVisible()
    expect(sentChanges()).toHaveLength(3)
  })
})

test.each(['create_pockets_transaction', 'delete_pocket'])(
  '%s sends no request if the host opens it directly',
  async route => {
    await host.navigateTo(`pockets/${route}`, { clearStack: true })
    await expectText('¡Ups! Algo ocurrió').toBeVisible()
    expect(host.requests.filter(({ requestMethod }) => requestMethod !== 'get')).toEqual([])
  },
)

test('the receipt of a movement can be shared', async () => {
  await page.getByRole('button', { name: /Viaje a Oaxaca/ }).click()
  await page
    .getByRole('button', { name: /Retiro/ })
    .first()
    .click()
  await expectText('Número').toBeVisible()
  expect(page.getByText('Movimiento', { exact: true }).query()).toBeNull()
  await button('Compartir comprobante').dblClick()
  const shared = () => host.journal.argumentsOf<{ image: string; title: string }>('shareImageMethod')
  await expect
    .poll(shared)
    .toEqual([{ title: 'Comprobante de bolsillo', image: expect.stringMatching(/^iVBORw0KGgo/) }])
})
