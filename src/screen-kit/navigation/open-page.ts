import type { Page } from './page'

/**
 * What each page is opened with, by its name. The table of all modules fills it in from their rows, so that a mistyped name
 * or a wrong argument doesn't compile.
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
  /** Takes the place of the page that opens it. */
  readonly replace?: boolean
  /** Of the pages that the same visit has opened. */
  readonly clearStack?: boolean
  readonly argument?: unknown
  /** Pages come up from below unless it says otherwise. */
  readonly transition?: Transition
  /** Called with what the page is closed with, and the page that is seen again. */
  readonly onResult?: (result: unknown, uncovered: Page) => void
}
export type Transition = 'right' | 'left' | 'up' | 'none'
