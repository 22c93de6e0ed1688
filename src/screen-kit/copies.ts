import { ownCopies } from '../copies/define-copies'

/** The default texts of error views. */
export const PageErrorCopies = ownCopies('PageErrorCopies', {
  errorTitle: { es: '¡Ups! Algo ocurrió', en: 'Oops! Something happened', pt: 'Opa! Algo aconteceu' },
  errorSubtitle: {
    es: 'Ha ocurrido un error, vuelve a intentarlo.',
    en: 'An error has occurred, try again.',
    pt: 'Ocorreu um erro, tente novamente.',
  },
  errorRetry: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  errorExit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})

/** The default texts for the result of a mutation. */
export const MutationCopies = ownCopies('MutationCopies', {
  done: { es: 'Listo', en: 'Done', pt: 'Pronto' },
  pending: {
    es: 'Recibimos tu solicitud y está en proceso. No necesitas hacerla de nuevo.',
    en: "We received your request and are processing it. You don't need to send it again.",
    pt: 'Recebemos sua solicitação e ela está em processamento. Não é preciso enviá-la de novo.',
  },
  unknown: {
    es: 'No sabemos si se completó. Revísalo antes de intentarlo otra vez.',
    en: "We don't know whether it went through. Check before you try again.",
    pt: 'Não sabemos se foi concluído. Confira antes de tentar de novo.',
  },
})
