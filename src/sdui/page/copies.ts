import { ownCopies } from '../../copies/define-copies'

export const SduiScreenCopyKey = ownCopies('SduiScreenCopyKey', {
  errorMessage: {
    es: 'Ha ocurrido un error, vuelve a intentarlo.',
    en: 'An error has occurred, try again.',
    pt: 'Ocorreu um erro, tente novamente.',
  },
  title: { es: 'Algo pasó', en: 'Something happened', pt: 'Algo aconteceu' },
  tryAgain: { es: 'Reintentar', en: 'Try again', pt: 'Tentar novamente' },
  exit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})
