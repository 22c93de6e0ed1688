import { hostCopies, hostPageCopies, ownCopies, ownPageCopies, translationTables } from '../../copies/define-copies'

export const BankStatementHomeModuleCopies = hostCopies('BankStatementHomeModuleCopies', 'pay_bank_statement_', {
  bottomSheetTitle: 'bottom_sheet_title',
  buttonDownloadPdfTitle: 'account_download',
  cellYearTitle: 'account_year',
  cellMonthTitle: 'account_month',
  emptyTitle: 'account_empty_title',
  navBarSubtitle: 'account_subtitle',
  navBarTitle: 'account_title',
  securityNotice: 'account_security',
})

export const BillingHomeModuleCopies = hostCopies('BillingHomeModuleCopies', 'pay_billing_summary_', {
  aplDisclaimerTitle: 'apl_disclaimer_title',
  buttonDownloadPdfTitle: 'button_download_title',
  buttonPayTitle: 'button_pay_title',
  buttonRechargeTitle: 'button_recharge_title',
  disableMovementsTitle: 'disable_feature_title',
  disclaimerPresentInprogressWithMovements: 'disclaimer_with_movements',
  disclaimerPresentInprogressWithoutMovements: 'disclaimer_without_movements',
  emptyTitle: 'account_empty_title',
  emptyPeriodMovementsTitle: 'movements_empty_title',
  emptyMonthMovementsTitle: 'movements_empty_month_title',
  futureEmtpyTitle: 'future_empty_title',
  movementsSectionTitle: 'movements_section_title',
  movementsErrorTitle: 'movements_error_title',
  navBarTitle: 'nav_bar_title',
  agreeButtonTitle: 'account_agree',
})

/** Texts that exist in both markets have the same keys as in `BillingHomeModuleCopies`. */
export const BillingHomeModuleCopiesMx = ownCopies('BillingHomeModuleCopies', {
  agreeButtonTitle: { es: 'Entendido', en: 'Understood', pt: 'Entendido' },
  buttonDownloadPdfTitle: {
    es: 'Descargar estado de cuenta',
    en: 'Download financial report',
    pt: 'Baixar extrato da conta',
  },
  buttonPayTitle: { es: 'Pagar', en: 'Pay', pt: 'Pagar' },
  buttonRechargeTitle: { es: 'Recargar', en: 'Reload', pt: 'Recarregar' },
  disclaimerAplLightTitle: {
    es: 'Tienes un adeudo. Paga lo antes posible para reactivar tu tarjeta.',
    en: 'You have a debt. Pay as soon as possible to reactivate your card.',
    pt: 'Você tem uma dívida. Pague o quanto antes para reativar seu cartão.',
  },
  disclaimerAplSeriousDisclaimerTitle: {
    es: 'Cubre tu adeudo lo antes posible y evita dañar tu historial.',
    en: 'Cover your debt as soon as possible and avoid damaging your history.',
    pt: 'Cubra sua dívida o quanto antes e evite prejudicar seu histórico.',
  },
  disclaimerAplWriteOffDisclaimerTitle: {
    es: 'Paga tu deuda total para no dañar más tu historial y evita tener consecuencias legales.',
    en: 'Pay your total debt to avoid further damaging your history and avoid having legal consequences.',
    pt: 'Pague sua dívida total para não prejudicar ainda mais seu histórico e evitar consequências legais.',
  },
  navBarTitle: { es: 'Resumen del mes', en: 'Monthly financial report', pt: 'Resumo do Mês' },
  disableMovementsTitle: {
    es: 'Estamos habilitando esta sección.\nPronto verás tus movimientos.',
    en: 'We are working on this section.\nSoon you will see your movements',
    pt: 'Estamos ativando esta seção.\nEm breve você verá seus movimentos',
  },
  emptyMonthMovementsTitle: {
    es: 'No hay ningún movimiento\nen este mes.',
    en: 'You had no movement registered\nthis month.',
    pt: 'Não há movimento\nneste mês.',
  },
  emptyPeriodMovementsTitle: {
    es: 'No hay ningún movimiento\nen este periodo.',
    en: 'There are no movements during\nthis billing period.',
    pt: 'Não há movimentações\nnesse período.',
  },
  emptyTitle: {
    es: 'Después de tu primera fecha de corte, aquí podrás ver el resumen del mes y descargar tu estado de cuenta',
    en: "After your first bill closes, you'll be able check your montly summary here and dowload your statement",
    pt: 'Após a primeira audiência, aqui você poderá ver o resumo do mês e baixar o extrato da sua conta',
  },
  futureEmtpyTitle: {
    es: 'Muy pronto podrás ver aquí el resumen del mes sin tener que esperar a tu fecha de corte.',
    en: "Pretty soon you'll be able check your monthly summary here, even before your bill closes.",
    pt: 'O extrato da conta ainda não esta pronto, aguarde a data de corte.',
  },
  movementsErrorTitle: {
    es: 'No pudimos cargar tus movimientos,\npor favor intenta de nuevo.',
    en: "We weren't able to load your transactions,\nplease try again.",
    pt: 'Não possível carregar as informações de movimentos.\nTente novamente.',
  },
  movementsSectionTitle: {
    es: 'Movimientos del periodo',
    en: 'Billing cycle transactions',
    pt: 'Movimentações do período',
  },
})

