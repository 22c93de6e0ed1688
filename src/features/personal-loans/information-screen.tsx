import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { track } from '../../host-bridge/tracking'
import { AsyncView } from '../../screen-kit/async-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { useBackendQuery } from '../../screen-kit/use-backend-query'
import { events } from './events'
import styles from './information-screen.module.css'
import { LoanErrorView } from './loan-error-view'
import { type LoansMarket, useMarket } from './market'
import type { LoanInformation } from './records'
import { loanInformation } from './requests'

/** Introduction to the loan, with its benefits. */
export default function LoanInformationScreen() {
  const market = useMarket()
  const copy = useCopy(market.copies.information)
  return (
    <AsyncView query={useBackendQuery(loanInformation(market))} renderError={() => <LoanErrorView texts={copy} />}>
      {information => <Offer information={information} next={market.routeAfterOffer} />}
    </AsyncView>
  )
}

interface OfferProps {
  readonly information: LoanInformation
  readonly next: LoansMarket['routeAfterOffer']
}

function Offer({ information: { title, subtitle, items, confirmationText }, next }: OfferProps) {
  const { page } = usePage()
  useTrackView(events.informationViewed)

  const openNextPage = () => {
    track(events.informationSubmitted)
    page.open(next, { transition: 'right' })
  }

  return (
    <Screen compact footer={<DsButton onPress={openNextPage}>{confirmationText}</DsButton>}>
      <div className={styles.image}>
        <RemoteAssetImage
          assetKey="ZELPY-PERSONAL-LOANS-INFORMATION"
          height={200}
          position="left"
          placeholderIcon={null}
        />
      </div>
      <h1 className={styles.title}>{title}</h1>
      <p className={styles.subtitle}>{subtitle}</p>
      {Array.from(items.entries(), ([index, { description, iconUrl }]) => (
        <ListItem
          key={index}
          size="large"
          divider={false}
          paddingInline="0"
          leadingSize={24}
          leadingRadius={0}
          leading={
            <CachedUrlImage
              url={iconUrl}
              width={24}
              height={24}
              color="var(--inkStrong)"
              placeholderIcon="filledCheck"
            />
          }
        >
          <ListItemText maxLines={2}>{description}</ListItemText>
        </ListItem>
      ))}
    </Screen>
  )
}
