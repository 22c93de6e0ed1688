import 'react'

/** Allows custom properties in the `style` of elements. */
declare module 'react' {
  interface CSSProperties {
    [customProperty: `--${string}`]: string | number | undefined
  }
}
