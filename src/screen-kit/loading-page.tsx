import { PageLoader } from '../design-system/loader/page-loader'
import { usePage } from './navigation/use-page'

/** In place of a page whose first data still loads. One can go back meanwhile. */
export function LoadingPage() {
  const { exit } = usePage()
  return <PageLoader onBack={() => exit()} />
}
