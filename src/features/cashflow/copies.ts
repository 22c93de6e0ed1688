import { gatedCopies } from '../../copies/define-copies'

export const CashflowCopies = gatedCopies('CashflowCopies', {
  errorMessage: 'Ocurrió un error desconocido, por favor intenta nuevamente.',
  title: 'Algo pasó',
  tryAgain: 'Reintentar',
  exit: 'Salir',
})
