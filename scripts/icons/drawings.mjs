// Glyphs that are missing in Material Symbols, with the same grid of 24 units and the same line width of 1.5. A glyph is a list of parts,
// which are merged. A part with `cut` is subtracted from the parts before it.

const line = (d, width = 1.5) => ({ line: d, width })
/**
 * A filled shape has no stroke, so it ends exactly at its path, while a line of width 1.5 extends
 * 0.75 beyond it on both sides. That is why the filled `box(3, 3, 18, 18, 1.5)` of
 * clock-square-fill covers the same square as the outlined `box(3.75, 3.75, 16.5, 16.5)` with its
 * radius of 0.75.
 */
const area = d => ({ area: d })
/**
 * The name is that of an SVG file in Material Symbols, such as `draft-fill`. It can't refer to
 * another entry of `drawings`, because `shape` in build.mjs reads the file directly.
 */
const symbol = name => ({ symbol: name })
/**
 * Accepts one part or nested lists of parts. It marks copies, so a shared part such as `letterF`
 * can be drawn in one glyph and cut out of another.
 */
const cut = parts => [parts].flat(Infinity).map(part => ({ ...part, cut: true }))

/**
 * Starts after the top left corner and runs clockwise. For `card`, it goes from x = 2.75 to 21.25
 * and from y = 4.75 to 19.25, and the stroke extends this to 2–22 and 4–20. The radius must not
 * exceed half of the shorter side, or the straight sections would become negative.
 */
const box = (x, y, width, height, radius = 0.75) =>
  `M${x + radius} ${y}h${width - 2 * radius}a${radius} ${radius} 0 0 1 ${radius} ${radius}v${height - 2 * radius}a${radius} ${radius} 0 0 1 ${-radius} ${radius}h${2 * radius - width}a${radius} ${radius} 0 0 1 ${-radius} ${-radius}v${2 * radius - height}a${radius} ${radius} 0 0 1 ${radius} ${-radius}Z`
/**
 * Two half circles are needed, because an SVG arc that ends at its starting point draws nothing.
 */
