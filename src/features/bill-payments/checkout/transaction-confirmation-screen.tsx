import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { transactionConfirmationTexts } from './product-texts'
import type { TransactionConfirmationRouteArgs } from './records'

/** Pays as soon as it is opened, and shows what came of it. */
export default function TransactionConfirmationScreen({ input }: { input: TransactionConfirmationRouteArgs }) {
  const copy = useCopy(transactionConfirmationTexts[input.product])
  return <LoaderView title={copy.loadingTitle} subtitle={copy.loadingSubtitle} />
}
