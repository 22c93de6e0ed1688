import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from '../testing'
import { DatePicker } from './date-picker'

const picked = vi.fn()

function Deadline({ initialDate = new Date(2027, 0, 15) }) {
  const [open, setOpen] = useState(true)
  return (
    <DatePicker
      initialDate={initialDate}
      minDate={new Date(2027, 0, 10, 18, 30)}
      maxDate={new Date(2027, 1, 20)}
      open={open}
      onClose={() => setOpen(false)}
      onPick={picked}
    />
  )
}

test('offers the days from the first to the last date, in the language of the device', async () => {
  render(<Deadline />)
  await expect.element(page.getByRole('heading', { name: 'Seleccionar fecha' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Sábado, Enero 9, 2027' })).toBeDisabled()
  await expect.element(page.getByRole('button', { name: 'Domingo, Enero 10, 2027' })).toBeEnabled()
  expect([...document.querySelectorAll('th')].map(day => day.textContent)).toEqual([...'DLMMJVS'])

  await page.getByRole('button', { name: 'Mes siguiente' }).click()
  await expect.element(page.getByRole('button', { name: 'Domingo, Febrero 21, 2027' })).toBeDisabled()
  await page.getByRole('button', { name: 'Sábado, Febrero 20, 2027' }).click()
  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  expect(picked).toHaveBeenLastCalledWith(new Date(2027, 1, 20))
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

test.each([
  [2020, new Date(2027, 0, 10, 18, 30)],
  [2040, new Date(2027, 1, 20)],
])('selects the nearest valid date if the initial date is in %d', async (year, nearest) => {
  render(<Deadline initialDate={new Date(year, 0, 1)} />)
  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  expect(picked).toHaveBeenLastCalledWith(nearest)
})

test('shows an error if the typed date is out of range', async () => {
  render(<Deadline />)
  picked.mockClear()
  await page.getByRole('button', { name: 'Escribir la fecha' }).click()
  const field = page.getByRole('textbox', { name: 'Introduce una fecha' })
  await field.fill('02/21/2027')
  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  await expect.element(field).toHaveAccessibleDescription('Fuera del periodo válido.')
  expect(picked).not.toHaveBeenCalled()

  await field.fill('02/01/2027')
  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  expect(picked).toHaveBeenLastCalledWith(new Date(2027, 1, 1))
})
