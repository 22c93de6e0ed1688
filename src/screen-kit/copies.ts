import { gatedCopies } from '../copies/keys'

/** What a page says when it can't be shown, where it has no words of its own. */
export const FailureCopies = gatedCopies('FailureCopies', {
  title: { es: '¡Ups! Algo ocurrió', en: 'Oops! Something happened', pt: 'Ops! Algo aconteceu' },
  subtitle: {
    es: 'Ha ocurrido un error, vuelve a intentarlo.',
    en: 'An error has occurred, try again.',
    pt: 'Ocorreu um erro, tente novamente.',
  },
  retry: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  exit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})
