import { currentCopyLanguage } from '../../../copies/language'

/** Returns the accessible name of an icon button. The backend sends no label, so buttons with an unknown ID are named after their ID. */
export const actionLabel = (id: string) => labels[id]?.[currentCopyLanguage] ?? id

const labels: Readonly<Record<string, { es: string; en: string; pt: string }>> = {
  help: { es: 'Ayuda', en: 'Help', pt: 'Ajuda' },
  notifications: { es: 'Notificaciones', en: 'Notifications', pt: 'Notificações' },
}
