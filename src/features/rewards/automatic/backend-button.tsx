import type { ComponentProps } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { parseColorPair } from '../offer-colors'
import type { BackendButtonModel } from './records'

type Props = Omit<ComponentProps<typeof DsButton>, 'children'> & { readonly model: BackendButtonModel }

/** A button whose text and colors come from the backend. */
export const BackendButton = ({ model: { title, style }, ...props }: Props) => (
  <DsButton {...props} {...parseColorPair(style.titleColor, style.backgroundColor)}>
    {title}
  </DsButton>
)

/** The backend hides a button by omitting its colors. */
export const isVisible = ({ style }: BackendButtonModel) => Boolean(style.titleColor && style.backgroundColor)
