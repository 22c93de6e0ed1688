/*
 * Lists the toasts of the phone screen and asks the screen to dismiss each of them after four
 * seconds.
 */
import { useEffect } from 'react'
import type { PhoneScreen, Toast } from '../host/phone-screen'
import styles from './toasts.module.css'

export const Toasts = ({ screen }: { screen: PhoneScreen }) => (
  <ul className={styles.toasts} aria-live="polite">
    {screen.toasts.map(toast => (
      <ToastView key={toast.id} toast={toast} screen={screen} />
    ))}
  </ul>
)

function ToastView({ toast, screen }: { toast: Toast; screen: PhoneScreen }) {
  const { type, message, note, picture } = toast
  // The timer starts again if a later render passes another toast or screen object, so both have
  // to keep their identity.
  useEffect(() => {
    const timer = setTimeout(() => screen.dismiss(toast), 4000)
    return () => clearTimeout(timer)
  }, [toast, screen])

  return (
    <li data-type={type}>
      {picture && <img src={`data:image/png;base64,${picture}`} alt="" />}
      <span>
        {message}
        {note && <small>{note}</small>}
      </span>
    </li>
  )
}
