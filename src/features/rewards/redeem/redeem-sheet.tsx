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
  /** True if the balance is below the option's minimum amount. The user can still open the option, which then shows the minimum. */
  readonly isBelowMinimum?: boolean
  readonly onSelect: () => unknown
}

/** `unavailable` is the reason why there are no options, for analytics. */
export type RedeemOptionsState = 'loading' | { readonly unavailable: string } | readonly RedeemOption[]

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly options: RedeemOptionsState
  /** Image at the top edge of the sheet. Hidden if no option is available. */
  readonly imageKey?: string
  /** Size of the list items. Options with large images need larger ones. */
  readonly size?: ListItemSize
}

/** Lets the user select a redeem option. If there are none, explains that cashback can't be redeemed at the moment. */
export function RedeemSheet({ options, imageKey, size, ...sheet }: Props) {
  const copy = useCopy(copies[useMarket().name])
  const overline = 'title' in copy ? copy.title : undefined

  if (options === 'loading') return <SheetContainer skeleton {...sheet} />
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

/** Returns true until the latest balance has loaded. Redeem options that are already visible stay visible during a refetch. */
export function useIsSheetLoading(open: boolean, queries: readonly Pick<UseQueryResult, 'isFetching'>[]): boolean {
  const [hasShownOptions, setHasShownOptions] = useState(false)
  const isFetching = queries.some(({ isFetching }) => isFetching)
  const showsOptions = open && (hasShownOptions || !isFetching)
  if (showsOptions !== hasShownOptions) setHasShownOptions(showsOptions)
  return isFetching && !showsOptions
}

/** Sends an analytics event each time the sheet opens, as soon as its content has loaded. */
function TrackOpening({ params }: { params: Readonly<Record<string, string>> }) {
  const { page } = usePage()
  const { track } = useMarket()
  const mountId = useId()
  useEffect(() => page.runOnce(mountId, () => track('ZELP_REWARDS_REDEEM_CASHBACK_MODAL_VIEWED', params)))
  return null
}
