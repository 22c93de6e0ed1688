type Alignment = 'start' | 'center' | 'end' | 'justify'

/** The words for where a text stands in its field. */
export const alignments: Readonly<Record<string, Alignment | undefined>> = {
  start: 'start',
  left: 'start',
  end: 'end',
  right: 'end',
  center: 'center',
  justify: 'justify',
}
