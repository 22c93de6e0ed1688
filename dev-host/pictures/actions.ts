/*
 * Turns one table of icon paths into two sets of SVG data URLs: bare icons and the same icons on a
 * round background. The paths are drawn on a grid of 24 by 24 units with the origin at the top
 * left, unlike motifs that are centered on the origin.
 */
import { at, disc, haze, line, picture, violet } from './drawing'

/** Icons in a single color, so that a screen can tint them. */
const paths = {
  'add-money': 'M12 3 A9 9 0 1 0 12.01 3 M12 8 V16 M8 12 H16',
  transfer: 'M4 8 H20 M16 4 L20 8 L16 12 M20 16 H4 M8 12 L4 16 L8 20',
  miles: 'M21 3 L3 10.5 L10 14 L13.5 21 Z M21 3 L10 14',
  withdraw: 'M5 9 H3 V4 H21 V9 H19 M7 8 H17 V20 H7 Z M12 12 V16',
  'pay-bill': 'M6 3 H18 V21 L15 19 L12 21 L9 19 L6 21 Z M9.5 8 H14.5 M9.5 12 H14.5',
  'top-up':
    'M8 2.5 H16 A1.5 1.5 0 0 1 17.5 4 V20 A1.5 1.5 0 0 1 16 21.5 H8 A1.5 1.5 0 0 1 6.5 20 V4 A1.5 1.5 0 0 1 8 2.5 Z M12.5 7.5 L10 12 H14 L11.5 16.5',
  scan: 'M3 8 V3 H8 M16 3 H21 V8 M21 16 V21 H16 M8 21 H3 V16 M7 12 H17',
  pockets: 'M4 5 H20 V15 L12 20 L4 15 Z M4 9 H20',
  cashback: 'M4 12 A8 8 0 0 1 18.5 7.5 M19 3 V8 H14 M20 12 A8 8 0 0 1 5.5 16.5 M5 21 V16 H10',
  loan: 'M3 6 H21 V18 H3 Z M12 9.5 A2.5 2.5 0 1 0 12.01 9.5 M6.5 12 H6.51 M17.5 12 H17.51',
  card: 'M4 5 H20 A1 1 0 0 1 21 6 V18 A1 1 0 0 1 20 19 H4 A1 1 0 0 1 3 18 V6 A1 1 0 0 1 4 5 Z M3 10 H21 M7 15 H11',
  statement: 'M6 3 H14 L18 7 V21 H6 Z M9.5 12 H14.5 M9.5 16 H14.5',
  limit: 'M5 18 A9 9 0 1 1 19 18 M12 13 L16 8.5',
  home: 'M4 11 L12 4 L20 11 V20 H4 Z M10 20 V14 H14 V20',
  bell: 'M6 16 V11 A6 6 0 0 1 18 11 V16 L20 18 H4 Z M10 21 H14 M12 5 V3',
  'bell-off': 'M6 16 V11 A6 6 0 0 1 18 11 V16 L20 18 H4 Z M10 21 H14 M12 5 V3 M3 4 L21 20',
  lock: 'M5 11 H19 V21 H5 Z M8 11 V7.5 A4 4 0 0 1 16 7.5 V11 M12 15 V17',
  help: 'M4 15 V12 A8 8 0 0 1 20 12 V15 M4 13 H7 V18 H4 Z M20 13 H17 V18 H20 Z M20 18 C20 20.5 17 21 14 21',
  choose: 'M6 9 L12 15 L18 9',
}
/**
 * A new path extends this type and thereby the keys of both sets.
 */
type Action = keyof typeof paths

/**
 * Draws each path and puts the prefix before its name, so "scan" becomes "action-scan" or
 * "logo-scan". The cast restores the exact keys, which Object.fromEntries widens to string.
 */
const pictures = <Prefix extends string>(prefix: Prefix, draw: (path: string) => string) =>
  Object.fromEntries(Object.entries(paths).map(([name, path]) => [`${prefix}-${name}`, draw(path)])) as Record<
    `${Prefix}-${Action}`,
    string
  >

/**
 * For a logo, the grid is doubled to 48 units and starts at 24, so it fills the middle of the 96
 * units, from 24 to 72.
 */
export const actions = {
  ...pictures('action', path => picture(24, 24, line(path, violet, 2))),
  /** The same icons as logos, for lists that also contain the logos of companies. */
  ...pictures('logo', path => picture(96, 96, disc(48, 48, 48, haze), at(24, 24, line(path, violet, 2), 2))),
}
