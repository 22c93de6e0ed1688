import { useLayoutEffect } from 'react'
import { blockPressUntil, capturePress } from '../../design-system/press/use-press'
import { blockWhileOpening } from '../../host-bridge/device'
import { onHostMessage, sendToHost } from '../../host-bridge/host-messages'
import { logError } from '../../host-bridge/logger'
import type { SentMessageId } from '../../host-bridge/sent-message-ids'
import type { Page } from '../navigation/page'
import { usePage, useUniqueOnPage } from '../navigation/use-page'
import { createResponseGuard } from './response-guard'

/**
 * Returns a function that opens a native screen of the host. The handler receives the result of that screen:
 *
 *     const authenticate = useHostReply('goToAuthentication', 'authenticationResult', token => save.mutate(token))
 *
 * If the handler returns false or throws an error, it is called again for the next reply. The host receives the error. Before the handler
 * opens a page, it must call `await page.untilVisible()`, because another page may cover this one.
 */
export function useHostReply(requestId: SentMessageId, replyId: string, handler: (params: string) => unknown) {
  const { page } = usePage()
  useUniqueOnPage(`handlers for the reply "${replyId}"`)
  const pending = page.getOrCreate(replyId, () => new PendingReply(page, replyId))
  useLayoutEffect(() => {
    pending.handler = handler
  })
  return (params?: string | object) => {
    pending.isExpected = createResponseGuard(replyId)
    pending.runWithButtonDisabled = capturePress()
    return blockPressUntil(blockWhileOpening(sendToHost(requestId, params)))
  }
}

class PendingReply {
  /** Checks whether a reply still belongs to the latest request. Undefined if no request is pending. */
  isExpected?: () => boolean
  handler?: (params: string) => unknown
  runWithButtonDisabled = capturePress()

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
      this.runWithButtonDisabled(() => {
        const result = this.handler?.(params)
        if (result === false) this.isExpected = isExpected
        return result
      })
    } catch (error) {
      this.isExpected = isExpected
      logError('Host reply', error)
      throw error
    }
  }
}
