import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { AsyncView } from '../../../screen-kit/async-view'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { TransactionDetailModuleCopies } from '../copies'
import { otherMarkets } from '../market'
import type { RewardsMovement } from '../records'
import { type RelatedCampaign, relatedCampaigns } from './campaigns'
import styles from './related-campaigns.module.css'

/** Lists the campaigns that the cashback comes from. */
export function RelatedCampaigns({ movement }: { movement: RewardsMovement }) {
  const copy = useCopy(TransactionDetailModuleCopies)
  const query = useBackendQuery(relatedCampaigns(otherMarkets, movement))
  return (
    <AsyncView
      query={query}
      loading={<SkeletonListItem count={3} lines={1} />}
      renderError={retry => <InlineErrorMessage retry={retry} />}
    >
      {({ campaigns }) =>
        campaigns.length > 0 && (
          <>
            <h2>{copy.campaigns}</h2>
            {Array.from(campaigns.entries(), ([index, campaign]) => (
              <Campaign key={index} number={index + 1} campaign={campaign} />
            ))}
          </>
        )
      }
    </AsyncView>
  )
}

function Campaign({ number, campaign }: { number: number; campaign: RelatedCampaign }) {
  const { currency } = useCountry()
  return (
    <details className={styles.campaign}>
      <summary>
        <span className={styles.number}>{number}</span>
        <span className={styles.title}>{campaign.title}</span>
        <DsIcon name="filledExpandMore" />
      </summary>
      <p className={styles.content}>
        <span>{campaign.subtitle}</span>
        <b>{AmountFormatter(campaign.amount, currency)}</b>
      </p>
    </details>
  )
}