export const CardStatementCommonModuleCopies = hostCopies(
  'CardStatementCommonModuleCopies',
  'pay_card_statement_common_',
  { errorButtonPrimaryTitle: 'recharge', errorSubtitle: 'generic_error_subtitle', errorTitle: 'generic_error_title' },
)

export const CardStatementCommonModuleCopiesMx = ownCopies('CardStatementCommonModuleCopies', {
  errorButtonPrimaryTitle: { es: 'Reintentar', en: 'Retry', pt: 'Tentar novamente' },
  errorSubtitle: {
    es: 'Se produjo un error de carga.\nIntenta de nuevo.',
    en: 'A loading error just happened.\nTry again',
    pt: 'Ocorreu um erro de carregamento.\nTenta de novo',
  },
  errorTitle: { es: 'Algo ocurrió', en: 'Something happened', pt: 'Algo aconteceu' },
})

const yearlyDocumentTexts = {
  bottomSheetTitle: { es: 'Selecciona el año:', en: 'Select the year:', pt: 'Select the year:' },
  buttonDownloadPdfTitle: { es: 'Descargar', en: 'Download', pt: 'Download' },
  cellYearTitle: { es: 'Año', en: 'Year', pt: 'Year' },
  securityNotice: {
    es: 'Por seguridad, la contraseña será el número de tu documento de identificación',
    en: 'For security reasons, the password will be the number of your identification document.',
    pt: 'For security reasons, the password will be the number of your identification document.',
  },
  errorTitle: { es: 'Algo ocurrió', en: 'Something happened', pt: 'Something happened' },
  errorSubtitle: {
    es: 'Se produjo un error de carga.\nIntenta de nuevo.',
    en: 'A loading error occurred.\nPlease try again.',
    pt: 'A loading error occurred.\nPlease try again.',
  },
  errorButtonPrimaryTitle: { es: 'Reintentar', en: 'Try again', pt: 'Try again' },
}

export const CostReportHomeModuleCopies = ownCopies('CostReportHomeModuleCopies', {
  ...yearlyDocumentTexts,
  emptyTitle: { es: 'No tienes reportes disponibles', en: 'No reports are available', pt: 'No reports are available' },
  navBarTitle: { es: 'Reporte de costos', en: 'Cost report', pt: 'Cost report' },
  navBarSubtitle: {
    es: 'Selecciona el año para obtener tu reporte de costos anual',
    en: 'Select the year to get your annual cost report.',
    pt: 'Select the year to get your annual cost report.',
  },
})

export const TaxCertificateHomeModuleCopies = ownCopies('TaxCertificateHomeModuleCopies', {
  ...yearlyDocumentTexts,
  certificateTitleDescription: {
    es: 'Estos son tus certificados:',
    en: 'These are your certificates:',
    pt: 'These are your certificates:',
  },
  onlycertificateTitleDescription: {
    es: 'Este es tu certificado:',
    en: 'This is your certificate:',
    pt: 'This is your certificate:',
  },
  certificateDownloadInfo: {
    es: 'Recuerda que debes descargar ambos certificados.',
    en: 'Remember to download both certificates.',
    pt: 'Remember to download both certificates.',
  },
  emptyTitle: {
    es: 'No tienes certificados disponibles',
    en: "You don't have any available certificate",
    pt: "You don't have any available certificate",
  },
  navBarTitle: { es: 'Certificado tributario', en: 'Tax certificate', pt: 'Tax certificate' },
  navBarSubtitle: {
    es: 'Selecciona el año para obtener tu certificado',
    en: 'Select the year to get your certificate',
    pt: 'Select the year to get your certificate',
  },
})

export const bankStatementCopies = hostPageCopies(
  translationTables('PayCSBankStatementFeature'),
  BankStatementHomeModuleCopies,
  CardStatementCommonModuleCopies,
)
export const billingSummaryCopies = hostPageCopies(
  translationTables('PayCSBillingSummaryFeature'),
  BillingHomeModuleCopies,
  CardStatementCommonModuleCopies,
)
export const billingSummaryCopiesMx = ownPageCopies(BillingHomeModuleCopiesMx, CardStatementCommonModuleCopiesMx)
export const costReportCopies = ownPageCopies(CostReportHomeModuleCopies)
export const taxCertificateCopies = ownPageCopies(TaxCertificateHomeModuleCopies)
