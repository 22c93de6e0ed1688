/*
 * Composes a few groups of motifs once, as SVG strings around the origin, and reuses them at
 * several sizes and on several backgrounds. The helpers turn a group into a finished data URL,
 * which can't be nested in another picture.
 */
import { at, blush, box, cream, disc, ember, haze, honey, leaf, lilac, mint, mist, picture, sun } from './drawing'
import { badge, bag, bolt, card, coin, gift, phone, pocket, receipt, rows } from './motifs'
import { ana, leo } from './people'

/**
 * The glow is larger than the space below it. The image cuts it off, so it looks like a hill that
 * starts at y = 20.
 */
const wide = (color: string, glow: string, motif: string) =>
  picture(320, 180, box(0, 0, 320, 180, 0, color), disc(160, 150, 130, glow), at(160, 94, motif))
/**
 * Here the hill starts at y = 70, and the motif is enlarged to suit the taller format.
 */
const tall = (color: string, glow: string, motif: string) =>
  picture(240, 320, box(0, 0, 240, 320, 0, color), disc(120, 260, 190, glow), at(120, 168, motif, 1.25))

/**
 * Later motifs cover earlier ones, so the card lies over the bag.
 */
const shopping =
  at(-34, 4, bag(), 0.95) + at(40, 18, card(sun, honey), 0.7, 12) + at(20, -46, coin(), 0.55) + at(58, -40, coin(), 0.4)
const friends = at(-34, 0, ana) + at(34, 0, leo) + at(0, 58, gift(sun, ember), 0.45)
/**
 * The coins are an argument of the pocket instead of a neighbor, so the pocket decides where they
 * go in its drawing order.
 */
const saving = at(0, 14, pocket(at(-24, -48, coin(), 0.9) + at(24, -42, coin(), 0.7)))
/**
 * The badge comes last to stay visible above the receipt and the phone.
 */
const bills =
  at(-26, 0, receipt(rows())) + at(38, 8, phone(at(0, 0, bolt(), 0.5)), 0.85, 8) + at(2, 48, badge('done'), 0.75)

/** An image with a transparent background, for colored cards. */
const transparent = (motif: string) => picture(112, 112, at(56, 56, motif, 0.66))

/** Only the top left of this image is visible, because it extends beyond the corner of its card. */
const cropped = (motif: string) => picture(159, 159, at(64, 72, motif, 0.66))

export const banners = {
  'benefit-pharmacy': cropped(shopping),
  'benefit-cinema': cropped(friends),
  'benefit-saving': cropped(saving),

  'promotion-pockets': transparent(saving),
  'promotion-bills': transparent(bills),
  'promotion-friends': transparent(friends),

  'banner-cashback-wide': wide(cream, '#FFF4E0', shopping),
  'banner-cashback-tall': tall(cream, '#FFF4E0', shopping),
  'banner-friends-wide': wide(mint, '#E4FAEF', friends),
  'banner-friends-tall': tall(mint, '#E4FAEF', friends),
  'banner-pockets-wide': wide(mist, haze, saving),
  'banner-pockets-tall': tall(mist, haze, saving),
  'banner-bills-wide': wide('#FFC2B3', blush, bills),
  'banner-bills-tall': tall('#FFC2B3', blush, bills),

  /** The image on the sheet that offers the user a new account. */
  'banner-new-account': picture(
    100,
    177,
    disc(50, 96, 50, haze),
    at(50, 92, phone(at(0, -14, card(), 0.36), at(0, 24, badge('done'), 0.55)), 0.95, 8),
    disc(8, 40, 4, sun),
    disc(92, 164, 4, leaf),
    disc(92, 20, 3, lilac),
  ),
}
