import { useLayoutEffect } from 'react'
import { duringPress, thisPress } from '../../design-system/press/use-press'
import { untilSeen } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { Page } from '../navigation/page'
import { usePage } from '../navigation/use-page'
import { permission } from './permission'

/**
 * Something that the user does in the host, such as to authenticate: the returned function asks for it, and the answer comes as a
 * message of its own. One wish takes one answer, on the page that had it: the latest that waits for an answer of that name. What nobody
 * has asked for is not heard. While another page is seen, the handler can't open anything, and the user asks again; what was paid for
 * there has to wait: `await page.seen()`. A handler that gives false has heard something else, and the wish still waits.
 */
export function useHostAnswer(question: string, answer: string, handler: (params: string) => unknown) {
  const { page } = usePage()
  const wish = page.keep(answer, () => new Wish(page, answer))
  useLayoutEffect(() => {
    wish.handler = handler
  })
  return (params?: string | object) => {
    wish.isPermitted = permission(answer)
    wish.goOn = thisPress()
    return duringPress(untilSeen(sendToHost(question, params)))
  }
}

class Wish {
  /** Only while it waits. */
  isPermitted?: () => boolean
  handler?: (params: string) => unknown
  /** What was pressed waits for what the answer leads to. */
  goOn = thisPress()

  constructor(page: Page, answer: string) {
    page.onClose(
      onHostMessage(({ messageId, params }) => {
        if (messageId === answer && params) this.hear(params)
      }),
    )
  }

  private hear(params: string) {
    const { isPermitted } = this
    this.isPermitted = undefined
    if (!isPermitted?.()) return
    try {
      this.goOn(() => {
        const heard = this.handler?.(params)
        if (heard === false) this.isPermitted = isPermitted
        return heard
      })
    } catch (error) {
      logError('Answer of the host', error)
    }
  }
}
