import { DsButton } from '../../../design-system/button/ds-button'
import { openInHost } from './open-in-host'

/** Opens the host's page with the user's card, because the instructions require the card number. */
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
