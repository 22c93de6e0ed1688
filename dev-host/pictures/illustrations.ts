/*
 * Maps each asset key to a finished data URL. Most pictures are built in two stages: motifs are
 * placed and joined as SVG strings, and a helper then adds the background and wraps them in an
 * image. Some keys share a picture or borrow one from the banners, people or pockets, and the one
 * for the refresh of the home is a Lottie animation instead of an SVG image. The numbers in the
 * keys don't identify a pocket: item 1 is the emergency pocket on the landing page but the home
 * pocket in the image picker.
 */
import { banners } from './banners'
import {
  at,
  box,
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
import { homeRefresh } from './home-refresh'
import {
  apps,
  badge,
  bag,
  banknote,
  bolt,
  calendar,
  cap,
  car,
  card,
  coin,
  coins,
  drop,
  flame,
  folder,
  gamepad,
  gift,
  heart,
  list,
  lock,
  magnifier,
  paper,
  phone,
  pin,
  pocket,
  receipt,
  returning,
  ribbon,
  rows,
  type Sign,
  screen,
  shield,
  snowflake,
  tune,
  waves,
} from './motifs'
import { ana, leo, people } from './people'
import { pockets } from './pockets'

/**
 * The background that the scenes have in common. It leaves a margin of 16 units on each side of
 * the 240 units, where small details can lie outside the circle.
 */
const halo = disc(120, 120, 104, haze)
/**
 * Puts the halo first, because anything drawn before it would be hidden. The arguments must be SVG
 * strings in the coordinates of the whole image, not finished pictures.
 */
const scene = (...shapes: string[]) => picture(240, 240, halo, ...shapes)
/**
 * Adds the badge after the other shapes, so it covers whatever lies at the bottom right. Keep the
 * important parts of a motif away from there. The same shapes with another sign show another state
 * of a process, such as "waiting", "done" or "failed".
 */
const signed = (sign: Sign, ...shapes: string[]) => scene(...shapes, at(170, 172, badge(sign), 1.1))
/**
 * The centers of these dots lie just outside the halo, whose radius is 104. The first one, for
 * example, is about 111 units from the center of the image. They are joined into one string and
 * can be passed as a single shape.
 */
const confetti = disc(34, 50, 7, sun) + disc(206, 40, 9, lilac) + disc(226, 160, 6, leaf) + disc(20, 176, 5, violet)

/**
 * The order hides the joints: the cables and prongs come first, and the two halves of the plug
 * then cover their inner ends. The halves end at x = 100 and x = 140, and the sparks rise above
 * the gap between them.
 */
const unplugged = scene(
  line('M8 152 C44 152 34 120 66 120 M232 88 C196 88 206 120 174 120', lilac, 10),
  line('M100 106 H114 M100 134 H114', violet, 9),
  shape(
    'M66 92 H84 C98 92 100 104 100 120 C100 136 98 148 84 148 H66 Z M174 92 H156 C142 92 140 104 140 120 C140 136 142 148 156 148 H174 Z',
    violet,
    10,
  ),
  line('M120 78 V60 M104 82 L94 68 M136 82 L146 68', ember),
)
/**
 * This and most of the constants below are strings rather than pictures, so that one drawing can
 * appear with several signs. The paper is slightly to the left of the center and above it, which
 * leaves room for the badge.
 */
const statement = at(116, 118, paper(rows()), 1.25)
/**
 * Also used without a badge, for a redemption. A coin then takes the place of the badge at the
 * bottom right.
 */
const bill = at(116, 118, receipt(rows()), 1.25)
/**
 * Shown with the signs "waiting" and "none", for movements that aren't there yet and for an empty
 * list.
 */
const movements = at(120, 118, list(), 1.15)
/**
 * The coin follows the banknote in the string and therefore covers its corner. The success picture
 * adds the confetti to this group, and the error picture doesn't.
 */
const loan = at(104, 132, banknote(), 1.1, -8) + at(150, 92, coin(), 0.9)
/**
 * Unlike its neighbors, this is already a complete picture that two keys share. It can't be passed
 * to scene or signed, because a data URL isn't an SVG element.
 */
const cashback = scene(at(120, 120, returning(), 1.45), at(120, 120, coin(), 1.25))
/**
 * Stays a string because it's needed both in a plain scene and with the sign "notice".
 */
const balance = at(92, 146, coins(), 1.2) + at(152, 104, coin(), 1.3)
/**
 * The valid and the invalid redemption share this group, so the badge alone tells them apart.
 */
const cardWithCashback = at(116, 128, card(), 1.25, -8) + at(168, 78, coin(), 0.9)

/** A gauge that stands for the spending limit. `needle` is the angle of its needle in degrees, where 0 points up. */
const limit = (sign: Sign, needle = 0) =>
  signed(
    sign,
    line('M52 140 A68 68 0 0 1 188 140', white, 24),
    line(needle ? 'M52 140 A68 68 0 0 1 188 140' : 'M52 140 A68 68 0 0 1 120 72', violet, 24),
    at(120, 140, line('M0 0 V-38', ink, 10), 1, needle),
    disc(120, 140, 13, ink),
  )

/**
 * Replaces the halo with a rounded square that leaves a margin of 12 units. The motif has to be
 * centered on the origin, because it's moved to the middle and enlarged from there.
 */
const category = (motif: string) => picture(240, 240, box(12, 12, 216, 216, 64, haze), at(120, 120, motif, 1.3))

/**
 * The motif is reduced to half its size to fit on the white disc, which has a radius of 44. The
 * last two digits of the bar colors are their opacity, about 33 % for the lower bar and 53 % for
 * the upper one, so both take on a lighter tone of any card color.
 */
const giftCard = (color: string, motif: string) =>
  picture(
    130,
    180,
    box(0, 0, 130, 180, 14, color),
    disc(65, 78, 44, white),
    at(65, 78, motif, 0.5),
    box(0, 146, 130, 10, 0, '#FFFFFF55'),
    box(51, 10, 28, 8, 4, '#FFFFFF88'),
  )

/**
 * Fills the image up to its square corners. The callers add a disc centered at y = 320, below the
 * bottom edge at 306. With its radius of 130, it shows as a hill that starts at y = 190, and the
 * motifs stand in front of it because they come later.
 */
const referralCard = (color: string, ...shapes: string[]) => picture(200, 306, box(0, 0, 200, 306, 0, color), ...shapes)

/** The illustrations that the asset service returns, by asset key. */
export const illustrations = {
  'ZELPY-ERROR-IMAGE': unplugged,
  'ZELPY-CASHFLOW-FAILED': signed('failed', at(116, 116, banknote(), 1.3, -8)),
  'ZELPY-HELPCENTER-EMPTY': scene(at(112, 118, paper(rows()), 1.2), at(160, 156, magnifier())),
  'ZELPY-OUTOFCOVERAGEIMAGE': scene(
    shape('M58 150 L98 134 V184 L58 200 Z M142 150 L182 134 V184 L142 200 Z', lilac),
    shape('M98 134 L142 150 V200 L98 184 Z', mist),
    at(120, 98, pin(), 1.2),
  ),
  'ZELPY-SUPPORT-BUBBLE-PLACEHOLDER': people['person-support'],

  'ZELPY-HOME-REFRESH-LIGTH': homeRefresh,

  'ZELPY-BASICS-CASH-WITHDRAWAL': scene(
    box(44, 58, 152, 48, 16, violet),
    box(66, 78, 108, 10, 5, ink),
    at(120, 132, banknote(), 0.95, 90),
    box(66, 70, 108, 12, 0, violet),
  ),
  'ZELPY-BASICS-FREEZED-CARD': scene(
    at(112, 130, card(), 1.3, -8),
    at(172, 76, disc(0, 0, 62, white) + snowflake(), 0.7),
  ),
  'ZELPY-BASICS-SPENDING-LIMIT-PENDING': limit('waiting'),
  'ZELPY-BASICS-SPENDING-LIMIT-SUCCESS': limit('done'),
  'ZELPY-BASICS-SPENDING-LIMIT-REMOVED-SUCCESS': limit('done', 70),
  'ZELPY-BASICS-SPENDING-LIMIT-ERROR': limit('failed'),

  'ZELPY-CARD-STATEMENT-WITH-DOWNLOAD-PDF': signed('download', statement),
  'ZELPY-CARD-STATEMENT-WAITING-DOWNLOAD-PDF': signed('waiting', statement),
  'ZELPY-CARD-STATEMENT-WITHOUT-DOWNLOAD-PDF': signed('none', statement),
  'ZELPY-CARD-STATEMENT-WAITING-MOVEMENTS': signed('waiting', movements),
  'ZELPY-CARD-STATEMENT-WITHOUT-MOVEMENTS': signed('none', movements),
  'ZELPY-CARD-STATEMENT-WITHOUT-DATA': scene(at(120, 120, folder(), 1.2)),
  'ZELPY-INSTALLMENTS-MOVEMENTS-EMPTY': scene(at(114, 118, calendar(), 1.25), at(172, 170, coin())),

  'ZELPY-PERSONAL-LOANS-INFORMATION': scene(loan),
  'ZELPY-PERSONAL-LOANS-SUCCESS': signed('done', loan, confetti),
  'ZELPY-PERSONAL-LOANS-ERROR': signed('failed', loan),

  'ZELPY-BILL-PAYMENTS-BILL': scene(
    at(120, 120, receipt(at(0, -28, bolt(), 0.4), line('M-22 6 H22 M-22 26 H8', mist, 8)), 1.3),
  ),
  'ZELPY-BILL-PAYMENTS-PAYMENT-HISTORY-ERROR': signed('earlier', bill),
  'ZELPY-BILL-PAYMENTS-TRANSACTION-APPROVED': signed('done', bill),
  'ZELPY-BILL-PAYMENTS-TRANSACTION-PENDING': signed('waiting', bill),
  'ZELPY-BILL-PAYMENTS-TRANSACTION-REJECTED': signed('failed', bill),
  'ZELPY-BILL-PAYMENTS-GIFTCARD-GOOGLE': giftCard(leaf, apps(leaf, sun)),
  'ZELPY-BILL-PAYMENTS-GIFTCARD-GAMES': giftCard(violet, gamepad()),
  'ZELPY-BILL-PAYMENTS-GIFTCARD-MUSIC': giftCard(ember, tune(ember)),
  'ZELPY-BILL-PAYMENTS-GIFTCARD-SHOPPING': giftCard(sun, bag(sun, sun)),

  'ZELPY-BILL-PAYMENTS-CATEGORY-PHONE': category(phone(at(0, 0, bolt(), 0.6))),
  'ZELPY-BILL-PAYMENTS-CATEGORY-MORE': category(apps()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-ELECTRICITY': category(bolt()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-WATER': category(drop()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-GAS': category(flame()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-INTERNET': category(waves()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-TELEVISION': category(screen()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-GAMES': category(gamepad()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-GIFTCARD': category(gift()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-EDUCATION': category(cap()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-INSURANCE': category(shield()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-TRANSPORT': category(car()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-HEALTH': category(heart()),
  'ZELPY-BILL-PAYMENTS-CATEGORY-SHOPPING': category(bag()),

  'ZELPY-POCKET-CHECK-MARK': picture(240, 240, at(120, 120, badge('done'), 3.5)),
  'ZELPY-POCKET-PENDING-MARK': picture(240, 240, at(120, 120, badge('waiting'), 3.5)),
  'ZELPY-POCKET-FAILED-MARK': picture(240, 240, at(120, 120, badge('failed'), 3.5)),
  'ZELPY-POCKET-USAGE-SAVINGS': picture(240, 240, at(120, 136, pocket(at(0, -40, coin())), 1.5)),
  'ZELPY-POCKET-USAGE-OTHER': picture(240, 240, at(120, 120, bag(), 1.7)),
  'ZELPY-POCKET-LANDING': picture(
    257,
    246,
    disc(128, 128, 112, haze),
    at(
      128,
      150,
      pocket(at(-28, -44, card(sun, honey), 0.6, -70) + at(26, -58, coin(), 0.85) + at(2, -40, banknote(), 0.6, 80)),
      1.45,
    ),
    disc(36, 56, 7, sun),
    disc(222, 52, 9, lilac),
    disc(244, 170, 6, leaf),
  ),
  'ZELPY-POCKET-LANDING-ITEM0': pockets['pocket-travel'],
  'ZELPY-POCKET-LANDING-ITEM1': pockets['pocket-emergency'],
  'ZELPY-POCKET-LANDING-ITEM2': pockets['pocket-studies'],
  'ZELPY-POCKET-LANDING-ITEM3': pockets['pocket-home'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-0': pockets['pocket-travel'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-1': pockets['pocket-home'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-2': pockets['pocket-car'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-3': pockets['pocket-studies'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-4': pockets['pocket-party'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-5': pockets['pocket-gift'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-6': pockets['pocket-health'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-7': pockets['pocket-pet'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-8': pockets['pocket-bike'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-9': pockets['pocket-music'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-10': pockets['pocket-emergency'],
  'ZELPY-POCKET-IMAGE-PICKER-ITEM-11': pockets['pocket-camera'],

  'ZELPY-LOGO-CASHBACK': cashback,
  'ZELPY-HOME-CASHBACK': cashback,
  'ZELPY-HOME-CASHBACK-MVP': picture(
    288,
    200,
    box(0, 0, 288, 200, 28, haze),
    at(84, 112, bag(), 1.15),
    at(206, 112, card(), 0.95, 8),
    at(140, 56, coin(), 0.6),
    at(172, 40, coin(), 0.4),
    at(110, 38, coin(), 0.35),
  ),
  'ZELPY-CASHBACK-BALANCE': scene(balance),
  'ZELPY-CASHBACK-BENEFITS-SELECTION-HOME': picture(
    280,
    240,
    disc(140, 124, 112, haze),
    at(200, 108, card(sun, honey), 0.95, 16),
    at(76, 108, phone(at(0, -24, heart(), 0.4)), 0.95, -12),
    at(144, 154, gift(), 1.15),
    at(150, 46, coin(), 0.6),
    at(236, 186, coin(), 0.6),
    disc(30, 150, 7, leaf),
    disc(250, 52, 8, lilac),
  ),
  'ZELPY-REWARDS-BALANCE-LOGO': scene(balance),
  'ZELPY-REWARDS-NEW-ACCOUNT': banners['banner-new-account'],
  'ZELPY-REWARDS-BALANCE-LOGO-L': signed('notice', balance),
  'ZELPY-REWARDS-WAITING': signed('waiting', at(112, 112, coin(), 1.9)),
  'ZELPY-REWARDS-REDEEM-BP': scene(bill, at(170, 172, coin())),
  'ZELPY-REWARDS-REDEEM-GC': scene(at(112, 126, gift(), 1.25), at(176, 176, coin())),
  'ZELPY-REWARDS-REDEEM-PTU': scene(at(112, 120, phone(at(0, 0, bolt(), 0.6)), 1.25), at(168, 168, coin())),
  'ZELPY-REWARDS-REDEEM-CREDITS': scene(
    at(120, 120, returning(lilac), 1.5),
    at(97, 120, coin(), 0.8),
    at(143, 120, disc(0, 0, 42, haze) + disc(0, 0, 36, violet) + at(0, 0, ribbon(), 0.36), 0.8),
  ),
  'ZELPY-REWARDS-REDEEM-LIMIT': scene(at(106, 106, coin(), 1.7), at(164, 156, disc(0, 4, 58, white) + lock(), 0.85)),
  'ZELPY-REWARDS-REDEEM-CC-VALID': signed('done', cardWithCashback),
  'ZELPY-REWARDS-REDEEM-CC-INVALID': signed('failed', cardWithCashback),

  'ZELPY-REFERRALS-BANNER': scene(at(88, 124, ana), at(154, 124, leo), at(120, 190, coin(), 0.8)),
  'ZELPY-REFERRALS-CARD-GIFT': referralCard(mist, disc(100, 320, 130, haze), at(100, 250, gift(), 0.9)),
  'ZELPY-REFERRALS-CARD-FRIENDS': referralCard(
    cream,
    disc(100, 320, 130, '#FFF4E0'),
    at(66, 252, ana, 0.85),
    at(134, 252, leo, 0.85),
  ),
  'ZELPY-REFERRALS-CARD-CASHBACK': referralCard(
    mint,
    disc(100, 320, 130, '#E4FAEF'),
    at(100, 250, returning(), 0.9),
    at(100, 250, coin(), 0.7),
  ),
}
