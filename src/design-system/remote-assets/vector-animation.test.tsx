import { strToU8, zipSync } from 'fflate'
import { expect, test } from 'vitest'
import { openAnimation } from './vector-animation'

const at = (...k: number[]) => ({ k, a: 0 })
const ks = { o: at(100), r: at(0), p: at(9, 9), a: at(0, 0), s: at(100, 100) }
const coin = { ty: 2, refId: 'coin', ip: 0, op: 30, st: 0, ks }
const drawn = (parts: object) =>
  strToU8(JSON.stringify({ v: '5.7.0', fr: 30, ip: 0, op: 30, w: 80, h: 80, layers: [coin], ...parts }))
const picture = (p: string, u = '') => [{ id: 'coin', w: 8, h: 8, u, p, e: 0 }]
const file = (...parts: BlobPart[]) => ({ src: '', bytes: new Blob(parts), removeFromCache: () => {} })

async function played(bytes: Uint8Array<ArrayBuffer>) {
  const stage = document.body.appendChild(document.createElement('div'))
  const stop = (await openAnimation(file(bytes)))(stage)
  return { stage, stop }
}

test.each([
  ['a document', drawn({ assets: picture('data:image/png;base64,AA') }), /^data:image/],
  [
    'an archive with its pictures',
    zipSync({
      'manifest.json': strToU8('{"animations":[{"id":"refresh"}]}'),
      'animations/refresh.json': drawn({ assets: picture('coin.png', 'images/') }),
      'images/coin.png': new Uint8Array(8),
    }),
    /^blob:/,
  ],
])('An animation plays from %s', async (_, bytes, picture) => {
  const { stage, stop } = await played(bytes)
  expect(stage.querySelector('image')?.href.baseVal).toMatch(picture)
  stop()
  expect(stage.innerHTML).toBe('')
})

test('An animation brings its drawing alone: no styles, no names of the page’s, and nothing from elsewhere', async () => {
  const elsewhere = 'https://x.mx/it'
  const font = { fName: 'a', fFamily: 'a', fStyle: 'Bold', fClass: 'theirs' }
  const written = { s: 9, f: 'a', t: 'Hola', j: 0, tr: 0, lh: 9, ls: 0, fc: [1, 0, 0] }
  const text = { d: { k: [{ s: written, t: 0 }] }, p: {}, m: { g: 1, a: at(0, 0) }, a: [] }
  const { stage, stop } = await played(
    drawn({
      assets: [...picture(elsewhere), { id: 'data', t: 3, p: elsewhere }],
      fonts: { list: [1, 2, 3].map(origin => ({ ...font, origin, fPath: elsewhere })) },
      segments: [{ time: 0 }],
      layers: [
        { ...coin, cl: 'theirs', ln: 'theirs' },
        { ...coin, ty: 1, sc: `url(${elsewhere}#a)` },
        { ...coin, ty: 5, t: text },
      ],
    }),
  )
  expect(stage.textContent).toContain('Hola')
  expect(document.body.outerHTML).not.toMatch(/x\.mx|theirs/)
  expect(performance.getEntriesByType('resource').filter(({ name }) => /x\.mx|undefined/.test(name))).toEqual([])
  stop()
})

test('A layer that can’t be read leaves the others, wherever it is', async () => {
  const camera = { ...coin, ty: 13 }
  const { stage, stop } = await played(
    drawn({
      assets: [...picture('data:image/png;base64,AA'), { id: 'both', layers: [null, coin] }],
      layers: [camera, { ...coin, ty: 4 }, { ...coin, ty: 0, refId: 'none' }, { ...coin, ty: 0, refId: 'both' }, coin],
    }),
  )
  expect(stage.querySelectorAll('g image')).toHaveLength(2)
  stop()
})

test('What holds no animation is refused, so that it is fetched again', async () => {
  await expect(openAnimation(file('{}'))).rejects.toThrow('Not an animation')
  await expect(openAnimation(file(zipSync({ 'a.txt': strToU8('a') })))).rejects.toThrow('without an animation')
})

test.each([
  ['in themselves', [['a', 'a']]],
  ['in others many times over', Array.from('abcdefgh', (id, place, all = 'abcdefgh_') => [id, all[place + 1]])],
])('Layers that stand %s don’t keep the page busy for ever', async (_, pairs) => {
  const layers = (refId = '') => Array.from(Array(9), () => ({ ...coin, ty: 0, refId }))
  const assets = pairs.map(([id, refId]) => ({ id, layers: layers(refId) }))
  await expect(played(drawn({ assets, layers: layers('a') }))).rejects.toThrow('Not an animation')
})

test('A shape that is repeated for ever leaves the other layers', async () => {
  const shapes = [
    { ty: 'gr', it: [{ ty: 'rc' }] },
    { ty: 'rp', c: at(1e9) },
  ]
  const { stage, stop } = await played(
    drawn({ assets: picture('data:image/png;base64,AA'), layers: [{ ...coin, ty: 4, shapes }, coin] }),
  )
  expect(stage.querySelectorAll('g image')).toHaveLength(1)
  stop()
})
