import { useState } from 'react'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import { TabBar } from '../../../design-system/tab-bar/tab-bar'
import { TabPages } from '../../../design-system/tab-bar/tab-pages'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { useEndReached } from '../../../screen-kit/screen/use-end-reached'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { EmptyList } from '../empty-list'
import { OffersView } from '../offers-view'
import { MissionRow } from './mission-row'
import styles from './missions-screen.module.css'
import type { MissionListItem, MissionsTabsResponse } from './records'
import { missions, missionsTabs } from './requests'

export default function MissionsScreen() {
  return (
    <OffersView query={useBackendQuery(missionsTabs())}>
      {({ title, tabs }) => <Tabs title={title} tabs={tabs} />}
    </OffersView>
  )
}

function Tabs({ title, tabs }: Pick<MissionsTabsResponse, 'title' | 'tabs'>) {
  const [selected, select] = useState(0)
  return (
    <Screen fullWidth scrollDisabled pinned title={title}>
      {tabs.length > 1 && (
        <TabBar label={title} selected={selected} onSelect={select}>
          {tabs.map(({ id, title }) => (
            <span key={id}>{title}</span>
          ))}
        </TabBar>
      )}
      <TabPages fillHeight selected={selected} onSelect={select}>
        {tabs.map(({ id }, index) => (
          <MissionsOfTab key={id} tab={id} isShown={index === selected} />
        ))}
      </TabPages>
    </Screen>
  )
}

/** Loads the missions of a tab when the user first opens it. */
function MissionsOfTab({ tab, isShown }: { tab: string; isShown: boolean }) {
  const [hasBeenShown, setHasBeenShown] = useState(isShown)
  if (isShown && !hasBeenShown) setHasBeenShown(true)
  const query = usePaginatedQuery(hasBeenShown ? missions(tab) : undefined)

  return (
    <div className={styles.tab} {...useEndReached<HTMLDivElement>(query.onEndReached)}>
      <PaginatedList
        className={styles.missions}
        query={query}
        renderItem={renderMission}
        loading={<SkeletonListItem count={10} leading />}
        empty={<EmptyList icon="trophy" />}
        loadingMore={<SkeletonListItem leading />}
      />
    </div>
  )
}

const renderMission = (mission: MissionListItem) => <MissionRow mission={mission} />
