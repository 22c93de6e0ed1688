import { useLayoutEffect } from 'react'
import { blockPressUntil, capturePress } from '../../design-system/press/use-press'
import { blockWhileOpening } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { Page } from '../navigation/page'
import { usePage } from '../navigation/use-page'
import { createResponseGuard } from './response-guard'

/**
 * For something that the user does in the host, such as an authentication. The returned function sends the request message; the host
 * replies with a message of its own, which is passed to the handler. Each request accepts one reply, and other replies are ignored.
 *
 * The handler can return false to ignore a reply and wait for the next one. It also runs while another page is visible, where it can't
 * open a page. If the user has already paid, it has to wait: `await page.untilVisible()`.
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
  /** Undefined if no request is waiting for a reply. */
  isExpected?: () => boolean
  handler?: (params: string) => unknown
  /** Keeps the pressed button disabled until the handler has finished. */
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
