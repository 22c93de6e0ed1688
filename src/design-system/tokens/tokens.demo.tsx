import { color, colorTokens } from './colors'
import styles from './tokens.demo.module.css'

export const Colors = () => (
  <ul className={styles.colors}>
    {colorTokens.map(token => (
      <li key={token} style={{ '--color': color(token) }}>
        {token}
      </li>
    ))}
  </ul>
)

const textStyles = {
  Regular: [6, 8, 10, 12, 14, 16, 20, 24, 26, 32, 40, 48],
  Bold: [10, 12, 14, 16, 20, 24, 26, 32, 40],
  ExtraBold: [20, 24, 26, 32, 40, 48],
}

export const TextStyles = () => (
  <ul className={styles.texts}>
    {Object.entries(textStyles).flatMap(([weight, sizes]) =>
      sizes.map(size => (
        <li key={weight + size} style={{ font: `var(--text${size}${weight})` }}>
          text{size}
          {weight}
        </li>
      )),
    )}
  </ul>
)
