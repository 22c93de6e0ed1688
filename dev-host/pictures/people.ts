import { at, box, clip, cream, disc, grape, ink, leaf, line, mist, picture, shape, violet } from './drawing'

/** The head and shoulders of a person. Their center is at 0,0. */
const person = (skin: string, hair: string, shirt: string) =>
  shape('M-48 64 C-48 30 -28 22 0 22 C28 22 48 30 48 64 Z', shirt) +
  box(-11, 4, 22, 30, 11, skin) +
  disc(0, -16, 30, hair) +
  box(-23, -28, 46, 46, 22, skin) +
  shape('M-24 -20 C-20 -34 -4 -34 6 -30 C16 -26 22 -24 24 -18 C26 -44 -26 -46 -24 -20 Z', hair, 4)

export const ana = person('#F2C29B', ink, violet)
export const leo = person('#A96B4B', grape, leaf)

const portrait = (background: string, ...shapes: string[]) =>
  picture(240, 240, clip(240, 240, 120, disc(120, 120, 120, background), ...shapes))

const headset =
  line('M70 110 A50 50 0 0 1 170 110', violet, 10) +
  box(58, 96, 22, 36, 10, violet) +
  box(160, 96, 22, 36, 10, violet) +
  line('M170 130 C170 152 150 156 136 156', violet, 6)

export const people = {
  'person-ana': portrait(mist, at(120, 140, ana, 1.8)),
  'person-leo': portrait(cream, at(120, 140, leo, 1.8)),
  'person-support': portrait(mist, at(120, 136, ana, 1.7), headset),
}
