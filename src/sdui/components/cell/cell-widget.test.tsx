import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { cell, openPage } from '../../testing/open-page'

test('on a small phone with a large text size, a title beside an icon only breaks if it is longer than the row', async () => {
  await page.viewport(320, 640)
  document.documentElement.style.fontSize = '160%'
  onTestFinished(async () => {
    document.documentElement.style.fontSize = ''
    await page.viewport(360, 740)
  })
  const [amount, code] = ['$27,340.50', 'A1B2C3D4E5F6G7H8J9K0L1M2N3P4']
  const title = (middle_title: string) => {
    const middle_text_attrs = { middle_title, middle_title_style: 'h2Bold', middle_icon: 'https://files.test/icon.png' }
    return cell(middle_title, undefined, { attributes: { middle_text_attrs } })
  }
  await openPage([amount, code].map(title))
  const lineCount = (text: string) => {
    const element = page.getByText(text).element()
    return Math.round(element.getBoundingClientRect().height / Number.parseFloat(getComputedStyle(element).lineHeight))
  }
  await expect.element(page.getByText(amount)).toBeVisible()
  expect([amount, code].map(lineCount)).toEqual([1, 4])
  for (const text of [amount, code])
    expect(page.getByText(text).element().getBoundingClientRect().right).toBeLessThanOrEqual(innerWidth)
})
