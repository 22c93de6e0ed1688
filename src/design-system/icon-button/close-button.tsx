import { currentCopyLanguage } from '../../copies/language'
import type { Press } from '../press/use-press'
import { backLabels } from './back-button'
import { DsIconButton } from './ds-icon-button'

interface CloseButtonProps {
  onPress: Press
  size?: number
  radius?: number
  /** Makes the button visible on top of an image. Transparent by default. */
  background?: string
  className?: string
  /** Set for buttons that close a page. Screen readers then announce "Back" instead of "Close". */
  back?: boolean
}

export const CloseButton = ({ background = 'transparent', back = false, ...button }: CloseButtonProps) => (
  <DsIconButton
    {...button}
    icon="filledClose"
    label={(back ? backLabels : closeLabels)[currentCopyLanguage]}
    background={background}
  />
)

const closeLabels = { es: 'Cerrar', en: 'Close', pt: 'Fechar' }
