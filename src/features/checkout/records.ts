import { lenient, lenientList, lenientText } from '../../host-bridge/lenient'
import { boolean, decoration, nested, record, string, stringOrNumber } from '../../records'

export class ClabePaymentModel extends record('ClabePaymentModel', {
  accountNumber: stringOrNumber.from('account_number').optional(),
}) {}

export class ReferencedPaymentShops extends record('ReferencedPaymentShops', {
  name: string,
  /** URL of the shop's logo. */
  image: decoration,
}) {}

export class ReferencedPaymentModel extends record('ReferencedPaymentModel', {
  /** The amount to pay, formatted by the backend. */
  referenceAmount: stringOrNumber.from('reference_amount'),
  referenceExpiry: lenientText('reference_expiry').label('refereceExpiry'),
  referenceNumber: stringOrNumber.from('reference_number'),
  barcodeEnabled: lenient(boolean.from('barcode_enabled').default(false)),
  qrEnabled: lenient(boolean.from('qr_enabled').default(false)),
  title: lenientText('title'),
  subtitle: lenientText('subtitle'),
  qrTitle: lenientText('qr_title'),
  barcodeTitle: lenientText('barcode_title'),
  amountToPayTitle: lenientText('amount_to_pay_title'),
  expiryTitle: lenientText('expiry_title'),
  referenceTitle: lenientText('reference_title'),
  copyTitle: lenientText('copy_title'),
  downloadTitle: lenientText('download_title'),
  whereToPayTitle: lenientText('where_to_pay_title'),
  whereToPaySubtitle: lenientText('where_to_pay_subtitle'),
  howToPayTitle: lenientText('how_to_pay_title'),
  /** All steps in one text, with a dash before each step. */
  howToPaySubtitle: lenientText('how_to_pay_subtitle'),
  shops: lenient(lenientList(nested(ReferencedPaymentShops)).default([])),
  maxAmountTitle: lenientText('max_amount_title'),
  maxAmountSubtitle: lenientText('max_amount_subtitle'),
  maxAmounts: lenient(lenientList(stringOrNumber).from('max_amount_li').optional()),
  warningTitle: lenientText('warning_title'),
  agreementTitle: lenientText('agreement_title'),
  agreementNumber: lenientText('agreement_number'),
  /** The barcode as a Base64 image. Despite the name, not a URL. */
  url: lenientText('url'),
}) {}
