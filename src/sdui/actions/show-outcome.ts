import { getCopy } from '../../copies/own-copies'
import { joinTexts, showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { isModuleActive } from '../../host-bridge/module-state'
import { MutationCopies, PageErrorCopies } from '../../screen-kit/copies'
import type { Action } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { descendants } from '../engine/component'

interface Outcome {
  /** The action that follows, such as one that opens the receipt. */
  readonly action?: Action
  readonly failure?: 'rejected' | 'unknown'
  /** Shown after a success if no action follows. */
  readonly doneText?: string
}

/**
 * Runs the action that follows a mutation. If the page has closed, shows the outcome in an alert, because the user might otherwise pay again.
 * Call it after `await page.untilVisibleOrClosed()`.
 */
export function showOutcome(context: ActionContext, outcome: Outcome): Promise<unknown> | undefined {
  const { action, failure, doneText = getCopy(MutationCopies, 'done') } = outcome
  if (context.sdui.page.closed) {
    if (isModuleActive()) showInAlert(context, { action, failure, doneText })
    return undefined
  }
  if (!action && !failure) showSuccessAlert(doneText)
  return context.runWithoutForm(action)
}

function showInAlert(context: ActionContext, { action, failure, doneText }: Outcome & { doneText: string }) {
  const label = getLabel(context)
  if (action?.runsAfterClose) action.run(context)
  else if (!failure) showSuccessAlert(doneText)
  else if (failure === 'rejected') showErrorAlert(joinTexts(label, getCopy(PageErrorCopies, 'errorSubtitle')))
  else showErrorAlert(joinTexts(label, getCopy(MutationCopies, 'unknown')))
}

/** Returns the text of the component that has started the mutation, such as "Pay $90". */
export function getLabel({ componentId, sdui: { pageState } }: ActionContext): string | undefined {
  for (const component of pageState.root ? descendants(pageState.root) : []) {
    if (component.id !== componentId) continue
    const { text } = Object((component as { attributes?: object }).attributes) // only some types have this property
    return typeof text === 'string' ? text : component.rowTexts?.[0]
  }
  return undefined
}
