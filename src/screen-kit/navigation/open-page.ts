import type { Page } from './page'

/**
 * Maps each page name to the type of its argument. Derived from the route table, so that the compiler rejects wrong names and arguments.
 */
// biome-ignore lint/suspicious/noEmptyInterface: app/routes.ts adds the members
export interface PageParamList {}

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
  /** Closes the current page, so that the user returns to the one below it. */
  readonly replace?: boolean
  /** Closes all other pages of the same visit. */
  readonly clearStack?: boolean
  readonly argument?: unknown
  /** The edge from which the page slides in, by default from below ('up'). */
  readonly transition?: Transition
  /** Called when the page closes, with the argument of `close` and the page that is visible again. */
  readonly onResult?: (result: unknown, uncovered: Page) => void
}
export type Transition = 'right' | 'left' | 'up' | 'none'
