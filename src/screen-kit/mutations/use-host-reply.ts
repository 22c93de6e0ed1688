import { useLayoutEffect } from 'react'
import { blockPressUntil, capturePress } from '../../design-system/press/use-press'
import { blockWhileOpening } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { Page } from '../navigation/page'
import { usePage } from '../navigation/use-page'
import { createResponseGuard } from './response-guard'

/**
 * Returns a function that sends the message `requestId`, for which the host app opens a native screen. The handler receives the result,
 * which the host app sends as the message `replyId`:
 *
 *     const authenticate = useHostReply('goToAuthentication', 'authenticationResult', token => save.mutate(token))
 *
 * If the handler returns false, it is called again for the next reply. Another page may cover this one when the reply arrives. To open a
 * page even then, for example after a payment, the handler must first call `await page.untilVisible()`.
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
  /** Runs the handler as part of the button press, so that the button stays disabled until the handler has finished. */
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
