import { useQuery } from '@tanstack/react-query'
import { type AnimationEvent, useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { LinkButton } from '../../design-system/button/link-button'
import { EmptyView } from '../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { hashKey } from '../../records'
import { AsyncView } from '../../screen-kit/async-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { InstallmentsHomeModuleCopies } from './copies'
import { InstallmentsErrorView } from './installments-error-view'
import styles from './installments-home-screen.module.css'
import { PurchaseRow } from './purchase-row'
import type { EmptyDisplay, InstallmentsWidgetHeaders, PurchaseToDiffer } from './records'
import { installmentsHome, requestItem } from './requests'

export default function InstallmentsHomeScreen() {
  const home = useQuery(installmentsHome)
  useTrackView('ZELP_INSTALLMENTS_BULK_HOME_VIEWED')

  return (
    <AsyncView query={home} loading={<HomeSkeleton />} renderError={retry => <InstallmentsErrorView retry={retry} />}>
      {home => <PurchaseList {...home} />}
    </AsyncView>
  )
}

interface Props {
  readonly headers: InstallmentsWidgetHeaders
  readonly purchases: readonly PurchaseToDiffer[]
  readonly emptyDisplay: EmptyDisplay
}

/** List of the purchases that can be paid in installments. The user selects one or more. */
function PurchaseList({ headers, purchases, emptyDisplay }: Props) {
  const { page } = usePage()
  const copy = useCopy(InstallmentsHomeModuleCopies)
  /** Purchases that the backend can't distinguish have the same id, and are selected together. */
  const rows = purchases.map(purchase => ({ purchase, id: hashKey(requestItem(purchase)) }))
  const ids = [...new Set(rows.map(({ id }) => id))]
  const [selection, setSelection] = useState<readonly string[]>([]) // ids, in the order of selection
  const selectedIds = selection.filter(id => ids.includes(id)) // a refetch may have removed purchases
  const areAllSelected = selectedIds.length > 0 && selectedIds.length === ids.length

  const toggle = (id: string) =>
    setSelection(selectedIds.includes(id) ? selectedIds.filter(other => other !== id) : [...selectedIds, id])
  const showOptions = () => {
    const argument = selectedIds.flatMap(id => rows.find(row => row.id === id)?.purchase ?? [])
    page.open('installments/simulation_bulk', { argument, transition: 'right' })
  }

  return (
    <Screen
      title={headers.title}
      subtitle={headers.description}
      footer={
        purchases.length > 0 && (
          <>
            {selectedIds.length > 1 && (
              <div className={styles.notice} onAnimationEnd={removeAnimation}>
                <NotificationBanner type="alert" icon="info">
                  {copy.bulkNotification}
                </NotificationBanner>
              </div>
            )}
            <DsButton disabled={selectedIds.length === 0} onPress={showOptions}>
              {copy.confirmation}
            </DsButton>
          </>
        )
      }
    >
      <div className={styles.heading}>
        <h2>{copy.transaction}</h2>
        <LinkButton disabled={purchases.length === 0} onPress={() => setSelection(areAllSelected ? [] : ids)}>
          {areAllSelected ? copy.unselectAll : copy.selectAll}
        </LinkButton>
      </div>
      {rows.map(({ purchase, id }) => (
        <PurchaseRow
          key={hashKey(purchase)}
          purchase={purchase}
          selected={selectedIds.includes(id)}
          onToggle={() => toggle(id)}
        />
      ))}
      {purchases.length === 0 && <NoPurchases display={emptyDisplay} />}
    </Screen>
  )
}

/** Removes a finished CSS animation, so that the animation doesn't run again when the user returns to the page. */
const removeAnimation = ({ currentTarget: { style } }: AnimationEvent<HTMLElement>) => {
  style.animation = 'none'
}

function NoPurchases({ display: { title, disclaimer, textButton } }: { display: EmptyDisplay }) {
  const { page } = usePage()
  return (
    <div className={styles.empty}>
      <EmptyView title={title} text={disclaimer} imageKey="ZELPY-INSTALLMENTS-MOVEMENTS-EMPTY" imageSize={160} />
      <DsButton size="small" onPress={() => page.exit()}>
        {textButton}
      </DsButton>
    </div>
  )
}

const HomeSkeleton = () => {
  const copy = useCopy(InstallmentsHomeModuleCopies)
  return (
    <Screen skeleton footer={<DsButton skeleton>{copy.confirmation}</DsButton>}>
      <div className={styles.heading}>
        <h2>{copy.transaction}</h2>
      </div>
      <SkeletonListItem count={5} leading padding="12px 0" />
    </Screen>
  )
}
