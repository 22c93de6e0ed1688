import { type ColorToken, color } from '../../../design-system/tokens/colors'
import { hexColor } from '../../../design-system/tokens/hex-color'

/** Maps the color names that the backend uses to design tokens. */
export const sduiColors = {
  brandA: 'foundationBrandA',
  brandB: 'foundationBrandB',
  positive: 'foundationPositive',
  warning: 'foundationWarning',
  negative: 'foundationNegative',
  primaryA: 'foundationPrimaryA',
  primaryB: 'foundationPrimaryB',
  secondaryAccentA: 'secondaryAccentA',
  secondaryAccentB: 'secondaryAccentB',
  secondaryAccentC: 'secondaryAccentC',
  secondaryAccentD: 'secondaryAccentD',
  secondaryAccentE: 'secondaryAccentE',
  secondaryAccentF: 'secondaryAccentF',
  secondaryOverlayA: 'secondaryOverlayA',
  secondaryOverlayB: 'secondaryOverlayB',
  tertiaryAccentA: 'tertiaryAccentA',
  tertiaryAccentB: 'tertiaryAccentB',
  tertiaryAccentC: 'tertiaryAccentC',
  tertiaryAccentD: 'tertiaryAccentD',
  tertiaryAccentE: 'tertiaryAccentE',
  grayContentA: 'coreGraysContentA',
  grayContentB: 'coreGraysContentB',
  grayContentC: 'coreGraysContentC',
  grayContentD: 'coreGraysContentD',
  grayContentE: 'coreGraysContentE',
  grayDarkContentA: 'secondaryOverlayA',
  grayDarkContentB: 'coreGraysContentB',
  grayDarkContentC: 'coreGraysContentC',
  grayDarkContentD: 'coreGraysContentD',
  grayDarkContentE: 'coreGraysContentE',
  borderTransparent: 'coreBordersBorderTransparent',
  borderOpaque: 'coreBordersBorderOpaque',
  materialRegular: 'coreMaterialsRegular',
  materialThick: 'coreMaterialsThick',
  materialThin: 'coreMaterialsThin',
  materialUltraThin: 'coreMaterialsUltrathin',
  pastelA: 'corePastelsPastelA',
  pastelB: 'corePastelsPastelB',
  pastelC: 'corePastelsPastelC',
  pastelD: 'corePastelsPastelD',
  pastelE: 'corePastelsPastelE',
  pastelF: 'corePastelsPastelF',
  pastelG: 'corePastelsPastelG',
  pastelH: 'corePastelsPastelH',
  pastelI: 'corePastelsPastelI',
  pastelJ: 'corePastelsPastelJ',
  pastelK: 'corePastelsPastelK',
  pastelL: 'corePastelsPastelL',
  pastelM: 'corePastelsPastelM',
  pastelN: 'corePastelsPastelN',
  pastelO: 'corePastelsPastelO',
  transparent: 'transparent',
  chartTeal04: 'chartTeal04',
  skeletonWeak: 'skeletonWeak',
  chartGreen01: 'chartGreen01',
  chartGreen02: 'chartGreen02',
  chartGreen03: 'chartGreen03',
  inkStrong: 'inkStrong',
  inkStandard: 'inkStandard',
  inkWeak: 'inkWeak',
  warningWeak: 'warningWeak',
  inkError: 'inkError',
} satisfies Record<string, ColorToken>

export type SduiColor = keyof typeof sduiColors

export const sduiColor = (name: string | undefined, fallback: SduiColor = 'primaryB') =>
  color(sduiColors[isSduiColor(name) ? name : fallback])

/** Returns the CSS color for a color name or a hex code such as "#FF441F", otherwise `undefined`. */
export const sduiColorOrHex = (text: string | undefined) =>
  hexColor(text) ?? (isSduiColor(text) ? sduiColor(text) : undefined)

export const isSduiColor = (name: string | undefined): name is SduiColor =>
  name !== undefined && Object.hasOwn(sduiColors, name)
