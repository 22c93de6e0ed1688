import { createStore } from 'zustand/vanilla'
import { onHostMessage } from '../../host-bridge/host-messages'

/** The host's latest message decides whether its support chat floats over the home, also one that came while it was covered. */
export const supportChat = createStore<SupportChat>(() => ({ isShown: false }))
onHostMessage(({ messageId, params }) =>
  supportChat.setState({ isShown: messageId === 'showSupportChatBubble', avatarUrl: params }, true),
)

interface SupportChat {
  readonly isShown: boolean
  readonly avatarUrl?: string
}
