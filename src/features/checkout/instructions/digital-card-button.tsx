import { DsButton } from '../../../design-system/button/ds-button'
import { openInHost } from './open-in-host'

/** Opens a screen of the host app that shows the card number, which the user needs to follow the instructions. */
export const DigitalCardButton = ({ children }: { children: string }) => (
  <DsButton
    variant="secondary"
    icon="filledShow"
    iconFirst
    iconColor="var(--inkStrong)"
    borderColor="var(--coreGraysContentD)"
    onPress={() => openInHost('openPayCardInfoModule')}
  >
    {children}
  </DsButton>
)
