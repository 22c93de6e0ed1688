import { expect, test } from 'vitest'
import { RouteTree } from './route-tree'

const tree = new RouteTree<string>()
for (const name of [
  '/',
  'account-basics/init',
  'account-basics/:path',
  'card_statement/bank_statement/home/:contract_code',
  'pockets/settings',
])
  tree.define(name, name)
tree.define('pockets/settings', 'a second one')

test.each([
  ['/', '/', {}],
  ['pockets/settings', 'pockets/settings', {}],
  ['/pockets/settings', 'pockets/settings', {}],
  ['pockets/settings?a=1&b=x%20y+z&a=2', 'pockets/settings', { a: ['1', '2'], b: ['x y z'] }],
  ['pockets/settings?discount=100%', 'pockets/settings', { discount: ['100%'] }],
  ['pockets/settings?constructor=1', 'pockets/settings', { constructor: ['1'] }],
  ['account-basics/init', 'account-basics/init', {}],
  [
    'account-basics/version=2&country=CO&flow=a%5Cb',
    'account-basics/:path',
    { path: ['version=2&country=CO&flow=a%5Cb'] },
  ],
  [
    'card_statement/bank_statement/home/123',
    'card_statement/bank_statement/home/:contract_code',
    { contract_code: ['123'] },
  ],
])('the name "%s" matches the route %s', (name, route, parameters) => {
  expect(tree.match(name)).toEqual({ route, routeName: route, parameters })
})

test.each(['card_statement/bank_statement/home', 'pockets', 'pockets/settings/more', 'unknown', ''])(
  'the name "%s" matches no route',
  name => {
    expect(tree.match(name)).toBeUndefined()
  },
)
