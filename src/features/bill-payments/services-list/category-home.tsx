import { useRef } from 'react'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { FailureLine } from '../../../screen-kit/failure-line'
import { PagedList } from '../../../screen-kit/paged-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePages } from '../../../screen-kit/use-pages'
import { useEdition } from '../edition'
import type { BillServiceModel } from '../records'
import { useRemoteConfig } from '../remote-config'
import { RowsSkeleton } from '../rows-skeleton'
import { billerPages, type ServiceSearchState } from './billers'
import styles from './category-home.module.css'

interface Props {
  readonly title: string
  readonly description?: string
  /** Over the list. */
  readonly heading: string
  readonly subheading?: string
  readonly query: ServiceSearchState
  readonly onSelect: (biller: BillServiceModel) => void
}

/** Where a product begins whose billers are one category: the brands of gift cards, the operators of recharges. */
export function CategoryHome({ title, description, heading, subheading, query, onSelect }: Props) {
  const edition = useEdition()
  // The next page needs the configuration, so it is there before anybody can go on.
  const config = useRemoteConfig()
  const billers = usePages(config.data && billerPages(edition, query, 10))

  // Rows that come while the user scrolls could move another one under the finger. Those that only fill the screen don't.
  const growsByScrolling = useRef(false)
  const growsUnderFinger = () => billers.status === 'loadingMore' && growsByScrolling.current

  return (
    <Screen
      shrinking
      wide
      title={title}
      subtitle={description}
      onEnd={byScrolling => {
        if (billers.status === 'loaded') growsByScrolling.current = byScrolling
        billers.atEnd(false)
      }}
    >
      <header className={styles.heading}>
        <h2>{heading}</h2>
        {subheading && <p>{subheading}</p>}
      </header>
      {!config.data && config.isError && !config.isFetching ? (
        <FailureLine retry={config.refetch} />
      ) : (
        <PagedList
          pages={billers}
          loading={<RowsSkeleton count={10} />}
          row={biller => <BillerRow biller={biller} onPress={() => !growsUnderFinger() && onSelect(biller)} />}
        />
      )}
    </Screen>
  )
}

const BillerRow = ({ biller, onPress }: { biller: BillServiceModel; onPress: () => void }) => (
  <ListItem chevron leading={<CachedUrlImage url={biller.iconUrl} width={32} height={32} />} onPress={onPress}>
    <ListItemText maxLines={1}>{biller.title}</ListItemText>
  </ListItem>
)
