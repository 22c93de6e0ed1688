import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import type { PressHandler } from '../../design-system/press/use-press'
import type { RewardsMovement } from './records'

/** A small text below the date. */
export interface MovementNote {
  readonly text: string
  readonly color: string
}

interface Props {
  readonly movement: RewardsMovement
  readonly notes?: readonly MovementNote[]
  readonly hideStatus?: boolean
  readonly onPress: PressHandler
}

export function MovementRow({ movement, notes = [], hideStatus = false, onPress }: Props) {
  const { name, createdAt, icon, value, isDebit } = movement
  const status = hideStatus ? undefined : statusLine(movement)

  return (
    <ListItem
      size="large"
      leading={<CachedUrlImage url={icon} width={48} height={48} placeholderIcon="cashback" />}
      value={
        <>
          <ListItemText font="var(--text14Bold)" color={isDebit ? undefined : 'var(--brandText)'} align="end">
            {value}
          </ListItemText>
          {status && (
            <ListItemText kind="lineTwo" color={status.color} align="end">
              {status.text}
            </ListItemText>
          )}
        </>
      }
      onPress={onPress}
    >
      <ListItemText font="var(--text14Bold)" maxLines={1}>
        {name}
      </ListItemText>
      <ListItemText kind="lineTwo" maxLines={1}>
        {createdAt}
      </ListItemText>
      {notes.map(
        ({ text, color }) =>
          text && (
            <ListItemText key={text} font="var(--text10Regular)" color={color} maxLines={1}>
              {text}
            </ListItemText>
          ),
      )}
    </ListItem>
  )
}

/** Returns the text below the amount of cashback: the status, or the total of the purchase if it is approved. */
function statusLine({ statusType, status, amount, isDebit }: RewardsMovement) {
  if (statusType === 'rejected') return { text: status || 'REJECTED', color: 'var(--errorText)' }
  if (statusType === 'pending') return { text: status || 'PENDING', color: 'var(--warningText)' }
  return isDebit ? undefined : { text: amount, color: undefined }
}
