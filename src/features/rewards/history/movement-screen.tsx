import { useCopy } from '../../../copies/use-copy'
import { Chip } from '../../../design-system/chip/chip'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { TransactionDetailModuleCopies } from '../copies'
import { settingsFor } from '../country-settings'
import type { RewardsMovement } from '../records'
import { comesFromCampaigns } from './campaigns'
import styles from './movement-screen.module.css'
import { RelatedCampaigns } from './related-campaigns'

const titles: { readonly [kind in RewardsMovement['kind']]?: keyof typeof TransactionDetailModuleCopies.ids } = {
  redeem: 'cashbackTransferred',
  accumulate: 'cashbackReceived',
}

/** Details of earned or redeemed cashback. Mexico has its own screen. */
export default function MovementScreen({ input: movement }: { input: RewardsMovement }) {
  const copy = useCopy(TransactionDetailModuleCopies)
  const { showsOriginBenefit } = settingsFor(useCountry())
  const { name, createdAt, icon, value, amount, description, originBenefit, automaticRedeem, detail } = movement

  return (
    <Screen compact>
      <div className={styles.header}>
        <h1>{copy[titles[movement.kind] ?? 'amount']}</h1>
        <p data-earned={!movement.isDebit || undefined}>{value}</p>
      </div>
      {showsOriginBenefit && originBenefit && (
        <div className={styles.origin}>
          <Chip appearance={{ textColor: 'var(--brandText)', font: 'var(--text10Regular)' }}>{originBenefit}</Chip>
        </div>
      )}
      <div className={styles.merchant}>
        <div>
          <h2>{name}</h2>
          <p>{createdAt}</p>
        </div>
        <CachedUrlImage url={icon} width={48} height={48} placeholderIcon="cashback" />
      </div>
      {comesFromCampaigns(movement) ? (
        <dl className={styles.total}>
          <ValueRow label={copy.total}>{amount}</ValueRow>
        </dl>
      ) : (
        description && (
          <section className={styles.description}>
            <h2>{copy.description}</h2>
            <p>{description}</p>
          </section>
        )
      )}
      {automaticRedeem && (
        <NotificationBanner icon="info" iconColor="var(--fixedBrand)" textColor="var(--brandText)">
          {automaticRedeem}
        </NotificationBanner>
      )}
      <section className={styles.detail}>
        {comesFromCampaigns(movement) ? (
          <RelatedCampaigns movement={movement} />
        ) : (
          <>
            <h2>{copy.detail}</h2>
            <dl>
              {Array.from(detail.entries(), ([index, { key, value }]) => (
                <ValueRow key={index} label={key}>
                  {value}
                </ValueRow>
              ))}
            </dl>
          </>
        )}
      </section>
    </Screen>
  )
}
