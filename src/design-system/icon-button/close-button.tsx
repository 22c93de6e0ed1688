import { currentCopyLanguage } from '../../copies/language'
import type { PressHandler } from '../press/use-press'
import { backLabels } from './back-button'
import { DsIconButton } from './ds-icon-button'

interface CloseButtonProps {
  onPress: PressHandler
  iconSize?: number
  size?: number
  /** Transparent by default. Set a color if the button is on top of an image. */
  background?: string
  className?: string
  /** Sets the accessible name to "Back" instead of "Close". */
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
