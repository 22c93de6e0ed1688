import { hostCopies, hostPageCopies, ownCopies, translationTables } from '../../copies/define-copies'
import { openAmountKeys, paymentResultKeys, paymentSummaryKeys, paymentTotalKey } from './checkout-copy-keys'

export const BillPaymentsGiftCardsHomeModuleCopies = hostCopies(
  'BillPaymentsGiftCardsHomeModuleCopies',
  'pay_gift_cards_',
  {
    title: 'home_title',
    subtitle: 'home_subtitle',
    selectServiceLabel: 'home_select_brand',
    notificationMessage: 'home_notification',
  },
)

export const GiftCardsDataModuleCopies = hostCopies('GiftCardsDataModuleCopies', 'pay_gift_cards_', {
  title: 'home_title',
  subtitle: 'data_amount',
  trade: 'data_brand',
  chooseAmount: 'data_select_amount',
  chooseOption: 'data_select_recharge_option',
  free: 'commission_free',
  fee: 'fee',
  service: 'service',
  cardAmount: 'amount',
  totalAmount: 'total_amount',
  amount: 'open_amount',
  multipleErrorMessage: 'multiple_amount_error',
  rangeAmountErrorMessage: 'amount_range_error',
  subtitleOpenAmount: 'open_amount_subtitle',
  continueButton: 'continue_label',
})

export const GiftCardsOpenAmountModuleCopies = hostCopies(
  'GiftCardsOpenAmountModuleCopies',
  'pay_gift_cards_',
  { description: 'open_amount_description', amount: 'open_amount', ...openAmountKeys },
  { mexico: { description: 'data_amount', amount: 'open_amount', amountSpecific: 'amount', ...openAmountKeys } },
)

export const GiftCardsPaymentSummaryModuleCopies = hostCopies(
  'GiftCardsPaymentSummaryModuleCopies',
  'pay_gift_cards_',
  paymentSummaryKeys,
)

export const GiftCardsTransactionConfirmationModuleCopies = hostCopies(
  'GiftCardsTransactionConfirmationModuleCopies',
  'pay_gift_cards_',
  {
    ...paymentResultKeys,
    giftCardCodeMessage: 'code_message',
    giftCardCode: 'code',
    giftCardPin: 'pin',
    giftCardCopiedCode: 'copied_code',
    ...paymentTotalKey,
  },
)

/** Default texts for purchased codes, for products without their own. */
export const PurchasedCodeCopies = ownCopies('PurchasedCodeCopies', {
  giftCardCodeMessage: {
    es: 'Copia estos datos para canjear tu compra.',
    en: 'Copy these details to redeem your purchase.',
    pt: 'Copie estes dados para resgatar sua compra.',
  },
  giftCardCode: { es: 'Código', en: 'Code', pt: 'Código' },
  giftCardPin: 'PIN',
  giftCardCopiedCode: { es: 'Copiado', en: 'Copied', pt: 'Copiado' },
})

/** For screen readers. */
export const CodeButtonCopies = ownCopies('CodeButtonCopies', {
  copy: { es: 'copiar', en: 'copy', pt: 'copiar' },
})

export const giftCardTables = translationTables('PayGiftCardsFeature')

export const giftCardsHomeCopies = hostPageCopies(giftCardTables, BillPaymentsGiftCardsHomeModuleCopies)
export const giftCardDataCopies = hostPageCopies(giftCardTables, GiftCardsDataModuleCopies)
