import { ownCopies, ownPageCopies } from '../../copies/define-copies'

export const InstallmentsHomeModuleCopies = ownCopies('HomeModuleCopies', {
  confirmation: { es: 'Continuar', en: 'Continue', pt: 'Continuar' },
  transaction: { es: 'Transacciones', en: 'Transactions', pt: 'Transacciones' },
  bulkNotification: {
    es: 'El número de cuotas será igual para todas las compras que selecciones',
    en: 'El número de cuotas será igual para todas las compras que selecciones',
    pt: 'El número de cuotas será igual para todas las compras que selecciones',
  },
  selectAll: { es: 'Seleccionar todo', en: 'Select all', pt: 'Seleccionar todo' },
  unselectAll: { es: 'Quitar selección', en: 'Unselect', pt: 'Quitar selección' },
})

export const InstallmentsSimulationModuleCopies = ownCopies('SimulationModuleCopies', {
  confirmation: { es: 'Continuar', en: 'Continue', pt: 'Continuar' },
  otherInstallmentTitle: {
    es: 'Selecciona el número de cuotas',
    en: 'Select the number of installments',
    pt: 'Selecione o número de parcelas',
  },
  movementFailedTitle: {
    es: 'Una compra no fue seleccionada. Regresa a la pantalla anterior y vuelve a intentarlo',
    en: 'One purchase could not be selected. Return to the previous screen and try again',
    pt: 'Não foi possível selecionar uma compra. Volte para a tela anterior e tente novamente',
  },
})

export const InstallmentsSummaryModuleCopies = ownCopies('SummaryModuleCopies', {
  confirmation: { es: 'Confirmar', en: 'Confirm', pt: 'Confirm' },
})

export const ResultSingleModuleCopies = ownCopies('ResultSingleModuleCopies', {
  confirmation: { es: 'Continuar', en: 'Continue', pt: 'Continuar' },
  statusRejected: { es: 'Rechazado', en: 'Rejected', pt: 'Rejeitado' },
  statusApproved: { es: 'Aprobado', en: 'Approved', pt: 'Aprovado' },
  statusPending: { es: 'Pendiente', en: 'Pending', pt: 'Pendente' },
  statusReceived: { es: 'Recibimos tu solicitud', en: 'We received your request', pt: 'Recebemos sua solicitação' },
  statusConfirm: { es: 'Listo', en: 'Done', pt: 'Pronto' },
  downloadStatus: { es: 'Descargar', en: 'Download', pt: 'Baixar' },
  titleLoading: { es: 'Generando tu cambio', en: 'Generating your change', pt: 'Gerando sua alteração' },
  subtitleLoading: {
    es: 'Esto puede tomar unos segundos...',
    en: 'This may take a few seconds...',
    pt: 'Isso pode levar alguns segundos...',
  },
  pendingMessage: {
    es: 'Aún no sabemos si tu cambio quedó listo. Revisa tus cuotas en unos minutos.',
    en: 'We don’t know yet whether your change went through. Check your installments in a few minutes.',
    pt: 'Ainda não sabemos se a sua alteração foi concluída. Confira suas parcelas daqui a alguns minutos.',
  },
})

export const InstallmentsCommonErrorCopies = ownCopies('InstallmentsCommonErrorCopies', {
  errorTitle: { es: '¡Ups! Algo ocurrió.', en: 'Oops! Something happened.', pt: 'Opa! Algo aconteceu.' },
  errorSubtitle: {
    es: 'Por favor, intenta de nuevo más tarde',
    en: 'Please, try again later.',
    pt: 'Por favor, tente novamente mais tarde.',
  },
  errorRetry: { es: 'Reintentar', en: 'Try again', pt: 'Tente novamente.' },
  errorExit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})

export const installmentsHomeCopies = ownPageCopies(InstallmentsHomeModuleCopies, InstallmentsCommonErrorCopies)
export const installmentsSimulationCopies = ownPageCopies(
  InstallmentsSimulationModuleCopies,
  InstallmentsCommonErrorCopies,
)
export const installmentsSummaryCopies = ownPageCopies(InstallmentsSummaryModuleCopies)
export const installmentsResultCopies = ownPageCopies(ResultSingleModuleCopies, InstallmentsCommonErrorCopies)
