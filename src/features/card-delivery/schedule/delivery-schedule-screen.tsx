import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { TabBar } from '../../../design-system/tab-bar/tab-bar'
import { TabPages } from '../../../design-system/tab-bar/tab-pages'
import { withTimeout } from '../../../host-bridge/call-host'
import { sendToHost } from '../../../host-bridge/host-messages'
import { parseJson } from '../../../records'
import { AsyncView } from '../../../screen-kit/async-view'
import { useFlowState } from '../../../screen-kit/navigation/use-flow-state'
import { useHostMessage, usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { updateQueryData } from '../../../screen-kit/update-query-data'
import { DeliveryScheduleModuleCopies } from '../copies'
import { deliveryFlow } from '../delivery-flow'
import type { CardRequestCheckoutContext } from '../records'
import { dayTab, deliveryDays, slotLabel } from './delivery-days'
import styles from './delivery-schedule-screen.module.css'
import { type DeliveryDay, type DeliverySlot, UpdateSlotsParams } from './records'

/** Lets the user select a delivery slot for a new card. */
export default function DeliveryScheduleScreen({ input: context }: { input: CardRequestCheckoutContext }) {
  const copy = useCopy(DeliveryScheduleModuleCopies)
  const { page } = usePage()
  const queryClient = useQueryClient()
  const query = {
    queryKey: ['schedule'],
    queryFn({ signal }: { signal: AbortSignal }) {
      sendToHost('getSchedule', context)
      // Only rejects. The slots arrive through the `updateSlots` handler below, which writes them to the cache.
      const canceled = new Promise<readonly DeliveryDay[]>((_, reject) => signal.addEventListener('abort', reject))
      return withTimeout(20_000, canceled)
    },
  }
  const schedule = useQuery(query)
  useHostMessage('updateSlots', params => {
    if (!params) return
    const days = deliveryDays(parseJson(UpdateSlotsParams, params), copy.scheduleTitle)
    if (days.length === 0) page.untilVisible().then(() => sendToHost('showToast', copy.noAvailableDates))
    queryClient.cancelQueries(query)
    updateQueryData(queryClient, query, previous => (days.length > 0 ? days : (previous ?? days)))
  })
  // After a refetch of the delivery options, the slots are outdated, so the page closes.
  const initialVersion = page.getOrCreate('initialVersion', () => deliveryFlow.get(page).getState().optionsVersion)
  const optionsVersion = useFlowState(deliveryFlow, state => state.optionsVersion)
  useEffect(() => {
    if (optionsVersion !== initialVersion) page.close()
  }, [page, optionsVersion, initialVersion])

  const layout = { title: copy.title, subtitle: copy.subTitle, fullWidth: true }
  return (
    <AsyncView query={schedule} loading={<Screen {...layout}>{skeleton}</Screen>}>
      {days => (
        <Screen {...layout}>
          {days.length > 0 ? <DeliveryDayTabs days={days} /> : <EmptyView text={copy.noAvailableDates} />}
        </Screen>
      )}
    </AsyncView>
  )
}
const skeleton = <SkeletonListItem count={5} lines={1} />

function DeliveryDayTabs({ days }: { days: readonly DeliveryDay[] }) {
  const copy = useCopy(DeliveryScheduleModuleCopies)
  const { page } = usePage()
  const [selectedTab, selectTab] = useState(() => {
    const { selected } = deliveryFlow.get(page).getState()
    return Math.max(0, selected ? days.findIndex(({ date }) => date === selected.day.date) : 0)
  })
  const visibleTab = Math.min(selectedTab, days.length - 1)
  const tabs = days.map((day, index) => ({ ...dayTab(day), day, index }))
  const select = (day: DeliveryDay, slot: DeliverySlot) => {
    deliveryFlow.get(page).setState({ selected: { day, slot } })
    page.close()
  }

  return (
    <>
      <div className={styles.days}>
        <TabBar label={copy.title} selected={visibleTab} onSelect={selectTab}>
          {tabs.map(({ number, name, index }) => (
            <span key={index} className={styles.day}>
              <b>{number}</b>
              {name}
            </span>
          ))}
        </TabBar>
      </div>
      <TabPages selected={visibleTab} onSelect={selectTab}>
        {tabs.map(({ day, index }) => (
          <div key={index}>
            {day.slots?.map((slot, slotIndex) => (
              <SelectableListItem
                key={slot.id ?? slotIndex}
                name="slot"
                checked={false}
                onSelect={() => select(day, slot)}
              >
                <ListItemText maxLines={1}>{slot.isNow ? copy.scheduleNow : slotLabel(slot)}</ListItemText>
              </SelectableListItem>
            ))}
          </div>
        ))}
      </TabPages>
    </>
  )
}
