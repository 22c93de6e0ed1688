import { createStore } from 'zustand/vanilla'
import { onHostMessage } from '../../host-bridge/host-messages'

/** The support chat bubble is visible only while the latest message from the host app is `showSupportChatBubble`. */
export const supportChat = createStore<SupportChat>(() => ({ isShown: false }))
onHostMessage(({ messageId, params }) =>
  supportChat.setState({ isShown: messageId === 'showSupportChatBubble', avatarUrl: params }, true),
)

interface SupportChat {
  readonly isShown: boolean
  readonly avatarUrl?: string
}
