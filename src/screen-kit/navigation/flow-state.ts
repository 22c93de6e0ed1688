import type { Page, Visit } from './page'

/**
 * State that the pages of one way share, such as a draft. In each visit it begins anew with the first of them on the stack and ends with
 * the last, covered ones included.
 *
 *     export const pocketDraft = flow(() => ({ name: '' }))
 *     pocketDraft.of(page).name = 'Luna'
 */
export interface FlowState<State = unknown> {
  get(page: Page): State
}

export function flowState<State>(begin: () => State): FlowState<State> {
  const states = new Map<Visit, { readonly state: State; pages: number }>()
  const self: FlowState<State> = {
    get: page =>
      page.getOrCreate(self, () => {
        const shared = states.get(page.visit) ?? { state: begin(), pages: 0 }
        states.set(page.visit, shared)
        shared.pages++
        page.onClose(() => --shared.pages === 0 && states.delete(page.visit))
        return shared.state
      }),
  }
  return self
}
