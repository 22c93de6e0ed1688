const dark = { name: 'dark', margin: { left: 24, right: 24 }, padding: { top: 16 } } as const
const bordered = { ...dark, name: 'bordered' } as const
const rounded = { name: 'rounded', margin: { left: 12, top: 12, right: 12, bottom: 12 }, padding: {} } as const
const flat = { name: 'flat', margin: { left: 24, top: 20, right: 24 }, padding: { left: 16, right: 16 } } as const

/** The style variants of cards, keyed by the backend's names. */
export const cardStyles = {
  sectionShadowContainer: rounded,
  darkContainer: dark,
  lightGrayContainer: bordered,
  whiteContainer: bordered,
  shortcutContainer: flat,
}
