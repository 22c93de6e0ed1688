import { useLayoutEffect } from 'react'
import { blockPressUntil, capturePress } from '../../design-system/press/use-press'
import { blockWhileOpening } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { Page } from '../navigation/page'
import { usePage } from '../navigation/use-page'
import { createResponseGuard } from './response-guard'

/**
 * Sends the user to a screen of the host app, for example to authenticate, and handles the result. The returned function sends the message
 * `requestId` to the host. When the host replies with the message `replyId`, its parameters are passed to the handler.
 *
 * Later replies are ignored, unless the handler returns false. The handler can't open a page while another page is visible. If the user has
 * already paid, the handler must therefore first call `await page.untilVisible()`.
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
  /** Tells whether the reply is still expected. Undefined if the page hasn't sent a request, or has already received the reply. */
  isExpected?: () => boolean
  handler?: (params: string) => unknown
  /** Runs the handler as if it were part of the press, so that the pressed button stays blocked until the handler has finished. */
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
