import type { ActionsEvent } from '../actions/actions-event'
import { MultipleActionsAction } from '../actions/multiple-actions'
import { orders } from '../actions/orders'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController } from './sdui-page-controller'

/**
 * A component that is seen. It runs "show" now, and "abandon" when it is left or the page ends, whichever comes first. With the id of a
 * form, all events but "abandon" run within that.
 */
export class Stay {
  constructor(
    private sdui: SduiPageController,
    private events: readonly ComponentEvent[],
    private readonly place: string,
    private readonly componentId?: string,
    private readonly formId?: string,
  ) {
    sdui.stays.add(this)
    this.show(events)
  }

  /**
   * Described anew, it isn't shown anew: it reports and orders nothing again, but may ask for or listen to something else. It may have
   * become a part of the page meanwhile.
   */
  renew(sdui: SduiPageController, events: readonly ComponentEvent[]) {
    this.sdui = sdui
    if (events === this.events) return
    this.events = events
    this.show(
      events.flatMap(({ type, action }) => (action && isHarmless(action) ? new ComponentEvent({ type, action }) : [])),
    )
  }

  leave() {
    const { sdui, events, componentId, place } = this
    if (sdui.stays.delete(this)) sdui.handlerOf(events, componentId, 'abandon', place)?.()
  }

  private show(events: readonly ComponentEvent[]) {
    const { sdui, componentId, formId, place } = this
    sdui.isShowing = true
    if (!formId) sdui.handlerOf(events, componentId, 'show', place)?.()
    else
      for (const event of events)
        if (event.type !== 'abandon') sdui.once(`${place} ${event.type}`, () => sdui.form(formId).proceed(event))
    sdui.isShowing = false
  }
}

/** It asks or listens, or changes what is seen, and orders nothing. */
const isHarmless = (action: ActionsEvent): boolean => {
  if (action instanceof MultipleActionsAction) return action.data.params.actions.every(isHarmless)
  return ('send' in action || 'run' in action) && !orders(action)
}
