import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { show } from '../testing'
import { DsSlider } from './ds-slider'

const changes = vi.fn()
const ends = vi.fn()

function Limit({ initial }: { initial: number }) {
  const [value, setValue] = useState(initial)
  const change = (next: number) => {
    changes(next)
    setValue(next)
  }
  return <DsSlider label="Límite" value={value} min={0} max={100.5} onChange={change} onChangeEnd={ends} />
}

test('a slider shows and reports two decimals, and tells once where it was let go', async () => {
  show(<Limit initial={12.3456} />)
  const slider = page.getByRole('slider')
  await expect.element(slider).toHaveValue('12.35')

  await userEvent.dragAndDrop(slider, slider, { sourcePosition: { x: 50, y: 22 }, targetPosition: { x: 201, y: 22 } })
  expect(changes.mock.calls.flat().every(value => Number(value.toFixed(2)) === value)).toBe(true)
  expect(ends.mock.calls).toEqual([changes.mock.lastCall])

  await userEvent.keyboard('{End}')
  expect(ends).toHaveBeenLastCalledWith(100.5)
})
