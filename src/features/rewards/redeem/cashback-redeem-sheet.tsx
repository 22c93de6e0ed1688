import { useState } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { launchDeeplink, refetchOnReturn } from '../../../host-bridge/device'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { settingsFor } from '../country-settings'
import { otherMarkets } from '../market'
import { balance } from '../requests'
import { destinationFor } from './destinations'
import { goToRedeem } from './go-to-redeem'
import { optionImage } from './option-image'
import type { RewardsNewAccountCard } from './records'
import { type RedeemOptionsState, RedeemSheet, useIsSheetLoading } from './redeem-sheet'
import { accountValidation, redeemOptions, redeemValidation } from './requests'

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly config: CashbackRemoteConfig
}

/** Lets the user choose how to redeem cashback, in all countries except Mexico. */
export function CashbackRedeemSheet({ config, ...sheet }: Props) {
  const [newAccount, setNewAccount] = useState<RewardsNewAccountCard>()
  const options = useRedeemOptions(sheet.open, config, setNewAccount)
  return (
    <>
      <RedeemSheet options={options} imageKey="ZELPY-HOME-CASHBACK" {...sheet} />
      <NewAccountSheet account={newAccount} onClose={() => setNewAccount(undefined)} />
    </>
  )
}

function useRedeemOptions(
  open: boolean,
  { redeemEnabled }: CashbackRemoteConfig,
  offerNewAccount: (account: RewardsNewAccountCard) => void,
): RedeemOptionsState {
  const { requiresAccountValidation } = settingsFor(useCountry())
  // Failed requests are sent again each time the sheet opens.
  const queryOptions = { enabled: redeemEnabled, retryOnMount: true }
  const cashback = useBackendQuery(balance(otherMarkets), queryOptions)
  const options = useBackendQuery(redeemOptions(), queryOptions)
  const validation = useBackendQuery(redeemValidation(), queryOptions)
  const account = useBackendQuery(accountValidation(), {
    ...queryOptions,
    enabled: redeemEnabled && requiresAccountValidation,
  })

  if (useIsSheetLoading(open, [cashback, options, validation, account])) return 'loading'
  const enabledOptions = options.data?.filter(({ state }) => state !== 'OFF' && state !== 'DISABLED') ?? []
  if (
    !cashback.isSuccess ||
    !validation.data ||
    account.isError ||
    cashback.data.amount <= 0 ||
    enabledOptions.length === 0
  )
    return { unavailable: 'Redeem options unavailable' }

  const balanceData = cashback.data
  const minimum = validation.data
  return enabledOptions.map(option => ({
    code: option.reference,
    title: option.name,
    image: <OptionImage {...optionImage(option.icon)} />,
    onSelect: () =>
      // Users need a new type of account before they can transfer cashback.
      account.data && !account.data.hasNewAccount && destinationFor(option.reference).isOwnAccount
        ? offerNewAccount(account.data)
        : goToRedeem(option, balanceData, minimum),
  }))
}

const OptionImage = ({ icon, imageUrl = '' }: ReturnType<typeof optionImage>) =>
  icon ? <DsIcon name={icon} /> : <CachedUrlImage url={imageUrl} width={24} height={24} placeholderIcon="cashback" />

function NewAccountSheet({ account, onClose }: { account: RewardsNewAccountCard | undefined; onClose: () => void }) {
  const openAccount = () => {
    onClose()
    return refetchOnReturn(launchDeeplink(account?.deeplink ?? ''))
  }
  return (
    <SheetContainer
      floating
      open={account !== undefined}
      title={account?.title}
      imageKey="ZELPY-REWARDS-NEW-ACCOUNT"
      onClose={onClose}
    >
      <p>{account?.description}</p>
      {account?.deeplink && (
        <SheetButtons>
          <DsButton size="small" onPress={openAccount}>
            {account.actionLabel}
          </DsButton>
        </SheetButtons>
      )}
    </SheetContainer>
  )
}
