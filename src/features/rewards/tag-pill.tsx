import { Chip } from '../../design-system/chip/chip'
import type { Tag } from './missions/records'
import { parseColorPair } from './offer-colors'

/** A word on a mission or a promotion, in the backend's colours. */
export const TagPill = ({ tag: { text, textColor, backgroundColor } }: { tag: Tag }) => (
  <Chip
    radius={100}
    look={{
      ...parseColorPair(textColor, backgroundColor),
      borderColor: 'transparent',
      font: 'var(--text10Bold)',
    }}
  >
    {text}
  </Chip>
)
