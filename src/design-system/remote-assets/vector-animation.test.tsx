/*
 * Feeds small Lottie files to readAnimation and checks what the player leaves in the page. The
 * builders below assemble a file, playFile reads it and plays it on a new stage in the body, and
 * the tests inspect the result or the error. Reading already tries the animation in a detached
 * element, so a file beyond repair is rejected before it is drawn on the stage.
 */
import { strToU8, zipSync } from 'fflate'
import { expect, test } from 'vitest'
import { readAnimation } from './vector-animation'

const at = (...k: number[]) => ({ k, a: 0 })
const ks = { o: at(100), r: at(0), p: at(9, 9), a: at(0, 0), s: at(100, 100) }
const coin = { ty: 2, refId: 'coin', ip: 0, op: 30, st: 0, ks }
/**
 * The given parts are spread last, so they replace the defaults: a test that passes its own layers
 * must list the coin again to see it.
 */
const animationFile = (parts: object) =>
  strToU8(JSON.stringify({ v: '5.7.0', fr: 30, ip: 0, op: 30, w: 80, h: 80, layers: [coin], ...parts }))
const image = (p: string, u = '') => [{ id: 'coin', w: 8, h: 8, u, p, e: 0 }]
const file = (...parts: BlobPart[]) => ({ src: '', bytes: new Blob(parts), removeFromCache: () => {} })

async function playFile(bytes: Uint8Array<ArrayBuffer>) {
  const stage = document.body.appendChild(document.createElement('div'))
  const stop = (await readAnimation(file(bytes)))(stage)
  return { stage, stop }
}

// In the archive, manifest.json is passed over and animations/refresh.json is read. The asset name
// coin.png matches images/coin.png, because that path ends with /coin.png, and becomes a blob URL.
test.each([
  ['a JSON file', animationFile({ assets: image('data:image/png;base64,AA') }), /^data:image/],
  [
    'a ZIP archive with images',
    zipSync({
      'manifest.json': strToU8('{"animations":[{"id":"refresh"}]}'),
      'animations/refresh.json': animationFile({ assets: image('coin.png', 'images/') }),
      'images/coin.png': new Uint8Array(8),
    }),
    /^blob:/,
  ],
])('plays an animation from %s', async (_, bytes, image) => {
  const { stage, stop } = await playFile(bytes)
  expect(stage.querySelector('image')?.href.baseVal).toMatch(image)
  stop()
  expect(stage.innerHTML).toBe('')
})

test('does not load external files or apply class names of an animation file', async () => {
  const externalUrl = 'https://x.mx/it'
  const font = { fName: 'a', fFamily: 'a', fStyle: 'Bold', fClass: 'theirs' }
  const written = { s: 9, f: 'a', t: 'Hola', j: 0, tr: 0, lh: 9, ls: 0, fc: [1, 0, 0] }
  const text = { d: { k: [{ s: written, t: 0 }] }, p: {}, m: { g: 1, a: at(0, 0) }, a: [] }
  const { stage, stop } = await playFile(
    animationFile({
      assets: [...image(externalUrl), { id: 'data', t: 3, p: externalUrl }],
      fonts: { list: [1, 2, 3].map(origin => ({ ...font, origin, fPath: externalUrl })) },
      segments: [{ time: 0 }],
      layers: [
        { ...coin, cl: 'theirs', ln: 'theirs' },
        { ...coin, ty: 1, sc: `url(${externalUrl}#a)` },
        { ...coin, ty: 5, t: text },
      ],
    }),
  )
  // Proves that the text layer was really played, so the checks below cannot pass just because the
  // layers were dropped.
  expect(stage.textContent).toContain('Hola')
  expect(document.body.outerHTML).not.toMatch(/x\.mx|theirs/)
  expect(performance.getEntriesByType('resource').filter(({ name }) => /x\.mx|undefined/.test(name))).toEqual([])
  stop()
})

test('skips invalid layers and shows the others', async () => {
  const camera = { ...coin, ty: 13 }
  const { stage, stop } = await playFile(
    animationFile({
      assets: [...image('data:image/png;base64,AA'), { id: 'both', layers: [null, coin] }],
      layers: [camera, { ...coin, ty: 4 }, { ...coin, ty: 0, refId: 'none' }, { ...coin, ty: 0, refId: 'both' }, coin],
    }),
  )
  // One image comes from the last layer and one from the asset 'both', where the null entry must
  // not take the coin beside it along.
  expect(stage.querySelectorAll('g image')).toHaveLength(2)
  stop()
})

test('rejects files without an animation', async () => {
  await expect(readAnimation(file('{}'))).rejects.toThrow('Not an animation')
  await expect(readAnimation(file(zipSync({ 'a.txt': strToU8('a') })))).rejects.toThrow('without an animation')
})

// Array.from passes only two arguments, so `all` keeps its default and the pairs run from a-b to
// h-_. Nine layers per level multiply: 9 at the top, 81 in a, and 59,049 in d, already above the
// 20,000 elements that isPlayable accepts.
test.each([
  ['themselves', [['a', 'a']]],
  ['each other too often', Array.from('abcdefgh', (id, index, all = 'abcdefgh_') => [id, all[index + 1]])],
])('rejects layers that contain %s', async (_, pairs) => {
  const layers = (refId = '') => Array.from(Array(9), () => ({ ...coin, ty: 0, refId }))
  const assets = pairs.map(([id, refId]) => ({ id, layers: layers(refId) }))
  await expect(playFile(animationFile({ assets, layers: layers('a') }))).rejects.toThrow('Not an animation')
})

test('skips a shape with too many repetitions and shows the other layers', async () => {
  // The repeater asks for a billion copies of the group. isPlayable counts elements before it
  // loads the player, so such a layer can be refused without drawing it.
  const shapes = [
    { ty: 'gr', it: [{ ty: 'rc' }] },
    { ty: 'rp', c: at(1e9) },
  ]
  const { stage, stop } = await playFile(
    animationFile({ assets: image('data:image/png;base64,AA'), layers: [{ ...coin, ty: 4, shapes }, coin] }),
  )
  expect(stage.querySelectorAll('g image')).toHaveLength(1)
  stop()
})
