import { haze, honey, lilac, sun, violet, white } from './drawing'

// This file creates a Lottie animation: a coin spins above a moving card. Users see it while the pay home refreshes.

const seconds = 1.6
const frames = seconds * 60

const constant = (value: number | number[]) => ({ a: 0, k: value })

/** Animates a property from value to value, with equal time between them. */
const keyframes = (...values: number[][]) => ({
  a: 1,
  k: values.map((value, index) => ({
    t: (frames * index) / (values.length - 1),
    s: value,
    i: { x: [0.6], y: [1] },
    o: { x: [0.4], y: [0] },
  })),
})

const fill = (color: string) => ({
  ty: 'fl',
  c: constant([1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16) / 255)),
  o: constant(100),
})

const identityTransform = {
  ty: 'tr',
  p: constant([0, 0]),
  a: constant([0, 0]),
  s: constant([100, 100]),
  r: constant(0),
  o: constant(100),
}

const disc = (size: number, color: string) => ({
  ty: 'gr',
  it: [{ ty: 'el', p: constant([0, 0]), s: constant([size, size]) }, fill(color), identityTransform],
})

const box = (x: number, y: number, width: number, height: number, radius: number, color: string) => ({
  ty: 'gr',
  it: [
    { ty: 'rc', p: constant([x, y]), s: constant([width, height]), r: constant(radius) },
    fill(color),
    identityTransform,
  ],
})

/** An animated layer. The positions of its shapes are relative to its center. Earlier shapes cover later ones. */
const layer = (motion: object, ...shapes: object[]) => ({
  ty: 4,
  ip: 0,
  op: frames,
  st: 0,
  ks: {
    o: constant(100),
    r: constant(0),
    p: constant([40, 40]),
    a: constant([0, 0]),
    s: constant([100, 100]),
    ...motion,
  },
  shapes,
})

const animation = JSON.stringify({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: 80,
  h: 80,
  layers: [
    layer(
      { p: keyframes([40, 24], [40, 20], [40, 24]), s: keyframes([100, 100], [-100, 100], [100, 100]) },
      box(0, 0, 3, 9, 1.5, white),
      disc(16, honey),
      disc(22, sun),
    ),
    layer(
      { p: keyframes([40, 50], [40, 52], [40, 50]), r: keyframes([-4], [4], [-4]) },
      box(-8, 7, 14, 3, 1.5, white),
      box(0, -5, 42, 5, 0, lilac),
      box(0, 0, 42, 27, 4, violet),
    ),
    layer({}, disc(76, haze)),
  ],
})

export const homeRefresh = `data:application/json,${encodeURIComponent(animation)}`
