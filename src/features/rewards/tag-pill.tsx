import { Chip } from '../../design-system/chip/chip'
import { colorForToken } from '../../design-system/tokens/colors'
import type { Tag } from './missions/records'

/** A word on a mission or a promotion, in the backend's colours. */
export const TagPill = ({ tag: { text, textColor, backgroundColor } }: { tag: Tag }) => (
  <Chip
    radius={100}
    look={{
      textColor: colorForToken(textColor),
      backgroundColor: colorForToken(backgroundColor),
      borderColor: 'transparent',
      font: 'var(--text10Bold)',
    }}
  >
    {text}
  </Chip>
)
