import type { Page } from './page'

/**
 * State that the pages of one way share, such as a draft. It begins anew with the first of them on the stack and ends with the last,
 * covered ones included.
 *
 *     export const pocketDraft = flow(() => ({ name: '' }))
 *     pocketDraft.of(page).name = 'Luna'
 */
export interface Flow<State = unknown> {
  of(page: Page): State
}

export function flow<State>(begin: () => State): Flow<State> {
  let shared: { readonly state: State; pages: number } | undefined
  const self: Flow<State> = {
    of: page =>
      page.keep(self, () => {
        shared ??= { state: begin(), pages: 0 }
        const joined = shared
        joined.pages++
        page.onClose(() => {
          if (--joined.pages === 0 && shared === joined) shared = undefined
        })
        return joined.state
      }),
  }
  return self
}
