import {
  ash,
  at,
  box,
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
  shape,
  sun,
  violet,
  white,
} from './drawing'

// All motifs are about 120 units wide, with their center at 0,0. `at` moves them to their position in an image.

/** The logo of the module: a folded ribbon. */
export const ribbon = (color = white) =>
  shape('M-44 -42 H44 L8 -8 H-44 Z', color, 12) + shape('M44 42 H-44 L-8 8 H44 Z', color, 12)

export const card = (color = violet, stripe = lilac) =>
  box(-66, -42, 132, 84, 12, color) + box(-66, -24, 132, 16, 0, stripe) + box(-52, 14, 44, 10, 5, white)

export const coin = () => disc(0, 0, 36, sun) + disc(0, 0, 27, honey) + at(0, 0, ribbon(), 0.3)

export const coins = () =>
  [34, 14, -6].map(y => box(-40, y, 80, 16, 8, sun) + box(-28, y + 6, 56, 4, 2, honey)).join('')

export const banknote = () =>
  box(-62, -34, 124, 68, 10, leaf) + disc(0, 0, 17, white) + disc(-44, 0, 6, mint) + disc(44, 0, 6, mint)

export const paper = (...content: string[]) =>
  shape('M-42 -58 H20 L42 -36 V58 H-42 Z', white, 10) + shape('M20 -58 V-36 H42 Z', mist, 10) + content.join('')

export const receipt = (...content: string[]) =>
  shape('M-40 -58 H40 V54 L27 44 L13 54 L0 44 L-13 54 L-27 44 L-40 54 Z', white, 8) + content.join('')

export const rows = () => line('M-24 -22 H8 M-24 0 H24 M-24 22 H14', mist, 9)

export const phone = (...content: string[]) =>
  box(-38, -68, 76, 136, 16, violet) +
  box(-30, -60, 60, 120, 9, white) +
  box(-10, -60, 20, 7, 3.5, violet) +
  content.join('')

export const calendar = () =>
  box(-50, -42, 100, 96, 12, white) +
  shape('M-46 -38 H46 V-18 H-46 Z', violet) +
  line('M-24 -54 V-36 M24 -54 V-36', lilac, 9) +
  [-26, 0, 26].map(x => disc(x, 6, 7, mist) + disc(x, 30, 7, x === 26 ? sun : mist)).join('')

export const magnifier = () => line('M20 20 L46 46', violet, 16) + disc(-8, -8, 40, violet) + disc(-8, -8, 28, white)

export const lock = () =>
  line('M-20 -8 V-24 A20 20 0 0 1 20 -24 V-8', violet, 11) + box(-36, -10, 72, 58, 12, violet) + disc(0, 18, 8, white)

export const pin = () =>
  shape('M0 54 C-28 22 -40 4 -40 -16 A40 40 0 0 1 40 -16 C40 4 28 22 0 54 Z', violet, 4) + disc(0, -16, 15, white)

export const bolt = (color = sun) => shape('M10 -54 L-32 8 H-4 L-10 54 L32 -10 H4 Z', color)

export const drop = (color = violet) =>
  shape('M0 -54 C22 -26 40 -6 40 16 A40 40 0 0 1 -40 16 C-40 -6 -22 -26 0 -54 Z', color, 4)

export const flame = (color = ember, heart = sun) =>
  shape(
    'M4 -56 C8 -30 42 -18 42 14 A42 42 0 0 1 -42 14 C-42 -6 -30 -16 -26 -32 C-16 -26 -12 -18 -10 -8 C-2 -20 4 -36 4 -56 Z',
    color,
    4,
  ) + shape('M0 2 C12 16 20 22 20 34 A20 20 0 0 1 -20 34 C-20 22 -10 16 0 2 Z', heart, 2)

export const waves = (color = violet) =>
  line('M-50 -14 A70 70 0 0 1 50 -14 M-28 10 A40 40 0 0 1 28 10', color, 14) + disc(0, 34, 11, color)

export const screen = () =>
  box(-58, -44, 116, 80, 14, violet) + box(-24, 42, 48, 10, 5, violet) + shape('M-10 -20 L16 -4 L-10 12 Z', white)

export const gamepad = (color = violet, sign = white) =>
  shape(
    'M-32 -30 H32 C54 -30 62 4 60 24 C58 40 42 40 32 28 L22 16 H-22 L-32 28 C-42 40 -58 40 -60 24 C-62 4 -54 -30 -32 -30 Z',
    color,
  ) +
  line('M-30 -16 V4 M-40 -6 H-20', sign, 8) +
  disc(24, -13, 6, sign) +
  disc(36, 0, 6, sign)

export const heart = () =>
  shape('M0 48 C-70 4 -54 -44 -26 -44 C-10 -44 0 -34 0 -22 C0 -34 10 -44 26 -44 C54 -44 70 4 0 48 Z', ember, 4)

export const house = () => shape('M0 -50 L56 -4 H42 V48 H-42 V-4 H-56 Z', violet) + box(-13, 12, 26, 40, 6, white)

