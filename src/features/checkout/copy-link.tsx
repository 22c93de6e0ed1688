import { DsButton } from '../../design-system/button/ds-button'
import type { Press } from '../../design-system/press/use-press'

/** Copies the number that stands beside it. */
export const CopyLink = ({ children, onPress }: { children: string; onPress: Press }) => (
  <DsButton
    variant="label"
    size="small"
    fitContent
    icon="copy"
    font="var(--text14Bold)"
    textColor="var(--fixedBrand)"
    onPress={onPress}
  >
    {children}
  </DsButton>
)
