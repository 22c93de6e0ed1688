import { useEffect } from 'react'
import { useStore } from 'zustand'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { track } from '../../host-bridge/tracking'
import { AsyncView } from '../../screen-kit/async-view'
import { LoadingPage } from '../../screen-kit/loading-page'
import { navigation } from '../../screen-kit/navigation/navigator'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { useBackendQuery } from '../../screen-kit/use-backend-query'
import { FrozenCardModuleCopies } from './copies'
import { events } from './events'
import styles from './frozen-card-screen.module.css'
import { LoanErrorView } from './loan-error-view'
import { useMarket } from './market'
import type { FrozenCardContent } from './records'
import { frozenCardCheck } from './requests'

/** Tells users with a frozen card that they can't get a loan. For all other users, the loan calculator opens immediately. */
export default function FrozenCardCheckScreen() {
  const copy = useCopy(FrozenCardModuleCopies)
  const check = useBackendQuery(frozenCardCheck(useMarket()))
  useTrackView(check.data?.frozen ? events.frozenCardViewed : undefined) // tracked even if the texts are missing

  const failure = <LoanErrorView texts={copy} />
  return (
    <AsyncView query={check} renderError={() => failure}>
      {({ frozen, information }) => {
        if (!frozen) return <OpenSimulation />
        return information ? <FrozenCard content={information} /> : failure
      }}
    </AsyncView>
  )
}

/** Opens the calculator without a second animation, as soon as this page has slid in. */
function OpenSimulation() {
  const { page } = usePage()
  const isMoving = useStore(navigation, ({ entering }) => entering !== undefined)
  useEffect(() => {
    if (!isMoving) page.open('personal_loans_mx/simulation', { transition: 'none' })
  }, [page, isMoving])
  return <LoadingPage />
}

function FrozenCard({ content }: { content: FrozenCardContent }) {
  const { page } = usePage()
  const { messages } = useMarket()
  const leave = () => {
    track(events.frozenCardSubmitted)
    return page.endVisit({ message: messages.close })
  }

  return (
    <Screen header={null} footer={<DsButton onPress={leave}>{content.buttonText}</DsButton>}>
      <h1 className={styles.title}>{content.title}</h1>
      <p className={styles.subtitle}>{content.subtitle}</p>
      {Array.from(content.items.entries(), ([index, { key, value }]) => (
        <ListItem key={index} size="large" paddingInline="0">
          <span className={styles.item}>
            <b>{key}</b>
            <ListItemText maxLines={2} font="var(--text14Regular)">
              {value}
            </ListItemText>
          </span>
        </ListItem>
      ))}
      <div className={styles.image}>
        <RemoteAssetImage assetKey="ZELPY-BASICS-FREEZED-CARD" aspectRatio={1} placeholderIcon={null} />
      </div>
    </Screen>
  )
}
