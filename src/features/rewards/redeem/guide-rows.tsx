import type { ReactNode } from 'react'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import styles from './guide-rows.module.css'

export const NoteRow = ({ icon, title, text }: { icon: IconName; title?: string; text: string }) => (
  <ListItem divider={false} leading={<DsIcon name={icon} />}>
    {title && <ListItemText font="var(--text14Bold)">{title}</ListItemText>}
    <ListItemText kind={title ? 'lineTwo' : undefined} color="var(--inkStrong)" maxLines={5}>
      <TaggedRichText text={text} />
    </ListItemText>
  </ListItem>
)

export const StepRow = ({ number, title, content }: { number: ReactNode; title: string; content?: string }) => (
  <ListItem divider={false} leading={<span className={styles.number}>{number}</span>}>
    <ListItemText>
      <TaggedRichText text={title} />
    </ListItemText>
    {content && (
      <ListItemText kind="lineTwo" color="var(--inkStrong)">
        <TaggedRichText text={content} />
      </ListItemText>
    )}
  </ListItem>
)

/** Shows what cashback looks like as a payment method in the checkout. */
export const CashbackPaymentMethod = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <DsCard className={styles.method} borderColor="var(--borderDefault)">
    <ListItem size="large" divider={false} background="transparent" leadingRadius={6} leading={<CashbackBadge />}>
      <ListItemText font="var(--text14Bold)">{title}</ListItemText>
      <ListItemText kind="lineTwo">{subtitle}</ListItemText>
    </ListItem>
  </DsCard>
)

const CashbackBadge = () => (
  <span className={styles.badge}>
    <span className={styles.tile}>
      <DsIcon name="cashback" size={20} />
    </span>
  </span>
)
