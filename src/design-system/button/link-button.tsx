import type { ComponentProps } from 'react'
import { DsButton } from './ds-button'
import styles from './link-button.module.css'

/** Leads on from what it stands beside: words in the colour of the brand. */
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
