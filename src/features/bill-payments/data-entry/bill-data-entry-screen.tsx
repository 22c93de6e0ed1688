import { AsyncView } from '../../../screen-kit/async-view'
import type { BillDataRouteArgs } from '../records'
import { useRemoteConfig } from '../remote-config'
import { TitledListPage } from '../titled-list-page'

/** Asks for a bill's reference and its amount. */
export default function BillDataEntryScreen({ input }: { input: BillDataRouteArgs }) {
  return <AsyncView of={useRemoteConfig()}>{() => <TitledListPage title={input.biller.categoryName} />}</AsyncView>
}
