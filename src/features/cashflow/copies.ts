import { ownCopies } from '../../copies/define-copies'

export const CashflowCopies = ownCopies('CashflowCopies', {
  errorMessage: 'Ocurrió un error desconocido, por favor intenta nuevamente.',
  title: 'Algo pasó',
  tryAgain: 'Reintentar',
  exit: 'Salir',
})
