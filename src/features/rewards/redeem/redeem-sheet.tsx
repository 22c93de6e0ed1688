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
import { useMarket } from '../market'

const copies = { otherMarkets: RedeemModalCopies, mexico: RedeemModalCopiesMx }

export interface RedeemOption {
  /** Code of the option for analytics, such as "REDEEM_RC". */
  readonly code: string
  readonly title: string
  readonly image: ReactNode
  /** True if the balance is too low for this option. */
  readonly isBelowMinimum?: boolean
  readonly onSelect: () => unknown
}

/** `unavailable` is the reason why there are no options, for analytics. */
export type RedeemOptionsState = 'loading' | { readonly unavailable: string } | readonly RedeemOption[]

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly options: RedeemOptionsState
  readonly imageKey?: string
  readonly size?: ListItemSize
}

/** Lets the user choose how to redeem cashback. */
export function RedeemSheet({ options, imageKey, size, ...sheet }: Props) {
  const copy = useCopy(copies[useMarket().name])
  const overline = 'title' in copy ? copy.title : undefined

  if (options === 'loading') return <SheetContainer skeleton label={copy.subtitleEnabled} {...sheet} />
  if ('unavailable' in options) {
    return (
      <SheetContainer
        floating
        overline={overline}
        title={copy.subtitleDisabled}
        imageKey="ZELPY-REWARDS-REDEEM-LIMIT"
        {...sheet}
      >
        <TrackOpening params={{ ERROR_MESSAGE: options.unavailable }} />
        <p>{copy.disabledBody}</p>
        <SheetButtons>
          <DsButton onPress={sheet.onClose}>{copy.agreed}</DsButton>
        </SheetButtons>
      </SheetContainer>
    )
  }
  return (
    <SheetContainer floating overline={overline} title={copy.subtitleEnabled} imageKey={imageKey} {...sheet}>
      <TrackOpening params={{ OPTIONS: `[${options.map(({ code }) => code).join(', ')}]` }} />
      {Array.from(options.entries(), ([index, { title, image, isBelowMinimum, onSelect }]) => (
        <ListItem
          key={index}
          size={size}
          paddingInline="0px"
          divider={index < options.length - 1}
          leading={image}
          trailing={<DsIcon name="filledChevronRight" color={isBelowMinimum ? 'var(--quietText)' : undefined} />}
          onPress={() => {
            sheet.onClose()
            return onSelect()
          }}
        >
          <ListItemText color={isBelowMinimum ? 'var(--quietText)' : undefined}>{title}</ListItemText>
        </ListItem>
      ))}
    </SheetContainer>
  )
}

/** Returns true while data is loading and no options are visible yet. */
export function useIsSheetLoading(open: boolean, queries: readonly Pick<UseQueryResult, 'isFetching'>[]): boolean {
  const [hasShownOptions, setHasShownOptions] = useState(false)
  const isFetching = queries.some(({ isFetching }) => isFetching)
  const showsOptions = open && (hasShownOptions || !isFetching)
  if (showsOptions !== hasShownOptions) setHasShownOptions(showsOptions)
  return isFetching && !showsOptions
}

/** Sends an analytics event each time the sheet opens. */
function TrackOpening({ params }: { params: Readonly<Record<string, string>> }) {
  const { page } = usePage()
  const { track } = useMarket()
  const mountId = useId()
  useEffect(() => page.runOnce(mountId, () => track('ZELP_REWARDS_REDEEM_CASHBACK_MODAL_VIEWED', params)))
  return null
}
