import { useEffect, useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../dev-host/testing/open-module'
import { modules } from './routes'

const faults = {
  drawn: () => {
    throw new Error('drawn')
  },
  seen: () => {
    useEffect(() => {
      throw new Error('seen')
    })
    return null
  },
  changed: () => {
    const [isChanged, change] = useState(false)
    useEffect(() => change(true), [])
    if (isChanged) throw new Error('changed')
    return null
  },
  left: () => {
    useEffect(
      () => () => {
        throw new Error('left')
      },
      [],
    )
    return <p>Still well</p>
  },
}
const routes = Object.fromEntries(
  Object.entries(faults).map(([name, Screen]) => [`faulty/${name}`, { screen: async () => ({ default: Screen }) }]),
)

test.each(Object.keys(faults))('A page that fails when it is %s leaves the others alone', async name => {
  Object.assign(modules, { faulty: { routes } })
  const host = await openModule({ route: 'pockets/your_pockets' })
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  await host.navigateTo(`faulty/${name}`)
  await expect.element(name === 'left' ? page.getByText('Still well') : page.getByRole('alert')).toBeVisible()
  host.back()
  await expect.element(page.getByText('Tus bolsillos')).toBeVisible()
  expect(host.logs.filter(({ logLevel }) => logLevel === 'e').map(({ exception }) => exception)).toEqual([
    `Error: ${name}`,
  ])
})
