import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { DsIconButton } from './ds-icon-button'

interface CloseButtonProps {
  onPress: Press
  size?: number
  radius?: number
  className?: string
}

export const CloseButton = (button: CloseButtonProps) => (
  <DsIconButton {...button} icon="filledClose" label={names[currentCopyLanguage]} background="transparent" />
)

const names = { es: 'Cerrar', en: 'Close', pt: 'Fechar' }
