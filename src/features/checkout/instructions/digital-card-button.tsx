import { DsButton } from '../../../design-system/button/ds-button'
import { openInHost } from './open-in-host'

/** Opens a native screen of the host app with the card number, which the user needs for the payment. */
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
