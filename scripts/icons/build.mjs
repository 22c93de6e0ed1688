// Builds the two icon fonts and icon-names.ts from glyphs.json. The required packages are installed in .cache/icons, so that they aren't
// dependencies of the project. /dev-host/catalogue/ shows all icons with their names.
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { fileURLToPath } from 'node:url'
import { drawings } from './drawings.mjs'

const root = fileURLToPath(new URL('../../', import.meta.url))
const cache = `${root}.cache/icons/`
const target = `${root}src/design-system/icons/`
const tools = ['@material-symbols/svg-400@0.48.2', 'canvaskit-wasm@0.42.0', 'svg2ttf@6.1.0', 'wawoff2@2.0.1']

mkdirSync(cache, { recursive: true })
execFileSync('npm', ['install', '--no-save', '--no-package-lock', '--prefer-offline', '--prefix', cache, ...tools])
const require = createRequire(cache)
const { Path, PathBuilder, PathOp, StrokeCap, StrokeJoin } = await require('canvaskit-wasm')()
const svg2ttf = require('svg2ttf')
const { compress } = require('wawoff2')

const firstCodePoint = 0xf101
const em = 960
const fonts = JSON.parse(readFileSync(new URL('glyphs.json', import.meta.url), 'utf8'))
const files = { FilledIcons: 'filled-icons.woff2', OutlineIcons: 'outline-icons.woff2' }

for (const [font, glyphs] of Object.entries(fonts)) {
  const style = font === 'FilledIcons' ? '-fill' : ''
  const outlines = Object.values(glyphs).map(glyph => outline(glyph + style))
  writeFileSync(target + files[font], await compress(trueType(font, outlines)))
}
writeFileSync(`${target}icon-names.ts`, iconNames())

/** Returns the outline of a glyph in font units. The SVG grid of 24 units is scaled to one em, and the y axis is flipped. */
function outline(glyph) {
  const path = drawings[glyph] ? merge(drawings[glyph]) : symbol(glyph)
  return transformed(path, [em / 24, 0, 0, 0, -em / 24, em]).toSVGString()
}

/** Merges the parts of a drawing into one path. A part with `cut` is subtracted from the parts before it. */
function merge(parts) {
  const merged = parts
    .flat(Infinity)
    .reduce(
      (path, part) => Path.MakeFromOp(path, shape(part), part.cut ? PathOp.Difference : PathOp.Union),
      Path.MakeFromSVGString(''),
    )
  return withHoles(merged)
}

function shape({ symbol: name, line, area, width }) {
  if (name) return symbol(name)
  if (area) return Path.MakeFromSVGString(area)
  return Path.MakeFromSVGString(line).makeStroked({ width, cap: StrokeCap.Round, join: StrokeJoin.Round })
}

/** Reverses the contours of holes, because fonts would fill them otherwise. Skia's `makeAsWinding` gets some of them wrong. */
function withHoles(path) {
  const contours = path
    .toSVGString()
    .match(/M[^M]+/g)
    .map(d => ({ d, path: Path.MakeFromSVGString(d) }))
  const directed = contours.map(({ d, path }) => {
    const enclosing = contours.filter(other => other.path !== path && other.path.contains(...path.getPoint(0)))
    return isClockwise(d) === (enclosing.length % 2 === 0) ? d : reversed(d)
  })
  return Path.MakeFromSVGString(directed.join(''))
}

function isClockwise(d) {
  const points = pointsOf(d)
  const next = i => points[(i + 1) % points.length]
  return points.reduce((area, [x, y], i) => area + x * next(i)[1] - next(i)[0] * y, 0) > 0
}

function pointsOf(d) {
  return d.match(/[-\d.e]+ [-\d.e]+/g).map(point => point.split(' ').map(Number))
}

function reversed(d) {
  const points = pointsOf(d).reverse()
  const takePoints = count => points.splice(0, count).join(' ')
  const pointCount = { L: 1, Q: 2, C: 3 }
  const start = takePoints(1)
  return `M${start}${(d.match(/[LQC]/g) ?? [])
    .reverse()
    .map(verb => verb + takePoints(pointCount[verb]))
    .join('')}Z`
}

function symbol(name) {
  const svg = readFileSync(`${cache}node_modules/@material-symbols/svg-400/rounded/${name}.svg`, 'utf8')
  const [, d] = svg.match(/ d="([^"]+)"/)
  return transformed(Path.MakeFromSVGString(d), [1 / 40, 0, 0, 0, 1 / 40, 24])
}

function transformed(path, matrix) {
  return new PathBuilder().addPath(path, matrix).snapshot()
}

function trueType(font, outlines) {
  const glyphs = outlines.map((d, i) => `<glyph unicode="&#${firstCodePoint + i};" d="${d}"/>`)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${font}" horiz-adv-x="${em}"><font-face font-family="${font}" units-per-em="${em}" ascent="${em}" descent="0"/><missing-glyph/>${glyphs.join('')}</font></defs></svg>`
  const copyright = 'Built from Material Symbols, Apache License 2.0'
  return svg2ttf(svg, { copyright, description: font, url: 'https://fonts.google.com/icons', ts: 0 }).buffer
}

function iconNames() {
  const names = font =>
    `[\n${Object.keys(fonts[font])
      .map(name => `  '${name}',\n`)
      .join('')}] as const`
  return `// Written by scripts/icons/build.mjs, in the order of the fonts' code points.

export const filledIconNames = ${names('FilledIcons')}

export const outlineIconNames = ${names('OutlineIcons')}

export type FilledIconName = (typeof filledIconNames)[number]
export type OutlineIconName = (typeof outlineIconNames)[number]
export type IconName = FilledIconName | OutlineIconName
`
}
