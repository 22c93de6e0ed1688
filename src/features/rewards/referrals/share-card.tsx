import { useState } from 'react'
import { useCopy, useTexts } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { SkeletonBox, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { AsyncView } from '../../../screen-kit/async-view'
import { copyToClipboard } from '../../../screen-kit/share'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { ReferralCodeActionCopies } from '../copies'
import { referralsBanner } from '../home/requests'
import { useMarket } from '../market'
import { EditCodeSheet } from './edit-code-sheet'
import { useReferralsMarket } from './referrals-market'
import styles from './share-card.module.css'

/** Shows the user's referral code, with buttons to copy, edit and share it. */
export function ShareCard({ code, canEdit }: { code: string; canEdit: boolean }) {
  const copy = useCopy(useReferralsMarket().homeCopies)
  return (
    <DsCard shadow="soft">
      <Banner />
      <div className={styles.code}>
        <div>
          <p>{copy.shareCardCodeLabel}</p>
          <strong>{code}</strong>
        </div>
        {code && <CodeActions code={code} canEdit={canEdit} />}
      </div>
    </DsCard>
  )
}

function Banner() {
  const banner = useBackendQuery(referralsBanner(useMarket()))
  return (
    <AsyncView query={banner} loading={<BannerSkeleton />} renderError={() => null}>
      {({ text, imageKey }) => (
        <div className={styles.banner}>
          <RemoteAssetImage assetKey={imageKey} width={44} height={44} placeholderIcon={null} />
          <p>{text}</p>
        </div>
      )}
    </AsyncView>
  )
}

const BannerSkeleton = () => (
  <SkeletonPanel className={styles.banner}>
    <SkeletonBox width={44} height={44} radius={22} />
    <SkeletonBox height={16} />
  </SkeletonPanel>
)

function CodeActions({ code, canEdit }: { code: string; canEdit: boolean }) {
  const { track } = useMarket()
  const market = useReferralsMarket()
  const copy = useCopy(market.homeCopies)
  const texts = useTexts()
  const labels = useCopy(ReferralCodeActionCopies)
  const [editSheet, setEditSheet] = useState({ openCount: 0, isOpen: false })

  const shareCode = () => {
    track('ZELP_REWARDS_REFERRAL_SHARE_ICON_SUBMITTED')
    return market.shareCode(code, texts)
  }
  return (
    <>
      <DsIconButton
        icon="copy"
        label={labels.copy}
        size={44}
        background="transparent"
        onPress={() => copyToClipboard(code, copy.shareCardCopyNotification)}
      />
      {canEdit && (
        <DsIconButton
          icon="edit"
          label={labels.edit}
          size={44}
          background="transparent"
          onPress={() => setEditSheet({ openCount: editSheet.openCount + 1, isOpen: true })}
        />
      )}
      <DsIconButton icon="share2" label={labels.share} size={44} background="transparent" onPress={shareCode} />
      {/* The new key resets the text field each time the sheet opens. */}
      {editSheet.openCount > 0 && (
        <EditCodeSheet
          key={editSheet.openCount}
          code={code}
          open={editSheet.isOpen}
          onClose={() => setEditSheet(({ openCount }) => ({ openCount, isOpen: false }))}
        />
      )}
    </>
  )
}
