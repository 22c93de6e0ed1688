import { PageLoader } from '../design-system/loader/page-loader'
import { usePage } from './navigation/use-page'

/** Shown while the first data of a page loads. The back button already works. */
export function LoadingPage() {
  const { exit } = usePage()
  return <PageLoader onBack={() => exit()} />
}
