import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { cell, openPage } from '../../testing/open-page'

const iconUrl = (row: number) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" id="p${row}" width="8" height="8"/>`)}`

test('a long list renders all rows, but loads the icons of a row only near the viewport', async () => {
  const rows = Array.from(Array(500).keys(), row =>
    cell(`Row ${row}`, undefined, { attributes: { title_text: `Row ${row}`, left_icon: iconUrl(row) } }),
  )
  await openPage(rows)
  const hasLoaded = (row: number) =>
    document.querySelector(`[data-url="${iconUrl(row)}"]`)?.matches('[data-state="open"]')
  await expect.poll(() => hasLoaded(0)).toBe(true)
  expect(hasLoaded(499)).toBe(false)

  page.getByText('Row 499', { exact: true }).element().scrollIntoView()
  await expect.poll(() => hasLoaded(499)).toBe(true)
  expect(hasLoaded(250)).toBe(false)
})
