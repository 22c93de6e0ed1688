import type { Page, Visit } from './page'

/**
 * Declares state that several pages share, such as a draft. It is created when the first of these pages opens, and discarded when the last
 * one closes.
 *
 *     export const draftFlow = flowState(() => ({ name: '' }))
 *     draftFlow.get(page).name = 'Luna'
 */
export interface FlowState<State = unknown> {
  get(page: Page): State
}

export function flowState<State>(createState: () => State): FlowState<State> {
  const states = new Map<Visit, { readonly state: State; pageCount: number }>()
  const flow: FlowState<State> = {
    get: page =>
      page.getOrCreate(flow, () => {
        const shared = states.get(page.visit) ?? { state: createState(), pageCount: 0 }
        states.set(page.visit, shared)
        shared.pageCount++
        page.onClose(() => --shared.pageCount === 0 && states.delete(page.visit))
        return shared.state
      }),
  }
  return flow
}
