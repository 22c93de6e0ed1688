import { createStore } from 'zustand/vanilla'
import { onHostMessage } from '../../host-bridge/host-messages'

/** Whether the home shows the support chat bubble. The host changes it with messages, even before the home is open. */
export const supportChat = createStore<SupportChat>(() => ({ isShown: false }))
onHostMessage(({ messageId, params }) =>
  supportChat.setState({ isShown: messageId === 'showSupportChatBubble', avatarUrl: params }, true),
)

interface SupportChat {
  readonly isShown: boolean
  readonly avatarUrl?: string
}
