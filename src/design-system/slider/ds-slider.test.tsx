import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { dragSlider, render } from '../testing'
import { DsSlider } from './ds-slider'

const changes = vi.fn()
const ends = vi.fn()

function Limit({ initial }: { initial: number }) {
  const [value, setValue] = useState(initial)
  const change = (next: number) => {
    changes(next)
    setValue(next)
  }
  const undo = () => setValue(value)
  return (
    <DsSlider label="Límite" value={value} min={0} max={100.5} onChange={change} onChangeEnd={ends} onCancel={undo} />
  )
}

test('rounds values to two decimals, and calls onChangeEnd once when the thumb is released', async () => {
  render(<Limit initial={12.3456} />)
  const slider = page.getByRole('slider')
  await expect.element(slider).toHaveValue('12.35')

  await userEvent.dragAndDrop(slider, slider, { sourcePosition: { x: 50, y: 22 }, targetPosition: { x: 201, y: 22 } })
  expect(changes.mock.calls.flat().every(value => Number(value.toFixed(2)) === value)).toBe(true)
  expect(ends.mock.calls).toEqual([changes.mock.lastCall])

  await userEvent.keyboard('{End}')
  expect(ends).toHaveBeenLastCalledWith(100.5)
})

test.each([
  ['a tap moves the thumb', [0, 0], 'touchEnd', 79],
  ['a horizontal drag moves the thumb', [-100, 20], 'touchEnd', 49],
  ['scrolling the page does not move the thumb', [20, -100], 'touchEnd', 12],
  ['a tap that the system cancels does not move the thumb', [0, 0], 'touchCancel', 12],
  ['a drag that the system cancels moves the thumb back', [-100, 20], 'touchCancel', 12],
] as const)('%s', async (_, way, end, value) => {
  ends.mockClear()
  render(
    <div style={{ blockSize: 2000 }}>
      <Limit initial={12} />
    </div>,
  )
  const slider = page.getByRole('slider')
  await dragSlider(slider, way, end)

  await expect.poll(() => Math.round(Number((slider.element() as HTMLInputElement).value))).toBe(value) // a range input
  expect(ends).toHaveBeenCalledTimes(value === 12 ? 0 : 1)
})
