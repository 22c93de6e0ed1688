import { Activity } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ScaledPageCarousel } from './scaled-page-carousel'

test('enlarges the current page, and keeps the scroll position when its screen was hidden', async () => {
  const onPage = vi.fn()
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  const show = (mode: 'visible' | 'hidden') =>
    root.render(
      <Activity mode={mode}>
        <ScaledPageCarousel label="Tarjetas" pageWidth={0.5} initialPage={1} onPageChange={onPage}>
          {['Uno', 'Dos', 'Tres', 'Cuatro'].map(name => (
            <p key={name}>{name}</p>
          ))}
        </ScaledPageCarousel>
      </Activity>,
    )
  const strip = page.getByRole('region', { name: 'Tarjetas' })
  const large = () => element.querySelector('[data-current]')?.textContent

  show('visible')
  await expect.element(strip).toBeVisible()
  expect([large(), strip.element().scrollLeft]).toEqual(['Dos', innerWidth / 2])

  strip.element().scrollTo({ left: innerWidth })
  await expect.poll(large).toBe('Tres')
  expect(onPage.mock.calls).toEqual([[2]])

  show('hidden')
  await expect.element(strip).not.toBeInTheDocument()
  show('visible')
  await expect.element(strip).toBeVisible()
  expect(strip.element().scrollLeft).toBe(innerWidth)
  root.unmount()
})
