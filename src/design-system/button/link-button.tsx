import type { ComponentProps } from 'react'
import { DsButton } from './ds-button'
import styles from './link-button.module.css'

/** A text button in the brand color, for links to other pages. */
export const LinkButton = ({
  className = '',
  ...button
}: Omit<ComponentProps<typeof DsButton>, 'variant' | 'fitContent'>) => (
  <DsButton
    variant="label"
    size="small"
    fitContent
    textColor="var(--brandText)"
    className={`${styles.link} ${className}`}
    {...button}
  />
)
