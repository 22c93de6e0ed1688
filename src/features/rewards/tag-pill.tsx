import { Chip } from '../../design-system/chip/chip'
import type { Tag } from './missions/records'
import { parseColorPair } from './offer-colors'

/** A small label on a mission or promotion, with colors from the backend. */
export const TagPill = ({ tag: { text, textColor, backgroundColor } }: { tag: Tag }) => (
  <Chip
    radius={100}
    appearance={{
      ...parseColorPair(textColor, backgroundColor),
      borderColor: 'transparent',
      font: 'var(--text10Bold)',
    }}
  >
    {text}
  </Chip>
)
