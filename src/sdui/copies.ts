import { gatedCopies } from '../copies/keys'

/** What a user reads when nobody knows whether something was carried out. */
export const SduiRequestCopies = gatedCopies('SduiRequestCopies', {
  unknown: {
    es: 'No sabemos si se completó. Revísalo antes de intentarlo otra vez.',
    en: "We don't know whether it went through. Check before you try again.",
    pt: 'Não sabemos se foi concluído. Confira antes de tentar de novo.',
  },
})

export const SduiScreenCopyKey = gatedCopies('SduiScreenCopyKey', {
  errorMessage: {
    es: 'Ha ocurrido un error, vuelve a intentarlo.',
    en: 'An error has occurred, try again.',
    pt: 'Ocorreu um erro, tente novamente.',
  },
  title: { es: 'Algo pasó', en: 'Something happened', pt: 'Algo aconteceu' },
  tryAgain: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  exit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})
