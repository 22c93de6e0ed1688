import { type MouseEvent, type PointerEvent, useRef, useState } from 'react'
import { currentCopyLanguage } from '../../copies/language'
import { refetchOnReturn } from '../../host-bridge/device'
import { sendToHost } from '../../host-bridge/host-messages'
import { DsIcon } from '../icons/ds-icon'
import { CachedUrlImage } from '../image/cached-url-image'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { usePress } from '../press/use-press'
import styles from './support-bubble.module.css'

/** Opens the host's support chat. It floats over the positioned box that holds it, and can be dragged out of the way. */
export function SupportBubble({ avatarUrl }: { avatarUrl?: string }) {
  const [{ right, bottom }, place] = useState({ right: 24, bottom: 36 })
  const grip = useRef({ x: 0, y: 0, right, bottom })
  const open = usePress(() => refetchOnReturn(sendToHost('openSupportChatConversation')))

  function grab({ currentTarget, pointerId, clientX: x, clientY: y }: PointerEvent) {
    currentTarget.setPointerCapture(pointerId)
    grip.current = { x, y, right, bottom }
  }

  function drag({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) {
    if (!currentTarget.hasPointerCapture(pointerId)) return
    const { x, y, right, bottom } = grip.current
    const { offsetWidth, offsetHeight, offsetParent } = currentTarget
    const { clientWidth = 0, clientHeight = 0 } = offsetParent ?? {}
    place({
      right: between(0, right + x - clientX, clientWidth - offsetWidth),
      bottom: between(0, bottom + y - clientY, clientHeight - offsetHeight),
    })
  }

  /** A press by keyboard has no place. */
  function press({ detail, clientX, clientY }: MouseEvent) {
    const slipped = Math.hypot(clientX - grip.current.x, clientY - grip.current.y)
    if (detail === 0 || slipped < tremble) open()
  }

  return (
    <button
      type="button"
      className={styles.bubble}
      aria-label={names[currentCopyLanguage]}
      onPointerDown={grab}
      onPointerMove={drag}
      onClick={press}
      style={{ right, bottom }}
    >
      {avatarUrl ? (
        <>
          <CachedUrlImage url={avatarUrl} {...look} placeholderIcon="profile" />
          <span className={styles.badge}>
            <DsIcon name="message" size={20} />
          </span>
        </>
      ) : (
        <RemoteAssetImage assetKey="ZELPY-SUPPORT-BUBBLE-PLACEHOLDER" {...look} placeholderIcon="message" />
      )}
    </button>
  )
}

const look = { width: 66, height: 66, radius: 40, placeholderColor: 'var(--inkOnColor)' }

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most))

/** How far a finger may slip in a tap, in pixels. */
const tremble = 8

const names = { es: 'Chat de soporte', en: 'Support chat', pt: 'Chat de suporte' }
