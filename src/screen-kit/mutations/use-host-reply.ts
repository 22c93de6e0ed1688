import { useLayoutEffect } from 'react'
import { blockPressUntil, capturePress } from '../../design-system/press/use-press'
import { blockWhileOpening } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { Page } from '../navigation/page'
import { usePage } from '../navigation/use-page'
import { createResponseGuard } from './response-guard'

/**
 * Sends the user to a screen of the host, for example to authenticate, and handles the result. The returned function sends the message
 * `requestId`. The host later sends the message `replyId`, which is passed to the handler. Each request accepts one reply.
 *
 * If the handler returns false, the next reply is accepted as well. The handler may run while another page is visible, and then can't open
 * a page. If the user has already paid, the handler must first call `await page.untilVisible()`.
 */
export function useHostReply(requestId: string, replyId: string, handler: (params: string) => unknown) {
  const { page } = usePage()
  const pending = page.getOrCreate(replyId, () => new PendingReply(page, replyId))
  useLayoutEffect(() => {
    pending.handler = handler
  })
  return (params?: string | object) => {
    pending.isExpected = createResponseGuard(replyId)
    pending.runInPress = capturePress()
    return blockPressUntil(blockWhileOpening(sendToHost(requestId, params)))
  }
}

class PendingReply {
  /** Checks whether the reply is still expected. Undefined if there is no pending request. */
  isExpected?: () => boolean
  handler?: (params: string) => unknown
  /** Runs the handler, and keeps the pressed button disabled until the handler has finished. */
  runInPress = capturePress()

  constructor(page: Page, replyId: string) {
    page.onClose(
      onHostMessage(({ messageId, params }) => {
        if (messageId === replyId && params) this.receive(params)
      }),
    )
  }

  private receive(params: string) {
    const { isExpected } = this
    this.isExpected = undefined
    if (!isExpected?.()) return
    try {
      this.runInPress(() => {
        const result = this.handler?.(params)
        if (result === false) this.isExpected = isExpected
        return result
      })
    } catch (error) {
      logError('Host reply', error)
    }
  }
}
