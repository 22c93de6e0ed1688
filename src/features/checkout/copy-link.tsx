import { LinkButton } from '../../design-system/button/link-button'
import type { PressHandler } from '../../design-system/press/use-press'

/** A copy button that looks like a link. */
export const CopyLink = ({ children, onPress }: { children: string; onPress: PressHandler }) => (
  <LinkButton icon="copy" font="var(--text14Bold)" onPress={onPress}>
    {children}
  </LinkButton>
)
