import { ownCopies, ownPageCopies } from '../../copies/define-copies'

export const NotificationSettingsModuleCopies = ownCopies('NotificationSettingsModuleCopies', {
  errorTitle: { es: 'Algo ocurrió', en: 'Something happened', pt: 'Algo aconteceu' },
  errorSubtitle: {
    es: 'Se produjo un error. Vuelve a intentarlo.',
    en: 'An error occurred. Please try again.',
    pt: 'Ocorreu um erro. Tente novamente.',
  },
  errorTryAgain: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  errorContactSupport: { es: 'Ir a soporte', en: 'Go to support', pt: 'Ir para o suporte' },
})

export const notificationSettingsCopies = ownPageCopies(NotificationSettingsModuleCopies)
