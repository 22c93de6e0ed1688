import { hostCopies, hostPageCopies, type TranslationTables } from '../../copies/define-copies'

export const CheckoutPaymentClabeModuleCopies = hostCopies(
  'CheckoutPaymentClabeModuleCopies',
  'pay_checkout_payment_',
  {
    mainTitle: 'pago_clabe_title',
    mainSubTitle: 'pago_clabe_subtitle',
    clabeInterbank: 'pago_clabe_account_number',
    copyCode: 'copy_code_cta',
    selectNumbersTitle: 'pago_clabe_step_one_title',
    selectNumbersDescription: 'pago_clabe_step_one_body',
    confirmPaymentTitle: 'pago_clabe_step_two_title',
    confirmPaymentDescription: 'pago_clabe_step_two_body',
    paymentConfirmedTitle: 'pago_clabe_step_three_title',
    paymentConfirmedDescription: 'pago_clabe_step_three_body',
    continuePayment: 'pago_clabe_continue',
    fullscreenErrorTitle: 'pago_clabe_error_title',
    fullscreenErrorSubtitle: 'pago_clabe_error_subtitle',
    fullscreenErrorButtonTitle: 'pago_clabe_error_button_title',
    copyToClipboard: 'copy_to_clipboard',
  },
)

export const BankDepositModuleCopies = hostCopies('BankDepositModuleCopies', 'pay_checkout_payment_', {
  mainTitle: 'pago_ventanilla_title',
  mainSubTitle: 'pago_ventanilla_subtitle',
  digitalCard: 'pago_ventanilla_digital_card_button',
  copyCode: 'copy_code_cta',
  selectNumbersTitle: 'pago_ventanilla_step_one_title',
  selectNumbersDescription: 'pago_ventanilla_step_one_body',
  confirmPaymentTitle: 'pago_ventanilla_step_two_title',
  confirmPaymentDescription: 'pago_ventanilla_step_two_body',
  aleadyPayTitle: 'pago_ventanilla_step_three_title',
  alreadyDescription: 'pago_ventanilla_step_three_body',
  continuePayment: 'pago_ventanilla_continue',
})

export const MobileBankingPaymentModuleCopies = hostCopies(
  'MobileBankingPaymentModuleCopies',
  'pay_checkout_payment_mobile_bank_',
  {
    mainTitle: 'title',
    mainSubTitle: 'subtitle',
    clabeInterbanck: 'digital_card_button',
    selectNumbersTitle: 'step_one_title',
    selectNumbersDescription: 'step_one_body',
    confirmPaymentTitle: 'step_two_title',
    confirmPatmentDescription: 'step_two_body',
    aleadyPayTitle: 'step_three_title',
    alreadyDescription: 'step_three_body',
    continuePayment: 'continue',
  },
)

export const ReferencedPaymentModuleCopies = hostCopies('ReferencedPaymentModuleCopies', 'pay_checkout_payment_', {
  saveImage: 'pagoreferenciado_save_image_gallery',
  copyCode: 'pagoreferenciado_copy_code',
  fullscreenErrorTitle: 'pago_clabe_error_title',
  fullscreenErrorSubtitle: 'pago_clabe_error_subtitle',
  fullscreenErrorButtonTitle: 'pago_clabe_error_button_title',
})

export const ServipagModuleCopies = hostCopies('ServipagModuleCopies', 'pay_checkout_payment_servipag_', {
  screentitle: 'title_screen',
  title: 'title',
  subtitle: 'subtitle',
  stepOneTitle: 'step_one_title',
  stepOneSubTitle: 'step_one_subtitle',
  stepTwoTitle: 'step_two_title',
  stepTwoSubTitle: 'step_two_subtitle',
  stepThreeTitle: 'step_three_title',
  stepThreeSubTitle: 'step_three_subtitle',
  stepFourTitle: 'step_four_title',
  stepFourSubTitle: 'step_four_subtitle',
  continueButton: 'continue_button',
})

const checkoutTables = (tableNameKey: string): TranslationTables => ({
  tableNameKey,
  resourcesBundleNameKey: 'PayCheckoutFeatureResources',
})

export const clabePaymentCopies = hostPageCopies(
  checkoutTables('CrowdinPayCheckoutClabeLocalizables'),
  CheckoutPaymentClabeModuleCopies,
)
export const bankDepositCopies = hostPageCopies(
  checkoutTables('CrowdingPayCheckoutVentanillaPaymentLocalizables'),
  BankDepositModuleCopies,
)
export const mobileBankingCopies = hostPageCopies(
  checkoutTables('CrowdinPayCheckoutMobileBankingLocalizables'),
  MobileBankingPaymentModuleCopies,
)
export const referencedPaymentCopies = hostPageCopies(
  checkoutTables('CrowdinPayCheckoutReferencedLocalizables'),
  ReferencedPaymentModuleCopies,
)
export const servipagCopies = hostPageCopies(checkoutTables('PayCheckoutServipagLocalizables'), ServipagModuleCopies)
