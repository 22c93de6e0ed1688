import { list, record, text } from '../../../records'

export class PrefixSelectorArgs extends record('PrefixSelectorArgs', {
  title: text,
  prefixes: list(text),
  /** Empty while none is chosen. */
  chosen: text.or(''),
}) {}
