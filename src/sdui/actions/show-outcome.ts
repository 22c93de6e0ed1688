import { getCopy } from '../../copies/own-copies'
import { joinTexts, showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { MutationCopies, PageErrorCopies } from '../../screen-kit/copies'
import type { Action } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { descendants } from '../engine/component'

export interface Outcome {
  /** The action that follows, such as one that opens the receipt. */
  readonly action?: Action
  /** Undefined for a successful response. Its action may still show that the payment was rejected. */
  readonly status?: 'approved' | 'rejected' | 'unknown'
  /** Shown after a success if no action follows. */
  readonly doneText?: string
}

/**
 * Runs the action that follows a mutation. If the page has closed, shows the outcome in an alert, because the user might otherwise pay again.
 * Call it after `await page.untilVisibleOrClosed()`.
 */
export function showOutcome(context: ActionContext, outcome: Outcome): Promise<unknown> | undefined {
  const { action, status, doneText = getCopy(MutationCopies, 'done') } = outcome
  const isSuccess = status === 'approved' || (!status && !action)
  if (!context.sdui.page.closed) {
    if (isSuccess && !action) showSuccessAlert(doneText)
    return context.runWithoutForm(action)
  }

  if (context.isAbandonment) return undefined
  const label = getLabel(context)
  if (action?.runsAfterClose) action.run(context)
  else if (isSuccess) showSuccessAlert(doneText)
  else if (status === 'rejected') showErrorAlert(joinTexts(label, getCopy(PageErrorCopies, 'errorSubtitle')))
  else showErrorAlert(joinTexts(label, getCopy(MutationCopies, 'unknown')))
  return undefined
}

/** Returns the text of the component that has started the mutation, such as "Pay $90". */
export function getLabel({ componentId, sdui: { pageState } }: ActionContext): string | undefined {
  const { root, view } = pageState
  const parents = [...(view.getState().modal?.content ?? []), ...(root ? [root] : [])]
  for (const component of parents.flatMap(parent => Array.from(descendants(parent)))) {
    if (component.id !== componentId) continue
    const { text } = Object((component as { attributes?: object }).attributes) // only some types have this property
    return typeof text === 'string' ? text : component.rowTexts?.[0]
  }
  return undefined
}
