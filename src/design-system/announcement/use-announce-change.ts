import { useEffect, useRef } from 'react'
import { opensKeyboard } from '../fields/close-keyboard'
import { announce } from './announce'

/** Announces a hint or an error message of an input after each change. While the user is typing, waits for a pause. */
export function useAnnounceChange(text: string | undefined) {
  const announced = useRef(text)

  // Runs after each render, so that each keystroke restarts the timer.
  useEffect(() => {
    if (text === announced.current) return
    const announceText = () => {
      announced.current = text
      if (text) announce(text)
    }
    if (!text || !isTyping()) return announceText()
    const timer = setTimeout(announceText, 1000)
    return () => clearTimeout(timer)
  })
}

const isTyping = () => document.activeElement instanceof HTMLElement && opensKeyboard(document.activeElement)
