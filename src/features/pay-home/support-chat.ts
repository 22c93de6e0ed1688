import { createStore } from 'zustand/vanilla'
import { onHostMessage } from '../../host-bridge/host-messages'

/** The chat bubble appears after the message `showSupportChatBubble`, and disappears after any other message. */
export const supportChat = createStore<SupportChat>(() => ({ isShown: false }))
onHostMessage(({ messageId, params }) =>
  supportChat.setState({ isShown: messageId === 'showSupportChatBubble', avatarUrl: params }, true),
)

interface SupportChat {
  readonly isShown: boolean
  readonly avatarUrl?: string
}
