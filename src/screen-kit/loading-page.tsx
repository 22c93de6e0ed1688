import { PageLoader } from '../design-system/loader/page-loader'
import { usePage } from './navigation/use-page'

/** Shown while a page loads its data. The back button already works. */
export function LoadingPage() {
  const { page } = usePage()
  return <PageLoader onBack={() => page.goBack()} />
}
