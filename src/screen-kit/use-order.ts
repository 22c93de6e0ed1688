import { useQuery } from '@tanstack/react-query'
import { usePage } from './navigation/use-page'

/**
 * What opening the page orders, such as a payment. It runs once a visit, however often the screen is mounted, and its
 * outcome stays with the page.
 */
export function useOrder<T>(run: () => Promise<T>) {
  const { page } = usePage()
  return useQuery({
    queryKey: ['order'],
    queryFn: () => new Promise<T>((resolve, reject) => page.once('order', () => run().then(resolve, reject))),
    // Nothing may ever ask for it again.
    staleTime: 'static',
  })
}
