import { TaggedRichText } from './tagged-rich-text'

export const Bold = () => <TaggedRichText text="Gana <b>2% de cashback</b><br>en todas tus compras" />
