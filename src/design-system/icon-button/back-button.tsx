import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { DsIconButton } from './ds-icon-button'

export const BackButton = (button: { onPress: Press; className?: string }) => (
  <DsIconButton
    {...button}
    icon="filledArrowBackAnd"
    label={backLabels[currentCopyLanguage]}
    background="transparent"
  />
)

/** How the way back to the page below is called, whatever sign it has. */
export const backLabels = { es: 'Volver', en: 'Back', pt: 'Voltar' }
