import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { backLabels } from './back-button'
import { DsIconButton } from './ds-icon-button'

interface CloseButtonProps {
  onPress: Press
  size?: number
  radius?: number
  /** Where it lies on a picture. */
  background?: string
  className?: string
  /** It closes a page, so it leads back to the one below. */
  back?: boolean
}

export const CloseButton = ({ background = 'transparent', back = false, ...button }: CloseButtonProps) => (
  <DsIconButton
    {...button}
    icon="filledClose"
    label={(back ? backLabels : names)[currentCopyLanguage]}
    background={background}
  />
)

const names = { es: 'Cerrar', en: 'Close', pt: 'Fechar' }
