import type { Page } from './page'

/** Maps each page name to the type of its argument. `app/routes.ts` adds the names of all routes. */
// biome-ignore lint/suspicious/noEmptyInterface: see above
export interface PageParamList {}

/** The type of `page.open`. The compiler rejects unknown page names, and arguments of the wrong type. */
export type OpenPage = <Name extends keyof PageParamList>(
  name: Name,
  ...options: OptionsFor<PageParamList[Name]>
) => void

type OptionsFor<Argument> = [Argument] extends [undefined]
  ? [options?: OpenOptions]
  : undefined extends Argument
    ? [options?: OpenOptions & { readonly argument?: Argument }]
    : [options: OpenOptions & { readonly argument: Argument }]

export interface OpenOptions {
  readonly replace?: boolean
  /** Closes all pages that were opened since the host opened one. */
  readonly clearStack?: boolean
  readonly argument?: unknown
  /** The slide animation of the new page. Default: 'up'. */
  readonly transition?: Transition
  /** Called when the new page closes. `result` is the argument of `page.close`, and `uncovered` is the page that is visible again. */
  readonly onResult?: (result: unknown, uncovered: Page) => void
}
export type Transition = 'right' | 'left' | 'up' | 'none'
