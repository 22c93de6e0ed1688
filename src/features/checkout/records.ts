import { flag, list, nested, record, text } from '../../records'

export class ClabePaymentModel extends record('ClabePaymentModel', {
  accountNumber: text.from('account_number').optional(),
}) {}

export class ReferencedPaymentShops extends record('ReferencedPaymentShops', {
  name: text,
  /** The address of the shop's logo. */
  image: text,
}) {}

export class ReferencedPaymentModel extends record('ReferencedPaymentModel', {
  /** Written out, with its currency. */
  referenceAmount: text.from('reference_amount'),
  referenceExpiry: text.from('reference_expiry').printedAs('refereceExpiry'),
  referenceNumber: text.from('reference_number'),
  barcodeEnabled: flag.from('barcode_enabled'),
  qrEnabled: flag.from('qr_enabled'),
  title: text,
  subtitle: text,
  qrTitle: text.from('qr_title'),
  barcodeTitle: text.from('barcode_title'),
  amountToPayTitle: text.from('amount_to_pay_title'),
  expiryTitle: text.from('expiry_title'),
  referenceTitle: text.from('reference_title'),
  copyTitle: text.from('copy_title'),
  downloadTitle: text.from('download_title'),
  whereToPayTitle: text.from('where_to_pay_title'),
  whereToPaySubtitle: text.from('where_to_pay_subtitle'),
  howToPayTitle: text.from('how_to_pay_title'),
  /** The steps, each after a dash. */
  howToPaySubtitle: text.from('how_to_pay_subtitle'),
  shops: list(nested(ReferencedPaymentShops)),
  maxAmountTitle: text.from('max_amount_title').optional(),
  maxAmountSubtitle: text.from('max_amount_subtitle').optional(),
  maxAmounts: list(text).from('max_amount_li').optional(),
  warningTitle: text.from('warning_title').optional(),
  agreementTitle: text.from('agreement_title').optional(),
  agreementNumber: text.from('agreement_number').optional(),
  /** Not an address: the picture of the barcode in Base64. */
  url: text.optional(),
}) {}
