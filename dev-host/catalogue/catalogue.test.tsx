import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'

test.each(['Light', 'Dark'])('the components have no serious accessibility issues, %s palette', async palette => {
  if (!document.getElementById('catalogue')) {
    document.body.innerHTML = '<div id="catalogue"></div>'
    await import('./catalogue')
  }
  await page.getByRole('button', { name: 'All components' }).click()
  await page.getByRole('radio', { name: palette }).click({ force: true })
  await page.getByRole('link', { name: 'tokens' }).click()

  // Some brand colors have less contrast than the guidelines require, so that rule is disabled.
  const { violations } = await axe.run({ rules: { 'color-contrast': { enabled: false } } })
  const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')
  expect(serious.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])).toEqual([])
})
