type Alignment = 'start' | 'center' | 'end' | 'justify'

/** Text alignments by the names that the backend uses. */
export const alignments: Readonly<Record<string, Alignment | undefined>> = {
  start: 'start',
  left: 'start',
  end: 'end',
  right: 'end',
  center: 'center',
  justify: 'justify',
}
