/** Maps the names of text styles that the backend uses to design tokens. */
export const sduiTextStyles = {
  display1: 'text40ExtraBold',
  h1Heavy: 'text40ExtraBold',
  title1: 'text40ExtraBold',
  display2: 'text40Bold',
  h1Bold: 'text40Bold',
  display3: 'text40Regular',
  h1Regular: 'text40Regular',
  title2: 'text40Regular',
  display4: 'text32ExtraBold',
  h2Heavy: 'text32ExtraBold',
  title3: 'text32ExtraBold',
  display5: 'text32Bold',
  h2Bold: 'text32Bold',
  display6: 'text32Regular',
  h2Regular: 'text32Regular',
  title4: 'text32Regular',
  hugeTitle1: 'text48ExtraBold',
  hugeTitle2: 'text48Regular',
  title5: 'text26ExtraBold',
  title6: 'text26Regular',
  title7: 'text24ExtraBold',
  h4Bold: 'text24Bold',
  title8: 'text24Regular',
  headline1: 'text20ExtraBold',
  headline2: 'text20Regular',
  body1: 'text16Bold',
  body2: 'text16Regular',
  caption1: 'text14Bold',
  caption2: 'text14Regular',
  caption2Bold: 'text12Bold',
  caption3: 'text12Bold',
  caption2Regular: 'text12Regular',
  caption4: 'text12Regular',
  subhead1: 'text10BoldSpaced',
  subhead2: 'text10RegularSpaced',
  label1: 'text10Bold',
  label2: 'text10Regular',
  footnote1: 'text8Regular',
  disclaimer: 'text6Regular',
} as const
export type SduiTextStyle = keyof typeof sduiTextStyles

/** Returns the value of the CSS property `font` for a text style from the backend. */
export const sduiTextStyle = (name: string | undefined, fallback: SduiTextStyle = 'display1') =>
  `var(--${sduiTextStyles[isSduiTextStyle(name) ? name : fallback].replace('Spaced', '')})`

export const isSduiTextStyle = (name: string | undefined): name is SduiTextStyle =>
  name !== undefined && Object.hasOwn(sduiTextStyles, name)
