import { at, box, clay, clip, disc, ember, honey, ink, lilac, line, mist, picture, sun, violet, white } from './drawing'
import { ribbon } from './motifs'

/** The front of a card in portrait format, with the logo, the chip and the contactless symbol. */
const front = (color: string, print: string, ...pattern: string[]) =>
  picture(
    216,
    340,
    clip(216, 340, 20, box(0, 0, 216, 340, 0, color), ...pattern),
    at(46, 48, ribbon(print), 0.5),
    line('M168 34 A20 20 0 0 1 168 62 M180 24 A34 34 0 0 1 180 72', print, 6),
    box(24, 104, 42, 54, 9, honey),
    line('M24 122 H38 M52 122 H66 M24 140 H38 M52 140 H66', clay, 3),
  )

export const cards = {
  'card-violet': front(violet, white, at(150, 250, ribbon('#757BE1'), 2.2)),
  'card-night': front(
    ink,
    white,
    disc(216, 340, 170, '#23272E'),
    disc(216, 340, 118, '#343A44'),
    disc(216, 340, 66, ember),
  ),
  'card-sunrise': front(mist, violet, disc(108, 340, 150, lilac), disc(108, 340, 106, sun), disc(108, 340, 62, ember)),

  /** A white padlock, shown in a colored circle on the image of a blocked card. */
  'card-lock': picture(24, 24, line('M8 11 V8 A4 4 0 0 1 16 8 V11', white, 2.5), box(5, 10.5, 14, 10.5, 2.5, white)),
}
