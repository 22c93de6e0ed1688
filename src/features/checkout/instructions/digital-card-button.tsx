import { DsButton } from '../../../design-system/button/ds-button'
import { openInHost } from './open-in-host'

/** The host shows the user's card, whose number the steps ask for. */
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
