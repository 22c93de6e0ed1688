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
import { DeliveryScheduleModuleCopies } from '../copies'
import { deliveryFlow } from '../delivery-flow'
import type { CardRequestCheckoutContext } from '../records'
import { dayTab, deliveryDays, slotLabel } from './delivery-days'
import styles from './delivery-schedule-screen.module.css'
import { type DeliveryDay, type DeliverySlot, UpdateSlotsParams } from './records'

/** The host knows the days and hours in which a store can bring the card; the user chooses one. */
export default function DeliveryScheduleScreen({ input: context }: { input: CardRequestCheckoutContext }) {
  const copy = useCopy(DeliveryScheduleModuleCopies)
  const { page } = usePage()
  const queries = useQueryClient()
  const schedule = useQuery({
    queryKey,
    queryFn({ signal }) {
      sendToHost('getSchedule', context)
      // The answer comes as a message, which ends the wait. So does leaving the page.
      return withTimeout(20_000, new Promise<readonly DeliveryDay[]>((_, end) => signal.addEventListener('abort', end)))
    },
  })
  useHostMessage('updateSlots', params => {
    if (!params) return
    const days = deliveryDays(parseJson(UpdateSlotsParams, params), copy.scheduleTitle)
    if (days.length === 0) page.untilVisible().then(() => sendToHost('showToast', copy.noAvailableDates))
    queries.cancelQueries({ queryKey })
    queries.setQueryData<readonly DeliveryDay[]>(queryKey, before => (days.length > 0 ? days : (before ?? days)))
  })
  // Hours of another address, or of yesterday, can't be chosen any more. That may have come while another page was seen.
  const asked = page.getOrCreate('offer', () => deliveryFlow.get(page).getState().offerVersion)
  const { offerVersion: number } = useFlowState(deliveryFlow, delivery => delivery)
  useEffect(() => {
    if (number !== asked) page.close()
  }, [page, number, asked])

  const layout = { title: copy.title, subtitle: copy.subTitle, fullWidth: true }
  return (
    <AsyncView query={schedule} loading={<Screen {...layout}>{loading}</Screen>}>
      {days => (
        <Screen {...layout}>
          {days.length > 0 ? <DeliveryDayTabs days={days} /> : <EmptyView text={copy.noAvailableDates} />}
        </Screen>
      )}
    </AsyncView>
  )
}
const loading = <SkeletonListItem count={5} lines={1} />
const queryKey = ['schedule']

function DeliveryDayTabs({ days }: { days: readonly DeliveryDay[] }) {
  const copy = useCopy(DeliveryScheduleModuleCopies)
  const { page } = usePage()
  const [chosen, choose] = useState(() => {
    const { selected } = deliveryFlow.get(page).getState()
    return Math.max(0, selected ? days.findIndex(({ date }) => date === selected.day.date) : 0)
  })
  const selected = Math.min(chosen, days.length - 1)
  const tabs = days.map((day, place) => ({ ...dayTab(day), day, place }))
  const select = (day: DeliveryDay, slot: DeliverySlot) => {
    deliveryFlow.get(page).setState({ selected: { day, slot } })
    page.close()
  }

  return (
    <>
      <div className={styles.days}>
        <TabBar label={copy.title} selected={selected} onSelect={choose}>
          {tabs.map(({ number, name, place }) => (
            <span key={place} className={styles.day}>
              <b>{number}</b>
              {name}
            </span>
          ))}
        </TabBar>
      </div>
      <TabPages selected={selected} onSelect={choose}>
        {tabs.map(({ day, place }) => (
          <div key={place}>
            {day.slots?.map((slot, index) => (
              <SelectableListItem key={slot.id ?? index} name="slot" checked={false} onSelect={() => select(day, slot)}>
                <ListItemText maxLines={1}>{slot.isNow ? copy.scheduleNow : slotLabel(slot)}</ListItemText>
              </SelectableListItem>
            ))}
          </div>
        ))}
      </TabPages>
    </>
  )
}
