import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { DsIconButton } from './ds-icon-button'

interface CloseButtonProps {
  onPress: Press
  size?: number
  radius?: number
  /** Where it lies on a picture. */
  background?: string
  className?: string
}

export const CloseButton = ({ background = 'transparent', ...button }: CloseButtonProps) => (
  <DsIconButton {...button} icon="filledClose" label={names[currentCopyLanguage]} background={background} />
)

const names = { es: 'Cerrar', en: 'Close', pt: 'Fechar' }
