import type { ComponentProps } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { parseColorPair } from '../offer-colors'
import type { RuleButtonModel } from './records'

type Props = Omit<ComponentProps<typeof DsButton>, 'children'> & { readonly of: RuleButtonModel }

/** A button whose words and colours come from the backend. */
export const RuleButton = ({ of: { title, style }, ...button }: Props) => (
  <DsButton {...button} {...parseColorPair(style.titleColor, style.backgroundColor)}>
    {title}
  </DsButton>
)

/** Where a button may be left out, the backend leaves out its colours. */
export const hasColors = ({ style }: RuleButtonModel) => Boolean(style.titleColor && style.backgroundColor)
