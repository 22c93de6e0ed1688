/*
 * Draws logos from two parts: a background in the color of the company and a white or colored sign
 * on top. The signs are SVG strings centered on the origin, either drawn here or taken from the
 * shared motifs, and the helpers scale them to fit a logo of 96 by 96 units. A sign must therefore
 * stay within about 60 units of the origin, and it needs colors that stand out from the background
 * it's paired with.
 */
import {
  at,
  box,
  clay,
  clip,
  disc,
  ember,
  grape,
  ink,
  leaf,
  lilac,
  line,
  mist,
  picture,
  shape,
  sun,
  violet,
  white,
} from './drawing'
import { bag, bolt, cap, car, drop, flame, gamepad, shield, tune, waves } from './motifs'

const navy = '#0C367E'
const blue = '#1662E5'
const forest = '#177749'
const sky = '#DCE8FB'

/**
 * The scale leaves a margin around the sign. The mountains, for example, are 120 units wide and
 * become about 55 units wide on the disc of 96.
 */
const round = (color: string, sign: string) => picture(96, 96, disc(48, 48, 48, color), at(48, 48, sign, 0.46))
const square = (color: string, sign: string) => picture(96, 96, box(0, 0, 96, 96, 24, color), at(48, 48, sign, 0.46))

/** A shop front with a striped awning above the sign. */
const shop = (color: string, sign: string) =>
  picture(
    96,
    96,
    clip(
      96,
      96,
      24,
      box(0, 0, 96, 96, 0, '#ECEFF3'),
      ...[0, 1, 2, 3].map(n => box(n * 24, -20, 24, 66, 12, n % 2 ? mist : color)),
    ),
    at(48, 70, sign, 0.32),
  )

const mountains = shape('M-60 40 L-20 -24 L4 14 L22 -10 L60 40 Z', white) + disc(30, -38, 14, sun)
const river = line(
  'M-50 -24 C-30 -44 -16 -4 4 -24 C24 -44 36 -4 50 -24 M-50 6 C-30 -14 -16 26 4 6 C24 -14 36 26 50 6 M-50 36 C-30 16 -16 56 4 36 C24 16 36 56 50 36',
  white,
  11,
)
const cloud = shape('M-34 34 H34 C62 34 62 -4 34 -4 C34 -44 -22 -48 -28 -12 C-62 -14 -62 34 -34 34 Z', white)
const toucan =
  shape('M-40 46 V-10 C-40 -44 10 -44 10 -10 V46 Z', ink) +
  shape('M12 -28 C50 -34 58 -6 54 10 C44 -2 30 -4 12 -2 Z', sun) +
  disc(-8, -14, 8, white)
const bubble = shape('M-46 -38 H46 V24 H-8 L-30 46 V24 H-46 Z', white, 14) + line('M-24 -18 H24 M-24 4 H8', grape, 10)
/**
 * The strokes are centered on their radii, so the outer ring covers 40.5 to 51.5 and the inner one
 * 22.5 to 33.5. The background shows through the gap of 7 units between them.
 */
const rings =
  [46, 28].map(radius => `<circle r="${radius}" fill="none" stroke="${white}" stroke-width="11"/>`).join('') +
  disc(0, 0, 10, white)
const cricket = shape('M-28 -44 L46 0 L-28 44 Z', leaf, 16)
/**
 * The first arc runs the long way around a circle of radius 52. The second one returns through its
 * inside and leaves a crescent, with the small disc in its opening.
 */
const moon = `<path d="M20 -50 A52 52 0 1 0 50 22 A44 44 0 0 1 20 -50 Z" fill="${sun}"/>${disc(34, -22, 6, white)}`
const fox =
  shape('M-48 -44 L-20 -22 H20 L48 -44 L46 8 L0 50 L-46 8 Z', white) +
  shape('M-46 8 L-8 14 L0 50 Z M46 8 L8 14 L0 50 Z', '#FFC2B3', 2) +
  disc(-20, -2, 6, ink) +
  disc(20, -2, 6, ink) +
  disc(0, 46, 8, ink)
