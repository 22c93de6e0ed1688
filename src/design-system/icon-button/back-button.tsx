import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { DsIconButton } from './ds-icon-button'

export const BackButton = (button: { onPress: Press; className?: string }) => (
  <DsIconButton {...button} icon="filledArrowBackAnd" label={names[currentCopyLanguage]} background="transparent" />
)

const names = { es: 'Volver', en: 'Back', pt: 'Voltar' }
