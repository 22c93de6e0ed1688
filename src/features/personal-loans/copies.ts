import {
  type Copies,
  hostCopies,
  hostPageCopies,
  ownCopies,
  ownPageCopies,
  type PageCopies,
  translationTables,
} from '../../copies/define-copies'

const errorTexts = {
  errorTitle: { es: '¡Ups! Algo ocurrió.', en: 'Oops! Something happened.', pt: 'Opa! Algo aconteceu.' },
  errorSubtitle: {
    es: 'Por favor, intenta de nuevo más tarde.',
    en: 'Please try again later.',
    pt: 'Por favor, tente novamente mais tarde.',
  },
  errorPrimaryActionText: { es: 'Ver más tarde', en: 'Got it', pt: 'Assistir depois' },
}

export const FrozenCardModuleCopies = ownCopies('FrozenCardModuleCopies', errorTexts)

export const InformationModuleCopies = hostCopies('InformationModuleCopies', 'pay_personal_loans_error_', {
  errorTitle: 'title',
  errorSubtitle: 'subtitle',
  errorPrimaryActionText: 'primary_action_text',
})

export const InformationModuleCopiesMx = ownCopies('InformationModuleCopies', errorTexts)

export const RequestedAmountModuleCopies = hostCopies('RequestedAmountModuleCopies', 'pay_personal_loans_', {
  errorTitle: 'error_title',
  errorSubtitle: 'error_subtitle',
  errorPrimaryActionText: 'error_primary_action_text',
  confirmButtonText: 'confirm_action_text',
})

export const RequestedAmountModuleCopiesMx = ownCopies('RequestedAmountModuleCopies', {
  ...errorTexts,
  confirmButtonText: { es: 'Confirmar', en: 'Confirm', pt: 'Confirme' },
})

export const LoanSimulationModuleCopies = hostCopies('SimulationModuleCopies', 'pay_personal_loans_', {
  errorTitle: 'error_title',
  errorSubtitle: 'error_subtitle',
  errorPrimaryActionText: 'error_primary_action_text',
  errorSimulationPrimaryActionText: 'retry_action_text',
  continueButton: 'continue_action_text',
  minAmountText: 'simulation_min_amount_text',
  maxAmountText: 'simulation_max_amount_text',
  errorAmountLessMinError: 'simulation_error_amount_less_min',
  errorAmountGreaterMax: 'simulation_error_amount_greater_max',
  errorAmountInvalidMultiple: 'simulation_error_amount_invalid_multiple',
  errorSimulationTitle: 'simulation_error_title',
  errorSimulationSubtitle: 'simulation_error_subtitle',
})

export const LoanSimulationModuleCopiesMx = ownCopies('SimulationModuleCopies', {
  ...errorTexts,
  errorSimulationPrimaryActionText: { es: 'Reintentar', en: 'Retry', pt: 'Reintentar' },
  continueButton: { es: 'Continuar', en: 'Continue', pt: 'Continuar' },
  minAmountText: { es: 'Mín. ', en: 'Min. ', pt: 'Mín. ' },
  maxAmountText: { es: 'Máx. ', en: 'Max. ', pt: 'Máx. ' },
  errorAmountLessMinError: {
    es: 'El monto ingresado es menor al mínimo',
    en: 'The amount selected should be higher',
    pt: 'O valor selecionado deve ser maior',
  },
  errorAmountGreaterMax: {
    es: 'El monto ingresado es mayor al máximo',
    en: 'The amount selected is higher',
    pt: 'O valor selecionado é maior do disponível',
  },
  errorAmountInvalidMultiple: {
    es: 'El monto ingresado no es múltiplo de ',
    en: 'The amount should be round to ',
    pt: 'O valor deve ser arredondado para ',
  },
  errorSimulationTitle: { es: 'Upss!', en: 'Oops!', pt: 'Opa!' },
  errorSimulationSubtitle: {
    es: 'No pudimos cargar la información, por favor intenta de nuevo.',
    en: 'Please try again, we had a problem with the information.',
    pt: 'Por favor, tente novamente, tivemos um problema com as informações.',
  },
})

export const LoanSummaryModuleCopies = hostCopies('SummaryModuleCopies', 'pay_personal_loans_', {
  errorTitle: 'error_title',
  errorSubtitle: 'error_subtitle',
  errorPrimaryActionText: 'error_primary_action_text',
  progressTitle: 'summary_progress_title',
  progressSubtitle: 'summary_progress_subtitle',
})

export const LoanSummaryModuleCopiesMx = ownCopies('SummaryModuleCopies', {
  ...errorTexts,
  progressTitle: { es: '¡Procesando tu disposición!', en: 'We are almost done!', pt: 'Estamos quase terminando!' },
  progressSubtitle: {
    es: 'Esto puede tomar unos segundos…',
    en: 'Please wait a few seconds…',
    pt: 'Por favor, aguarde alguns segundos…',
  },
})

/** Texts for a request whose result is unknown: the backend may or may not have granted the loan. */
export const PendingLoanCopies = ownCopies('PendingLoanCopies', {
  title: {
    es: 'Estamos procesando tu préstamo',
    en: 'We are processing your loan',
    pt: 'Estamos processando seu empréstimo',
  },
  subtitle: {
    es: 'Aún no tenemos la respuesta. Antes de pedirlo de nuevo, revisa en unos minutos si ya lo recibiste.',
    en: "We don't have the answer yet. Before you ask again, check in a few minutes whether you have received it.",
    pt: 'Ainda não temos a resposta. Antes de pedir de novo, veja em alguns minutos se você já o recebeu.',
  },
  finish: { es: 'Entendido', en: 'Got it', pt: 'Entendi' },
})

const loanTables = translationTables('PayPersonalLoansFeature')

/** Returns the value of a route's `copies`, which loads the texts before the page opens. */
export const loanPageCopies = (copies: Copies): PageCopies =>
  copies.kind === 'host' ? hostPageCopies(loanTables, copies) : ownPageCopies(copies)
