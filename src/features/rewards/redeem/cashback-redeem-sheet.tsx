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
import { profileOf } from '../country-profile'
import { generic } from '../edition'
import { balance } from '../requests'
import { destinationOf } from './destinations'
import { goToRedeem } from './go-to-redeem'
import { optionImage } from './option-image'
import type { RewardsNewAccountCard } from './records'
import { type RedeemOptionsState, RedeemSheet, useIsLoading } from './redeem-sheet'
import { accountValidation, redeemOptions, redeemValidation } from './requests'

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly config: CashbackRemoteConfig
}

/** Where cashback can go outside Mexico. Once the user has chosen, the host takes over. */
export function CashbackRedeemSheet({ config, ...sheet }: Props) {
  const [newAccount, offerNewAccount] = useState<RewardsNewAccountCard>()
  const targets = useRedeemOptions(sheet.open, config, offerNewAccount)
  return (
    <>
      <RedeemSheet options={targets} imageKey="ZELPY-HOME-CASHBACK" {...sheet} />
      <NewAccountSheet account={newAccount} onClose={() => offerNewAccount(undefined)} />
    </>
  )
}

function useRedeemOptions(
  open: boolean,
  { redeemEnable }: CashbackRemoteConfig,
  offerNewAccount: (account: RewardsNewAccountCard) => void,
): RedeemOptionsState {
  const { requiresAccountValidation } = profileOf(useCountry())
  // What has failed is asked for again each time the sheet opens.
  const asked = { enabled: redeemEnable, retryOnMount: true }
  const available = useBackendQuery(balance(generic), asked)
  const options = useBackendQuery(redeemOptions(), asked)
  const validation = useBackendQuery(redeemValidation(), asked)
  const account = useBackendQuery(accountValidation(), { ...asked, enabled: redeemEnable && requiresAccountValidation })

  if (useIsLoading(open, [available, options, validation, account])) return 'loading'
  const offered = options.data?.filter(({ state }) => state !== 'OFF' && state !== 'DISABLED') ?? []
  if (!available.isSuccess || !validation.data || account.isError || available.data.amount <= 0 || offered.length === 0)
    return { unavailable: 'Redeem options unavailable' }

  const cashback = available.data
  const least = validation.data
  return offered.map(option => ({
    code: option.reference,
    title: option.name,
    image: <OptionImage {...optionImage(option.icon)} />,
    onSelect: () =>
      // What goes to the user's own account needs one of the new kind.
      account.data && !account.data.hasNewAccount && destinationOf(option.reference).isOwnAccount
        ? offerNewAccount(account.data)
        : goToRedeem(option, cashback, least),
  }))
}

const OptionImage = ({ icon, imageUrl = '' }: ReturnType<typeof optionImage>) =>
  icon ? <DsIcon name={icon} /> : <CachedUrlImage url={imageUrl} width={24} height={24} placeholderIcon="cashback" />

/** Invites to open the account that cashback can go to. */
function NewAccountSheet({ account, onClose }: { account: RewardsNewAccountCard | undefined; onClose: () => void }) {
  const open = () => {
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
          <DsButton size="small" onPress={open}>
            {account.actionLabel}
          </DsButton>
        </SheetButtons>
      )}
    </SheetContainer>
  )
}
