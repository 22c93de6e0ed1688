import type { UseQueryResult } from '@tanstack/react-query'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { track } from '../../../host-bridge/tracking'
import { AsyncView } from '../../../screen-kit/async-view'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { endVisit } from '../../../screen-kit/navigation/route'
import { useBackHandler, usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { copyToClipboard, share } from '../../../screen-kit/share'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { ReferralCodeActionCopies, ReferralsHomeModuleCopies } from '../copies'
import { otherMarkets } from '../market'
import styles from './classic-referrals-home.module.css'
import { FriendsPreview } from './friends-preview'
import { InviteButton } from './invite-button'
import type { ReferralsPage } from './records'
import { homeReferrals, referralOptions, referrals } from './requests'
import { TermsLink } from './terms-link'
import { TotalRow } from './total-row'

interface Props {
  readonly showsFriends: boolean
  /** URL of the terms, or undefined to hide the link. */
  readonly termsPath: string | undefined
}

/** The referrals page before its redesign. */
export function ClassicReferralsHome({ showsFriends, termsPath }: Props) {
  const copy = useCopy(ReferralsHomeModuleCopies)
  const { page } = usePage()
  const total = useBackendQuery(homeReferrals(otherMarkets))
  const friends = useBackendQuery(referrals(otherMarkets, 3), { enabled: showsFriends })
  // Each of these responses contains the user's referral code, so one successful request is enough.
  const queries = [useBackendQuery(referrals(otherMarkets, 1)), total, friends]
  const code = queries.find(({ data }) => data?.code)?.data?.code
  useTrackView('ZELP_REWARDS_REFERRAL_HOME_VIEWED')
  useBackHandler(leave)

  return (
    <Screen
      title={copy.shareTitle}
      subtitle={copy.shareSubtitle}
      footer={<InviteButton code={code}>{copy.commonEarningsInvite}</InviteButton>}
    >
      <TotalRow label={copy.commonEarningsTotal} total={total.isError ? 'NA' : total.data?.totalPoints} />
      {showsFriends && <Friends query={friends} />}
      {termsPath !== undefined && <TermsLink path={termsPath} texts={{ text: copy.termsText, link: copy.termsLink }} />}
      <div className={styles.share}>
        <RemoteAssetImage assetKey="ZELPY-LOGO-CASHBACK" width={48} height={48} placeholderIcon={null} />
        <p>{copy.shareDescription}</p>
      </div>
      {code || queries.some(({ isLoading }) => isLoading) ? (
        <CodeCard code={code} />
      ) : (
        <InlineErrorMessage retry={() => page.queryClient.refetchQueries()} />
      )}
      <InvitationReasons />
    </Screen>
  )
}

const leave = endVisit({ event: ['ZELP_REWARDS_REFERRAL_HOME_ABANDONED'] })

function Friends({ query }: { query: UseQueryResult<ReferralsPage> }) {
  const copy = useCopy(ReferralsHomeModuleCopies)
  return (
    <FriendsPreview
      query={query}
      texts={{
        title: copy.referralsTitle,
        subtitle: copy.referralsSubtitle,
        registered: copy.commonRegistered,
        // In the host's texts, the title and the description are swapped.
        errorTitle: copy.commonReferralsErrorDescription,
        errorText: copy.commonReferralsErrorTitle,
        more: copy.referralsShowMoreLabel,
        emptyTitle: copy.referralsEmptyListTitle,
        emptyText: copy.referralsEmptyListSubtitle,
      }}
    />
  )
}

function CodeCard({ code }: { code: string | undefined }) {
  const copy = useCopy(ReferralsHomeModuleCopies)
  const labels = useCopy(ReferralCodeActionCopies)
  const copyCode = (code: string) => {
    track('ZELP_REWARDS_REFERRAL_COPY_PRESSED')
    return copyToClipboard(code, copy.copyAlert)
  }
  const shareCode = (code: string) => {
    track('ZELP_REWARDS_REFERRAL_SHARE_PRESSED')
    return share(code)
  }
  return (
    <div className={styles.code}>
      <DsIconButton
        icon="copy"
        label={labels.copy}
        size={44}
        background="transparent"
        disabled={!code}
        onPress={() => code && copyCode(code)}
      />
      <strong>{code}</strong>
      <DsButton size="small" onPress={code ? () => shareCode(code) : undefined}>
        {copy.shareButtonLabel}
      </DsButton>
    </div>
  )
}

const InvitationReasons = () => (
  <AsyncView
    query={useBackendQuery(referralOptions())}
    loading={<SkeletonListItem count={3} lines={1} />}
    renderError={() => null}
  >
    {options => {
      const names = options.filter(({ state }) => state === 'ON').map(({ name }) => name)
      return names.map(name => (
        <ListItem
          key={name}
          paddingInline="0px"
          divider={name !== names.at(-1)}
          leading={<DsIcon name="filledCheck" size={20} color="var(--fixedBrand)" />}
        >
          <ListItemText maxLines={3}>{name}</ListItemText>
        </ListItem>
      ))
    }}
  </AsyncView>
)
