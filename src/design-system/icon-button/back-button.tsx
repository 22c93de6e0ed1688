import { currentCopyLanguage } from '../../copies/language'
import type { PressHandler } from '../press/use-press'
import { DsIconButton } from './ds-icon-button'

export const BackButton = (button: { onPress: PressHandler; className?: string }) => (
  <DsIconButton
    {...button}
    icon="filledArrowBackAnd"
    label={backLabels[currentCopyLanguage]}
    background="transparent"
  />
)

export const backLabels = { es: 'Volver', en: 'Back', pt: 'Voltar' }
