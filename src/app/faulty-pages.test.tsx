import { useEffect, useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../dev-host/testing/open-module'
import { routeModules } from './routes'

const faultyScreens = {
  render: () => {
    throw new Error('render')
  },
  effect: () => {
    useEffect(() => {
      throw new Error('effect')
    })
    return null
  },
  update: () => {
    const [isUpdated, setUpdated] = useState(false)
    useEffect(() => setUpdated(true), [])
    if (isUpdated) throw new Error('update')
    return null
  },
  cleanup: () => {
    useEffect(
      () => () => {
        throw new Error('cleanup')
      },
      [],
    )
    return <p>No error yet</p>
  },
}
const routes = Object.fromEntries(
  Object.entries(faultyScreens).map(([name, Screen]) => [
    `faulty/${name}`,
    { screen: async () => ({ default: Screen }) },
  ]),
)

test.each(Object.keys(faultyScreens))('an error during the %s of a page doesn’t affect other pages', async name => {
  Object.assign(routeModules, { faulty: { routes } })
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await host.navigateTo(`faulty/${name}`)
  await expect.element(name === 'cleanup' ? page.getByText('No error yet') : page.getByRole('alert')).toBeVisible()
  host.back()
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  expect(host.logs.filter(({ logLevel }) => logLevel === 'e').map(({ exception }) => exception)).toEqual([
    `Error: ${name}`,
  ])
})
