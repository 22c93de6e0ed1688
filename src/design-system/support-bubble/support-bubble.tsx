import { type MouseEvent, type PointerEvent, useRef, useState } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { DsIcon } from '../icons/ds-icon'
import { CachedUrlImage } from '../image/cached-url-image'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { usePress } from '../press/use-press'
import styles from './support-bubble.module.css'

/** A floating, draggable button that opens the support chat. */
export function SupportBubble({ avatarUrl }: { avatarUrl?: string }) {
  const [{ right, bottom }, setPosition] = useState({ right: 24, bottom: 36 })
  const dragStart = useRef({ x: 0, y: 0, right, bottom })
  const openChat = usePress(() => refetchOnReturn(sendToHost('openSupportChatConversation')))

  function startDrag({ currentTarget, pointerId, clientX: x, clientY: y }: PointerEvent) {
    currentTarget.setPointerCapture(pointerId)
    dragStart.current = { x, y, right, bottom }
  }

  function drag({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) {
    if (!currentTarget.hasPointerCapture(pointerId)) return
    const { x, y, right, bottom } = dragStart.current
    const { offsetWidth, offsetHeight, offsetParent } = currentTarget
    const { clientWidth = 0, clientHeight = 0 } = offsetParent ?? {}
    setPosition({
      right: clamp(0, right + x - clientX, clientWidth - offsetWidth),
      bottom: clamp(0, bottom + y - clientY, clientHeight - offsetHeight),
    })
  }

  /** Opens the chat, except at the end of a drag. */
  function press({ detail, clientX, clientY }: MouseEvent) {
    const distance = Math.hypot(clientX - dragStart.current.x, clientY - dragStart.current.y)
    if (detail === 0 || distance < maxTapMovement) openChat() // `detail` is 0 for clicks by keyboard
  }

  return (
    <button
      type="button"
      className={styles.bubble}
      aria-label={labels[currentCopyLanguage]}
      onPointerDown={startDrag}
      onPointerMove={drag}
      onClick={press}
      style={{ right, bottom }}
    >
      {avatarUrl ? (
        <>
          <CachedUrlImage url={avatarUrl} {...imageProps} placeholderIcon="profile" />
          <span className={styles.badge}>
            <DsIcon name="message" size={20} />
          </span>
        </>
      ) : (
        <RemoteAssetImage assetKey="ZELPY-SUPPORT-BUBBLE-PLACEHOLDER" {...imageProps} placeholderIcon="message" />
      )}
    </button>
  )
}

const imageProps = { width: 66, height: 66, radius: 40, placeholderColor: 'var(--inkOnColor)' }

const clamp = (min: number, value: number, max: number) => Math.max(min, Math.min(value, max))

/** Distance that a finger may move during a tap, in pixels. */
const maxTapMovement = 8

const labels = { es: 'Chat de soporte', en: 'Support chat', pt: 'Chat de suporte' }