const cactus = line('M0 50 V-44 M0 18 H-30 V-12 M0 4 H30 V-24', white, 19)
/**
 * The order creates the over and under of the threads. The vertical lines cover the horizontal
 * ones at all four crossings, and then two short pieces bring the horizontal thread back on top at
 * the top left and the bottom right.
 */
const weave =
  line('M-40 -22 H40 M-40 22 H40', white, 15) +
  line('M-22 -40 V40 M22 -40 V40', sun, 15) +
  line('M-34 -22 H-10 M10 22 H34', white, 15)
const lighthouse =
  shape('M-14 -20 H14 L24 50 H-24 Z', white) +
  box(-18, -44, 36, 20, 5, sun) +
  line('M-34 -36 L-54 -44 M34 -36 L54 -44 M-34 -26 L-54 -18 M34 -26 L54 -18', sun, 7) +
  box(-18, 6, 36, 14, 0, ember)
const heron = shape('M-54 4 L56 -44 L18 50 L-4 16 Z', white) + line('M-4 16 L56 -44', sky, 6)
/**
 * Each turn draws two opposite rays, so four turns of 45 degrees give eight rays. This sign and
 * those below are for shops, which scale them to 0.32 to fit under the awning.
 */
const sunrise =
  disc(0, 0, 26, sun) + [0, 45, 90, 135].map(turn => at(0, 0, line('M0 -50 V-40 M0 50 V40', sun, 10), 1, turn)).join('')
const fish =
  shape('M-50 0 C-30 -36 20 -36 34 0 C20 36 -30 36 -50 0 Z M34 0 L54 -22 V22 Z', blue) + disc(-24, -6, 6, white)
/**
 * Each y adds a pair of mirrored leaves that meet on the stem at that height and end 22 units
 * higher, 30 units to either side.
 */
const grain =
  line('M0 50 V-20', clay, 9) +
  [-20, 4, 28]
    .map(y =>
      shape(
        `M0 ${y} C-8 ${y - 20} -26 ${y - 20} -30 ${y - 22} C-30 ${y - 4} -16 ${y + 2} 0 ${y} C8 ${y - 20} 26 ${y - 20} 30 ${y - 22} C30 ${y - 4} 16 ${y + 2} 0 ${y} Z`,
        clay,
        2,
      ),
    )
    .join('')
const cross = line('M0 -34 V34 M-34 0 H34', leaf, 26)
const cup = shape('M-40 -30 H28 V16 C28 44 -40 44 -40 16 Z', grape) + line('M30 -18 C58 -22 58 20 28 16', grape, 10)

/** The logos of the fictional companies in the backend data. */
export const brands = {
  'biller-luz-clara': round(sun, bolt(white)),
  'biller-energia-sierra': square(navy, mountains),
  'biller-agua-mansa': round(blue, drop(white)),
  'biller-rio-sereno': square('#2BA8C4', river),
  'biller-gas-alba': round(ember, flame(white, sun)),
  'biller-llama-azul': square(sky, flame(blue, white)),
  'biller-fibra-colibri': round(grape, waves(white)),
  'biller-red-nube': square(blue, cloud),
  'biller-seguro-ceiba': round(forest, shield(white, forest)),
  'biller-colegio-alamo': square(forest, cap(white)),
  'biller-via-rapida': round(sky, car(blue)),

  'operator-tucan': round(ember, toucan),
  'operator-linea-lila': square(grape, bubble),
  'operator-onda-norte': round(forest, rings),

  'brand-cine-grillo': square(ink, cricket),
  'brand-serie-luna': round(navy, moon),
  'brand-canta-brisa': round(leaf, tune(white)),
  'brand-juego-zorro': square('#FF8742', fox),
  'brand-pixel-arena': square(violet, gamepad(white, violet)),
  'brand-nopal': round(forest, cactus),
  'brand-telar': square('#D8437F', weave),
  'brand-faro': round(navy, lighthouse),
  'brand-canasta': square(sun, bag(white, white)),
  'brand-garza': round(blue, heron),

  'store-sol': shop(ember, sunrise),
  'store-pez': shop(blue, fish),
  'store-grano': shop(clay, grain),
  'store-botica': shop(leaf, cross),
  'store-cafetal': shop(grape, cup),
  'store-canasta': shop(sun, bag(violet, lilac)),
}
