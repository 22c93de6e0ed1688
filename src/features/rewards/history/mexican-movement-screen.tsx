import type { ComponentProps } from 'react'
import type { CopyTexts } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { TransactionDetailView } from '../../../design-system/result/transaction-detail-view'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { useCountry, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { TransactionDetailModuleCopiesMx } from '../copies-mx'
import { mexico } from '../market'
import { useMexicanFeatureFlags } from '../mexican-feature-flags'
import type { RewardsMovement } from '../records'
import { comesFromCampaigns, type RelatedCampaign, relatedCampaigns } from './campaigns'

/** Details of earned or redeemed cashback, in Mexico. */
export default function MexicanMovementScreen({ input: movement }: { input: RewardsMovement }) {
  const copy = useCopy(TransactionDetailModuleCopiesMx)
  const { page } = usePage()
  const helpDeeplink = useMexicanFeatureFlags().movementDetailDeeplink.trim()
  // If this request fails, the screen doesn't show the campaigns.
  const { data } = useBackendQuery(relatedCampaigns(mexico, movement), {
    enabled: comesFromCampaigns(movement),
  })
  useTrackView('ZELP_REWARDS_TRX_DETAIL_VIEWED')

  return (
    <TransactionDetailView
      imageUrl={movement.icon}
      {...presentations[movement.kind](movement, copy)}
      bottomButton={
        helpDeeplink
          ? {
              label: copy.help,
              icon: 'transactionReport3',
              onPress: () => refetchOnReturn(launchDeeplink(helpDeeplink)),
            }
          : undefined
      }
      onClose={() => page.goBack()}
    >
      {data && data.campaigns.length > 0 && <Campaigns title={copy.campaigns} campaigns={data.campaigns} />}
    </TransactionDetailView>
  )
}

type Texts = CopyTexts<typeof TransactionDetailModuleCopiesMx>
type Presentation = Omit<ComponentProps<typeof TransactionDetailView>, 'imageUrl' | 'onClose'>

const highlightColor = 'var(--brandWeak)'
const withoutPlus = (amount: string) => amount.replaceAll('+', '')

const statusStyles = {
  approved: { text: 'subtitleApproved', textColor: 'var(--inkStrong)', background: highlightColor },
  pending: { text: 'subtitlePending', textColor: 'var(--warningText)', background: 'var(--warningWeak)' },
  rejected: { text: 'subtitleRejected', textColor: 'var(--errorText)', background: 'var(--negativeWeak)' },
} as const

const statusOf = ({ status, statusType }: RewardsMovement, copy: Texts) => ({
  text: status || copy[statusStyles[statusType].text],
  color: statusStyles[statusType].textColor,
})

function presentEarned(movement: RewardsMovement, copy: Texts): Presentation {
  const { name, createdAt, value, amount, statusType, movementType } = movement
  const isWelcome = movementType === 'welcomeBonus'
  return {
    imageBackgroundColor: isWelcome ? highlightColor : undefined,
    heading: { text: isWelcome ? copy.titleWelcomeBonus : name },
    amount: { text: withoutPlus(value) },
    caption:
      statusType === 'approved' ? { text: copy.subtitleCashback, color: 'var(--brandText)' } : statusOf(movement, copy),
    banner: isWelcome ? { text: copy.notificationWelcomeBonus, color: highlightColor } : undefined,
    details: [
      [copy.date, createdAt],
      [copy.origin, name],
      [copy.total, withoutPlus(amount)],
    ],
  }
}

const redeemTargets: { readonly [type in RewardsMovement['movementType']]?: keyof Texts } = {
  redeemWallet: 'targetAccount',
  redeemCredits: 'targetCredits',
}

function presentRedeemed(movement: RewardsMovement, copy: Texts): Presentation {
  const { createdAt, value, description, statusType, movementType } = movement
  const status = statusOf(movement, copy)
  const { textColor, background } = statusStyles[statusType]
  const target = redeemTargets[movementType]
  const isCard = movementType === 'redeemCreditCard'
  return {
    imageBackgroundColor: highlightColor,
    heading: { text: isCard ? copy.titleRedeemCreditCard : copy.titleTransfer },
    amount: { text: value, color: statusType === 'rejected' ? 'var(--quietText)' : undefined },
    caption: status,
    banner:
      isCard || !description ? undefined : { text: description, color: background, textColor, iconColor: textColor },
    details: [
      [copy.date, createdAt],
      [copy.transferStatus, isCard ? status.text : undefined],
      [copy.paymentMethod, isCard ? 'Cashback' : undefined],
      [copy.target, target && copy[target]],
    ],
  }
}

function presentAdjusted(movement: RewardsMovement, copy: Texts): Presentation {
  const { name, createdAt, value, amount, description, movementType } = movement
  const status = statusOf(movement, copy)
  return {
    imageBackgroundColor: highlightColor,
    heading: { text: copy.titleVoid },
    amount: { text: withoutPlus(value) },
    caption: status,
    banner: description ? { text: description, color: highlightColor } : undefined,
    details:
      movementType === 'manualVoid'
        ? [[copy.date, createdAt]]
        : [
            [copy.date, createdAt],
            [copy.origin, name],
            [copy.total, amount],
            [copy.purchaseStatus, status.text],
          ],
  }
}

const presentations = {
  defaultType: presentEarned,
  accumulate: presentEarned,
  multicampaign: presentEarned,
  redeem: presentRedeemed,
  voidOrRefund: presentAdjusted,
}

const rowStyle = { divider: false, background: 'transparent', paddingInline: '24px', paddingBlock: '12px' }

function Campaigns({ title, campaigns }: { title: string; campaigns: readonly RelatedCampaign[] }) {
  const { currency } = useCountry()
  const brand = 'var(--fixedBrand)'
  return (
    <>
      <ListItem {...rowStyle} leading={<DsIcon name="cashback" color={brand} />}>
        <ListItemText color={brand}>{title}</ListItemText>
      </ListItem>
      {Array.from(campaigns.entries(), ([index, campaign]) => (
        <ListItem
          key={index}
          {...rowStyle}
          value={<ListItemText color={brand}>{AmountFormatter(campaign.amount, currency)}</ListItemText>}
        >
          <ListItemText>{campaign.title}</ListItemText>
        </ListItem>
      ))}
    </>
  )
}
