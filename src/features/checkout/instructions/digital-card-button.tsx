import { DsButton } from '../../../design-system/button/ds-button'
import { openInHost } from './open-in-host'

/** Button that opens the host's screen with the user's card number. */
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
