import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { cell, openPage } from './testing/open-page'

const picture = (row: number) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" id="p${row}" width="8" height="8"/>`)}`

test('A long list is drawn whole, and fetches the pictures of a row when it comes near the screen', async () => {
  const rows = Array.from(Array(500).keys(), row =>
    cell(`Row ${row}`, undefined, { attributes: { title_text: `Row ${row}`, left_icon: picture(row) } }),
  )
  await openPage(rows)
  const isShown = (row: number) =>
    document.querySelector(`[data-url="${picture(row)}"]`)?.matches('[data-state="open"]')
  await expect.poll(() => isShown(0)).toBe(true)
  expect(isShown(499)).toBe(false)

  page.getByText('Row 499', { exact: true }).element().scrollIntoView()
  await expect.poll(() => isShown(499)).toBe(true)
  expect(isShown(250)).toBe(false)
})
