import { gatedCopies } from '../copies/keys'

/** What a page says when it can't be shown, where it has no words of its own. */
export const FailureCopies = gatedCopies('FailureCopies', {
  errorTitle: { es: '¡Ups! Algo ocurrió', en: 'Oops! Something happened', pt: 'Ops! Algo aconteceu' },
  errorSubtitle: {
    es: 'Ha ocurrido un error, vuelve a intentarlo.',
    en: 'An error has occurred, try again.',
    pt: 'Ocorreu um erro, tente novamente.',
  },
  errorRetry: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  errorExit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})
