import { strToU8, zipSync } from 'fflate'
import { expect, test } from 'vitest'
import { openAnimation } from './vector-animation'

const at = (...k: number[]) => ({ k, a: 0 })
const coin = { ty: 2, refId: 'coin', ip: 0, op: 30, st: 0 }
const drawing = strToU8(
  JSON.stringify({
    ...{ v: '5.7.0', fr: 30, ip: 0, op: 30, w: 80, h: 80 },
    assets: [{ id: 'coin', w: 8, h: 8, u: 'images/', p: 'coin.png', e: 0 }],
    layers: [{ ...coin, ks: { o: at(100), r: at(0), p: at(9, 9), a: at(0, 0), s: at(100, 100) } }],
  }),
)
const archive = zipSync({
  'manifest.json': strToU8('{"animations":[{"id":"refresh"}]}'),
  'animations/refresh.json': drawing,
  'images/coin.png': new Uint8Array(8),
})
const file = (...parts: BlobPart[]) => ({ src: '', bytes: new Blob(parts), drop: () => {} })

test.each([
  ['a document', drawing, /^images\/coin.png$/],
  ['an archive with its pictures', archive, /^blob:/],
])('An animation plays from %s', async (_, bytes, picture) => {
  const stage = document.body.appendChild(document.createElement('div'))
  const play = await openAnimation(file(bytes))
  const stop = play(stage)
  await expect.poll(() => stage.querySelector('image')?.href.baseVal).toMatch(picture)
  stop()
  expect(stage.innerHTML).toBe('')
})

test('What holds no animation is refused, so that it is fetched again', async () => {
  await expect(openAnimation(file('{}'))).rejects.toThrow('Not an animation')
  await expect(openAnimation(file(zipSync({ 'a.txt': strToU8('a') })))).rejects.toThrow('without an animation')
})