const circle = (x, y, radius) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0Z`

/**
 * The cut runs parallel to the visible line, shifted by 1.05 to the right and upwards, which is a
 * distance of about 1.5, or one line width. This leaves a gap along one side of the line. The
 * visible line comes last, so that the cut doesn't touch it.
 */
const crossedOut = parts => [parts, cut(line('M3.8 1.7 22.3 20.2')), line('M2.75 2.75 21.25 21.25')]
/**
 * Clears a disc at the bottom right before it adds its own parts. A badge must therefore follow
 * the parts of the icon that it covers. The arms of `plusBadge` reach 3.25 from the centre, or 4
 * with their round ends, which leaves 1.25 of the radius of 5.25 as a gap.
 */
const badge = parts => [cut(area(circle(18.25, 18.25, 5.25))), parts]

/**
 * An open curve around the centre (x, y), from the top right to the bottom left, 3.9 wide and 5.5
 * high at scale 1. It only makes sense as a line.
 */
const letterS = (x, y, scale) => {
  // Turns an offset from the centre into absolute coordinates: with the centre (12, 12) and scale
  // 1.3, the offset (1.9, -1.5) becomes 14.47 and 10.05.
  const at = (dx, dy) => `${x + dx * scale} ${y + dy * scale}`
  return `M${at(1.9, -1.5)}C${at(1.7, -2.3)} ${at(0.9, -2.75)} ${at(0, -2.75)}C${at(-1.15, -2.75)} ${at(-1.95, -2.15)} ${at(-1.95, -1.3)}C${at(-1.95, -0.35)} ${at(-0.9, -0.15)} ${at(0, 0)}C${at(0.9, 0.15)} ${at(1.95, 0.45)} ${at(1.95, 1.35)}C${at(1.95, 2.2)} ${at(1.15, 2.75)} ${at(0, 2.75)}C${at(-0.9, 2.75)} ${at(-1.7, 2.3)} ${at(-1.9, 1.5)}`
}
/**
 * Adds a short bar above and below the S, for a height of 7.7 at scale 1. The scale doesn't affect
 * the line width, so small signs such as the one in money-lock pass a thinner one.
 */
const dollar = (x, y, scale = 1, width = 1.5) =>
  line(
    `${letterS(x, y, scale)}M${x} ${y - 2.75 * scale}v${-1.1 * scale}M${x} ${y + 2.75 * scale}v${1.1 * scale}`,
    width,
  )
/**
 * The S is moved to the left by 1.6 to make room for the slash. At scale 1, the sign then reaches
 * from -3.55 to 3.6 around x, so it stays centred as a whole.
 */
const soles = (x, y, scale = 1, width = 1.5) =>
  line(
    `${letterS(x - 1.6 * scale, y, scale)}M${x + 1.5 * scale} ${y + 3.2 * scale}l${2.1 * scale} ${-6.4 * scale}`,
    width,
  )
/**
 * A single stroke goes right, diagonally down to the left, and right again. `zelto(12, 12, 6,
 * 6.5)` runs from (9, 8.75) to (15, 15.25). Width and height exclude the stroke, whose thickness
 * is `weight`.
 */
const zelto = (x, y, width, height, weight = 1.5) =>
  line(`M${x - width / 2} ${y - height / 2}h${width}l${-width} ${height}h${width}`, weight)
/**
 * The dots move with the size, but keep their radius of 1.1: at size 5 they are 2 and 1.8 away
 * from the centre, at size 6 2.4 and 2.16. The result is a list, which `merge` flattens.
 */
const percent = (x, y, size = 5) => [
  line(`M${x - size / 2} ${y + size / 2}l${size} ${-size}`),
  area(circle(x - size * 0.4, y - size * 0.36, 1.1)),
  area(circle(x + size * 0.4, y + size * 0.36, 1.1)),
]

const card = line(box(2.75, 4.75, 18.5, 14.5))
/**
 * Lies to the upper left to leave room for a badge. Signs inside the coin must use the same
 * centre, 10.25.
 */
const coin = line(circle(10.25, 10.25, 7.75))
const plusBadge = badge(line('M18.25 15v6.5M15 18.25h6.5'))
const arrowOutBadge = badge(line('M18.25 14.75v6.5M15.25 18.5l3 3 3-3'))
/**
 * The arc leaves a gap at the left, where the arrowhead sits. cashback-off contains the same path
 * mirrored at x = 12 (4.2 becomes 19.8), so a change here has to be repeated there.
 */
const returning = line('M4.2 7A9.25 9.25 0 1 1 2.75 12M3.9 2.75v4.5h4.5')
/**
 * An open path as text, not a part, so that a glyph can append the rim and handles for a line, or
 * `Z` for a filled area.
 */
const basket = 'M4.1 9.75 6 19.25a1 1 0 0 0 1 .8h10a1 1 0 0 0 1-.8L19.9 9.75'
/**
 * Like `clockHands`, `downwards` and `letterF`, this is drawn on the outlined glyph and cut out of
 * the filled one, so that both variants match.
 */
const basketSlots = line('M9 13v3.5M12 13v3.5M15 13v3.5')
const clockHands = line('M12 7.5v4.75l3.25 3.25')
const downwards = line('M12 11v6.25M9.25 14.75 12 17.5l2.75-2.75')
const bubble = 'M3.5 2.75h17a.75.75 0 0 1 .75.75v13.5a.75.75 0 0 1-.75.75H6.5L2.75 21.25V3.5a.75.75 0 0 1 .75-.75Z'
const letterF = line('M14.75 5.9h-.9a2.1 2.1 0 0 0-2.1 2.1v6.6M9.5 10h4.75')
/**
 * zelto-home-fill uses this path both as a line and as an area. The area alone would be 0.75
 * smaller on each side than the outlined house.
 */
const house = 'M4.75 20.25V9.75L12 4.3l7.25 5.45v10.5Z'
/**
 * The lower edge consists of four half circles, each 4.25 wide, which lead from x = 20.5 back to
 * the start at 3.5. If the width changes, their radius must change too.
 */
const awning =
  'M3.5 8.25 5 3.75h14l1.5 4.5a2.125 2.125 0 0 1-4.25 0a2.125 2.125 0 0 1-4.25 0a2.125 2.125 0 0 1-4.25 0a2.125 2.125 0 0 1-4.25 0Z'
const shopkeeper = 'M7.25 21.25c.3-2.3 2.2-3.5 4.75-3.5s4.45 1.2 4.75 3.5'
const lens = circle(12, 13, 3.5)
const apple =
  'M12 7.9c-1-.8-2.2-1.2-3.4-1.2-3 0-5.1 2.5-5.1 5.9 0 4.4 2.9 8.65 5.6 8.65 1.1 0 1.8-.6 2.9-.6s1.8.6 2.9.6c2.7 0 5.6-4.25 5.6-8.65 0-3.4-2.1-5.9-5.1-5.9-1.2 0-2.4.4-3.4 1.2Z'

/**
 * build.mjs looks up each glyph here first and reads Material Symbols only if there is no entry,
 * so an entry replaces a symbol of the same name. For the filled font it appends `-fill` to the
 * name, so a glyph in both fonts needs two entries, unless Material Symbols has the other one. The
 * order of the parts matters, because a cut only affects those before it.
 */
export const drawings = {
  'zelto-fill': [zelto(12, 12, 12, 13, 3.5)],
  'zelto-circle': [line(circle(12, 12, 9.25)), zelto(12, 12, 6.5, 7.5)],
  'zelto-card': [card, zelto(12, 12, 6, 6.5)],
  'zelto-coins': [line(circle(9.5, 12, 6.75)), zelto(9.5, 12, 4.5, 5), line('M15.5 5.4a6.95 6.95 0 0 1 0 13.2')],
  'zelto-coins-fill': [
    area(circle(9.5, 12, 7.5)),
    cut(zelto(9.5, 12, 5, 5.5)),
    line('M15.5 5.4a6.95 6.95 0 0 1 0 13.2'),
  ],
  'zelto-home': [line(house), zelto(12, 13.9, 5, 5.5)],
  'zelto-home-fill': [line(house), area(house), cut(zelto(12, 13.9, 5, 5.5))],
  'zelto-qr': [
    line(box(3.75, 3.75, 6, 6)),
    line(box(14.25, 3.75, 6, 6)),
    line(box(3.75, 14.25, 6, 6)),
    zelto(17.25, 17.25, 6, 6),
  ],
  shopkeeper: [line(awning), line(circle(12, 14.25, 1.9)), line(shopkeeper)],
  'shopkeeper-fill': [
    line(awning),
    area(awning),
    area(circle(12, 14.25, 2.5)),
    line(shopkeeper),
    area(`${shopkeeper}Z`),
  ],

  'apple-fill': [area(apple), line('M12 6c0-2 1.2-3.2 3.2-3.4')],
  'letter-f': [line(bubble), letterF],
  'letter-f-fill': [line(bubble), area(bubble), cut(letterF)],
  'letter-g-fill': [line('M18.3 7a8 8 0 1 0 1.7 5h-7', 2.5)],
  'square-camera': [line(box(3.75, 3.75, 16.5, 16.5, 2)), line(lens), line('M3.75 8.75h16.5')],
  'square-camera-fill': [area(box(3, 3, 18, 18, 2.75)), cut(line(lens)), cut(line('M3 7.75h18', 1.25))],

  soles: [soles(12, 12, 2.1)],
  'soles-off': crossedOut(soles(12, 12, 2.1)),
  'banknote-soles-fill': [area(box(2, 4, 20, 16, 1.5)), cut(soles(12, 12, 1.4))],
  'banknote-off': crossedOut([card, line(circle(12, 12, 2.75))]),
  cashback: [returning, dollar(12, 12, 1.3)],
  'cashback-soles': [returning, soles(12, 12, 1.2)],
  // The arrow is mirrored, so that its head doesn't touch the line that crosses out the icon.
  'cashback-off': crossedOut([line('M19.8 7A9.25 9.25 0 1 0 21.25 12M20.1 2.75v4.5h-4.5'), dollar(12, 12, 1.3)]),
  'coin-plus': [coin, dollar(10.25, 10.25), plusBadge],
  'coin-plus-soles': [coin, soles(10.25, 10.25), plusBadge],
  'coin-out': [coin, dollar(10.25, 10.25), arrowOutBadge],
  'coin-out-soles': [coin, soles(10.25, 10.25), arrowOutBadge],
  'money-lock': [line(box(4.75, 9.25, 14.5, 12)), line('M8 9.25V6.75a4 4 0 0 1 8 0v2.5'), dollar(12, 15.25, 0.9, 1.25)],

  'card-moustache': [
    card,
    area(
      'M12 10.6c-.8-.9-2-1.3-3.1-1-1.8.5-1.9 2.4-3.9 2.5.7 2.3 3.6 3.2 5.5 2.1.7-.4 1.2-.9 1.5-1.5.3.6.8 1.1 1.5 1.5 1.9 1.1 4.8.2 5.5-2.1-2-.1-2.1-2-3.9-2.5-1.1-.3-2.3.1-3.1 1Z',
    ),
  ],
  'card-on-phone': [
    line(box(4.75, 2.75, 11, 18.5)),
    cut(area(box(8, 9.5, 15, 10))),
    line(box(9.75, 11.25, 11.5, 7.5)),
    line('M9.75 14h11.5'),
  ],
  'card-reload': [symbol('credit_card'), badge(line('M21 17a3 3 0 1 0 .2 2M21.4 14.9v2.4H19', 1.25))],
  'card-worldwide': [
    symbol('credit_card'),
    badge(line(`${circle(18.25, 18.25, 3.75)}M14.5 18.25H22M18.25 14.5c-2 2.2-2 5.3 0 7.5 2-2.2 2-5.3 0-7.5`, 1.1)),
  ],
  'card-document': [symbol('draft'), line(box(8.5, 12.25, 7, 5)), line('M8.5 14.25h7')],
  'tax-document': [symbol('draft'), percent(12, 14.5)],
  'paper-download': [symbol('draft'), downwards],
  'paper-download-fill': [symbol('draft-fill'), cut(downwards)],
  coupon: [
    line(
      'M3.5 4.75h17a.75.75 0 0 1 .75.75v3.9a2.7 2.7 0 0 0 0 5.2v3.9a.75.75 0 0 1-.75.75h-17a.75.75 0 0 1-.75-.75v-3.9a2.7 2.7 0 0 0 0-5.2V5.5a.75.75 0 0 1 .75-.75Z',
    ),
    percent(12, 12, 6),
  ],
  'bag-discount': [symbol('shopping_bag'), percent(12, 15.5)],
  basket: [line(`${basket}M2.75 9.75h18.5M7.25 9.5l3.25-5.75M16.75 9.5 13.5 3.75`), basketSlots],
  'basket-fill': [
    line(`${basket}M2.75 9.75h18.5M7.25 9.5l3.25-5.75M16.75 9.5 13.5 3.75`),
    area(`${basket}Z`),
    cut(basketSlots),
  ],

  'add-in-brackets': [line('M10 2.97a9.25 9.25 0 0 0 0 18.06M14 2.97a9.25 9.25 0 0 1 0 18.06M12 8.25v7.5M8.25 12h7.5')],
  'arrow-down-square': [line(box(3.75, 3.75, 16.5, 16.5)), line('M12 7.75v8M8.5 12.5l3.5 3.5 3.5-3.5')],
  'clock-square': [line(box(3.75, 3.75, 16.5, 16.5)), clockHands],
  'clock-square-fill': [area(box(3, 3, 18, 18, 1.5)), cut(clockHands)],
  'bolt-circle': [line(circle(12, 12, 9.25)), area('M13 5.9 7.9 13h3.6l-.6 5.1 5.2-7.3h-3.7Z')],
  'eye-closed': [
    line('M2.75 9.75c2.1 3.2 5.4 5 9.25 5s7.15-1.8 9.25-5M12 14.75v3.75M6.9 13.4l-1.9 3.1M17.1 13.4l1.9 3.1'),
  ],
  divide: [line('M4.25 12h15.5'), area(circle(12, 6.5, 1.6)), area(circle(12, 17.5, 1.6))],

  'finger-print': [
    line(
      'M5 6.6C6.7 4.6 9.2 3.4 12 3.4s5.3 1.2 7 3.2M3.9 14.4C3.3 9.6 7 6.9 12 6.9s8.7 2.9 8.1 8M7 18.6c-1.3-4.7.4-8.2 5-8.2 3.3 0 5 2 5 4.6 0 1.5.2 2.6.7 3.6M12 13.9c0 2.9.8 5 2.3 6.9M10.6 20.9c-.9-1.6-1.6-3.4-1.9-5.3',
    ),
  ],
  'open-wallet': [
    line(`${box(2.75, 8.25, 18.5, 12)}M3.2 8.3 15.6 3.6a.75.75 0 0 1 1 .7v3.95`),
    area(circle(17.25, 14.25, 1.3)),
  ],
  capitol: [
    line(
      'M12 8V2.75h4v2.5h-4M6.5 12.75a5.5 4.75 0 0 1 11 0M4.25 12.75h15.5M6.5 12.75v7.5M12 12.75v7.5M17.5 12.75v7.5M3.5 20.25h17',
    ),
  ],
  'leaf-on-box': [
    line(box(3.75, 3.75, 16.5, 16.5)),
    line('M8.9 15.1c-1.5-4.2 1.2-7.3 7.1-7.1.2 5.9-2.9 8.6-7.1 7.1ZM7.75 16.5l4.25-4.5'),
  ],
  'light-and-gas': [symbol('lightbulb'), line('M12 6.5c1.3 1.2 2 2.2 2 3.4a2 2 0 0 1-4 0c0-1.2.7-2.2 2-3.4Z', 1.25)],
  'umbrella-open': [line('M2.75 12.5a9.25 9.25 0 0 1 18.5 0ZM12 12.5v6.4a2.2 2.2 0 0 1-4.4 0M12 3.25v-.5')],
  tombstone: [line('M6.25 20.25V9.5a5.75 5.75 0 0 1 11.5 0v10.75M3.5 20.25h17M12 8.25v6.5M9.75 10.5h4.5')],
  rock: [line('M2.75 18.75 4.5 12.4 9.1 9.6 12.4 5.25l5 1.5 3.85 12ZM9.1 9.6l3.5 3.5 4.8-6.35M12.6 13.1l-1.3 5.65')],

  'milk-off': crossedOut(
    line('M9.25 2.75h5.5v3.5l2.1 3.2v11a.8.8 0 0 1-.8.8h-8.1a.8.8 0 0 1-.8-.8v-11l2.1-3.2ZM9.25 6.25h5.5M7.15 13h9.7'),
  ),
  'wheat-off': crossedOut(symbol('wheat-fill')),
  'genes-off': crossedOut(symbol('genetics')),
  'candy-off': crossedOut(line(`${circle(12, 12, 4.25)}M8 10.3 2.75 7.5v9L8 13.7M16 10.3l5.25-2.8v9L16 13.7`)),
  kosher: [line(circle(12, 12, 9.25)), line('M9.25 7.75v8.5M15 7.75l-5.5 5M11.6 11 15.25 16.25')],
  chili: [
    line(
      'M17.6 8.6c.9 6.2-4.6 11.4-14.1 11.15 5-1.6 7.3-4.6 7.7-8.7.3-2.6 1.6-3.8 3.5-3.8 1.4 0 2.6.4 2.9 1.35ZM15 7.25c0-2.2 1.2-3.7 3.5-4.25',
    ),
  ],
  carrot: [
    line(
      'M14.2 7.3c2.2.4 3.3 2.6 2.3 4.6-1.7 3.3-7.6 7.3-13 8.6 1.3-5.4 5.2-11.2 8.6-13 .7-.3 1.4-.4 2.1-.2ZM15.6 8.4l5.1-.4M15.6 8.4l.4-5.1M15.6 8.4l4.1-4.1M9.2 11.2l2.3 2.3M8.1 15.4l1.9 1.4',
    ),
  ],
}
