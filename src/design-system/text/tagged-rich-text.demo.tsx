import { DesignLabelValueText } from './design-label-value-text'
import { TaggedRichText } from './tagged-rich-text'

export const Bold = () => (
  <p>
    <TaggedRichText text="Gana <b>2% de cashback</b><br>en todas tus compras" />
  </p>
)

export const ShrunkToFit = () =>
  [
    'Tu saldo es de <b>$1,250.00</b>',
    'Con tus compras de este mes ya ganaste <b>$1,250.00 de cashback</b> y todavía puedes ganar otros <b>$3,750.00</b> si pagas con tu tarjeta hasta el 30 de septiembre',
  ].map(text => (
    <DesignLabelValueText key={text} text={text} font="var(--text16Regular)" boldFont="var(--text32Bold)" />
  ))