export const gift = (color = violet, ribbonColor = sun) =>
  line('M0 -34 C-34 -34 -34 -66 -14 -58 C-4 -54 0 -44 0 -34 C0 -44 4 -54 14 -58 C34 -66 34 -34 0 -34', ribbonColor, 9) +
  box(-48, -12, 96, 66, 10, color) +
  box(-58, -34, 116, 28, 8, color) +
  box(-48, -8, 96, 5, 0, '#171A1E22') +
  box(-9, -34, 18, 88, 0, ribbonColor)

export const bag = (color = violet, handle = lilac) =>
  line('M-22 -14 V-30 A22 22 0 0 1 22 -30 V-14', handle, 9) + shape('M-42 -18 H42 L50 50 H-50 Z', color, 12)

export const tune = (color = violet) =>
  line('M-18 34 V-40 L38 -50 V24', color, 12) + disc(-32, 36, 18, color) + disc(24, 26, 18, color)

export const shield = (color = violet, sign = white) =>
  shape('M0 -54 L44 -38 V-6 C44 26 24 44 0 54 C-24 44 -44 26 -44 -6 V-38 Z', color) +
  line('M-18 0 L-4 14 L20 -12', sign, 11)

export const cap = (color = violet) =>
  shape('M-34 -4 V26 C-18 42 18 42 34 26 V-4 Z', lilac) +
  shape('M0 -38 L62 -10 L0 18 L-62 -10 Z', color) +
  line('M52 -8 V26', sun, 6) +
  disc(52, 30, 7, sun)

export const car = (color = violet) =>
  shape('M-34 -32 H16 L40 -4 H-50 Z', color, 14) +
  shape('M-26 -24 H-8 V-6 H-38 Z M4 -24 H12 L26 -6 H4 Z', haze, 4) +
  box(-66, -8, 132, 38, 14, color) +
  disc(-36, 30, 17, ink) +
  disc(36, 30, 17, ink) +
  disc(-36, 30, 7, white) +
  disc(36, 30, 7, white) +
  box(54, 2, 12, 9, 4, sun)

export const snowflake = () =>
  [0, 60, 120]
    .map(turn => at(0, 0, line('M0 -44 V44 M-13 -36 L0 -24 L13 -36 M-13 36 L0 24 L13 36', violet, 8), 1, turn))
    .join('')

export const apps = (color = violet, second = lilac) =>
  box(-52, -52, 44, 44, 12, color) +
  box(8, -52, 44, 44, 12, second) +
  box(-52, 8, 44, 44, 12, second) +
  box(8, 8, 44, 44, 12, color)

/** Two arrows in a circle, the symbol for cashback. */
export const returning = (color = violet) =>
  [0, 180]
    .map(turn =>
      at(
        0,
        0,
        line('M-50 0 A50 50 0 0 1 43 -25', color, 11) + at(0, 0, shape('M38 -2 H62 L50 14 Z', color), 1, -30),
        1,
        turn,
      ),
    )
    .join('')

/** The pocket of a pair of pants. `content` sticks out at the top. */
export const pocket = (content = '') =>
  content +
  shape('M-56 -22 H56 V26 L0 56 L-56 26 Z', violet, 14) +
  shape('M-58 -28 H58 V-12 H-58 Z', lilac) +
  `<path d="M-46 2 V20 L0 44 L46 20 V2" fill="none" stroke="${lilac}" stroke-width="5" stroke-linecap="round" stroke-dasharray="10 11"/>`

export const folder = () =>
  shape('M-52 -34 H-18 L-8 -22 H52 V30 H-52 Z', lilac, 12) +
  box(-42, -28, 84, 60, 6, white) +
  shape('M-58 -6 H58 L53 44 H-53 Z', violet, 12)

/** A list of three items, each with an image and a line of text. */
export const list = () =>
  [-36, 0, 36]
    .map(
      y => box(-62, y - 15, 124, 30, 10, white) + disc(-45, y, 8, lilac) + line(`M-26 ${y} H${y ? 14 : 30}`, mist, 8),
    )
    .join('')

const signs = {
  done: { color: leaf, sign: 'M-13 1 L-4 10 L14 -9' },
  failed: { color: ember, sign: 'M-10 -10 L10 10 M10 -10 L-10 10' },
  waiting: { color: sun, sign: 'M0 -13 V1 L9 7' },
  notice: { color: sun, sign: 'M0 -13 V2 M0 13 V13.1' },
  earlier: { color: violet, sign: 'M0 -13 V1 L9 7' },
  none: { color: ash, sign: 'M-11 0 H11' },
  download: { color: violet, sign: 'M0 -12 V11 M-10 2 L0 12 L10 2' },
}
export type Sign = keyof typeof signs

/** A round status icon, such as a check mark. */
export const badge = (sign: Sign) =>
  disc(0, 0, 34, white) + disc(0, 0, 28, signs[sign].color) + line(signs[sign].sign, white, 7)
