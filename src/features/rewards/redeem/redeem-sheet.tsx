import type { UseQueryResult } from '@tanstack/react-query'
import { type ReactNode, useEffect, useId, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ListItem, type ListItemSize, ListItemText } from '../../../design-system/list-item/list-item'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { RedeemModalCopies } from '../copies'
import { RedeemModalCopiesMx } from '../copies-mx'
import { useEdition } from '../edition'

const copies = { generic: RedeemModalCopies, mexican: RedeemModalCopiesMx }

/** Where the user's cashback can go. */
export interface RedeemOption {
  /** "REDEEM_RC" */
  readonly code: string
  readonly title: string
  readonly image: ReactNode
  /** There isn't enough cashback for it yet. It can be chosen all the same, and then says how much it takes. */
  readonly isBelowMinimum?: boolean
  readonly onSelect: () => unknown
}

/** The reason why nothing can be redeemed is for reports: the user reads the same about each. */
export type RedeemOptionsState = 'loading' | { readonly unavailable: string } | readonly RedeemOption[]

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly options: RedeemOptionsState
  /** Looks over the edge of the sheet, where there is something to choose. */
  readonly imageKey?: string
  /** Of each target's row, by its picture. */
  readonly size?: ListItemSize
}

/** Asks where the cashback shall go, or says that it can't go anywhere now. */
export function RedeemSheet({ options: targets, imageKey, size, ...sheet }: Props) {
  const copy = useCopy(copies[useEdition().name])
  const overline = 'title' in copy ? copy.title : undefined

  if (targets === 'loading') return <SheetContainer skeleton {...sheet} />
  if ('unavailable' in targets) {
    return (
      <SheetContainer
        floating
        overline={overline}
        title={copy.subtitleDisabled}
        imageKey="ZELPY-REWARDS-REDEEM-LIMIT"
        {...sheet}
      >
        <TrackOpening params={{ ERROR_MESSAGE: targets.unavailable }} />
        <p>{copy.disabledBody}</p>
        <SheetButtons>
          <DsButton onPress={sheet.onClose}>{copy.agreed}</DsButton>
        </SheetButtons>
      </SheetContainer>
    )
  }
  return (
    <SheetContainer floating overline={overline} title={copy.subtitleEnabled} imageKey={imageKey} {...sheet}>
      <TrackOpening params={{ OPTIONS: `[${targets.map(({ code }) => code).join(', ')}]` }} />
      {Array.from(
        targets.entries(),
        ([place, { title, image: picture, isBelowMinimum: isOutOfReach, onSelect: choose }]) => (
          <ListItem
            key={place}
            size={size}
            paddingInline="0px"
            divider={place < targets.length - 1}
            leading={picture}
            trailing={<DsIcon name="filledChevronRight" color={isOutOfReach ? 'var(--quietText)' : undefined} />}
            onPress={() => {
              sheet.onClose()
              return choose()
            }}
          >
            <ListItemText color={isOutOfReach ? 'var(--quietText)' : undefined}>{title}</ListItemText>
          </ListItem>
        ),
      )}
    </SheetContainer>
  )
}

/**
 * Whether the sheet still waits for what it offers: it opens with what is so now, such as the balance after a redeem. One that stands open
 * stays as it is while that is read anew.
 */
export function useIsLoading(open: boolean, data: readonly Pick<UseQueryResult, 'isFetching'>[]): boolean {
  const [stood, setStood] = useState(false)
  const isFetching = data.some(({ isFetching }) => isFetching)
  const stands = open && (stood || !isFetching)
  if (stands !== stood) setStood(stands)
  return isFetching && !stands
}

/** Reports each opening of the sheet, once what it says is there. */
function TrackOpening({ params }: { params: Readonly<Record<string, string>> }) {
  const { page } = usePage()
  const { track } = useEdition()
  const opening = useId()
  useEffect(() => page.runOnce(opening, () => track('ZELP_REWARDS_REDEEM_CASHBACK_MODAL_VIEWED', params)))
  return null
}
