import {
  at,
  blush,
  box,
  clay,
  cream,
  disc,
  ember,
  haze,
  honey,
  ink,
  leaf,
  lilac,
  line,
  mint,
  mist,
  picture,
  shape,
  sun,
  violet,
  white,
} from './drawing'
import { cap, car, gift, heart, house } from './motifs'

/** An image for a pocket. Some screens crop it to a square or a circle, so its main motif must be in the center. */
const pocketScene = (sky: string, ground: string, ...shapes: string[]) =>
  picture(
    320,
    220,
    box(0, 0, 320, 220, 0, sky),
    `<path d="M0 168 C90 150 220 150 320 168 V220 H0 Z" fill="${ground}"/>`,
    ...shapes,
  )

const suitcase =
  line('M-20 -40 V-60 H20 V-40', lilac, 9) +
  box(-54, -42, 108, 90, 16, violet) +
  box(-34, -42, 9, 90, 0, lilac) +
  box(25, -42, 9, 90, 0, lilac) +
  disc(-34, 52, 7, ink) +
  disc(34, 52, 7, ink)

const plane = shape('M-54 4 L56 -40 L18 46 L-4 18 Z', white) + line('M-4 18 L56 -40', mist, 5)

const cake =
  box(-66, 44, 132, 10, 5, white) +
  box(-50, -4, 100, 48, 8, violet) +
  shape(
    'M-50 -6 H50 V10 C50 22 34 22 34 10 C34 20 16 20 16 10 C16 26 -4 26 -4 10 C-4 20 -22 20 -22 10 C-22 24 -50 24 -50 10 Z',
    white,
    2,
  ) +
  line('M-24 -14 V-34 M0 -14 V-34 M24 -14 V-34', lilac, 8) +
  [-24, 0, 24].map(x => disc(x, -48, 6, sun)).join('')

const dog =
  box(-40, 28, 80, 110, 32, honey) +
  box(-36, -40, 72, 82, 34, honey) +
  shape(
    'M-34 -32 C-58 -30 -60 2 -52 16 C-40 18 -34 2 -30 -14 Z M34 -32 C58 -30 60 2 52 16 C40 18 34 2 30 -14 Z',
    clay,
  ) +
  box(-20, 2, 40, 34, 17, white) +
  disc(-16, -10, 5, ink) +
  disc(16, -10, 5, ink) +
  box(-8, 4, 16, 11, 5.5, ink) +
  line('M0 16 V22', ink, 4) +
  box(-33, 44, 66, 12, 6, violet) +
  disc(0, 58, 8, sun)

const umbrella =
  line('M0 -56 V40 A12 12 0 0 0 24 40', ink, 8) +
  shape('M-62 0 A62 56 0 0 1 62 0 Z', violet) +
  shape('M-22 0 C-22 -30 -12 -48 0 -52 C12 -48 22 -30 22 0 Z', lilac, 2)

const bike =
  [-44, 44].map(x => `<circle cx="${x}" cy="20" r="30" fill="none" stroke="${ink}" stroke-width="8"/>`).join('') +
  line('M-44 20 L-18 -22 H28 L0 20 Z M0 20 L-22 -32 M44 20 L24 -38 H40', violet, 8) +
  line('M-34 -34 H-10', ink, 9)

const headphones =
  line('M-44 12 V-4 A44 44 0 0 1 44 -4 V12', violet, 12) + box(-58, 0, 28, 48, 13, ink) + box(30, 0, 28, 48, 13, ink)

const camera =
  shape('M-22 -40 H22 L30 -26 H-30 Z', violet) +
  box(-64, -30, 128, 82, 16, violet) +
  disc(0, 10, 32, white) +
  disc(0, 10, 23, ink) +
  disc(-7, 3, 7, lilac) +
  box(38, -18, 14, 10, 5, sun)

const books =
  box(-50, 26, 100, 20, 6, ember) +
  box(-42, 6, 92, 20, 6, leaf) +
  box(-30, 10, 40, 5, 2.5, white) +
  box(-36, 31, 40, 5, 2.5, white)

const tree = box(-4, 10, 8, 40, 4, clay) + disc(0, -6, 26, leaf)

export const pockets = {
  'pocket-travel': pocketScene(mist, lilac, disc(250, 56, 22, sun), at(76, 62, plane, 0.5), at(160, 122, suitcase)),
  'pocket-home': pocketScene(mint, leaf, at(236, 122, tree), at(86, 128, tree, 0.8), at(160, 114, house())),
  'pocket-car': pocketScene(cream, honey, disc(76, 62, 20, sun), at(166, 126, car(), 1.1)),
  'pocket-studies': pocketScene(haze, mist, at(160, 124, books), at(160, 98, cap())),
  'pocket-party': pocketScene(blush, '#FFC2B3', at(160, 118, cake)),
  'pocket-gift': pocketScene(
    haze,
    mist,
    at(160, 120, gift()),
    disc(78, 70, 7, sun),
    disc(244, 58, 9, lilac),
    disc(262, 116, 6, leaf),
  ),
  'pocket-health': pocketScene(
    mint,
    '#A9F0CE',
    at(160, 112, heart(), 1.05),
    line('M122 108 H144 L154 90 L168 126 L176 108 H198', white, 7),
  ),
  'pocket-pet': pocketScene(mist, lilac, at(160, 104, dog)),
  'pocket-bike': pocketScene(mint, leaf, disc(246, 54, 20, sun), at(160, 124, bike)),
  'pocket-music': pocketScene(cream, honey, at(160, 118, headphones, 1.1)),
  'pocket-emergency': pocketScene(
    mist,
    lilac,
    line('M70 52 L64 66 M212 26 L206 40 M236 48 L230 62 M256 104 L252 110', violet, 6),
    at(160, 114, umbrella),
  ),
  'pocket-camera': pocketScene(blush, '#FFC2B3', at(160, 112, camera)),
}
