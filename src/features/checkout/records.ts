import { apart, apartText, listApart } from '../../host-bridge/apart'
import { flag, nested, record, text, textOrNumber } from '../../records'

export class ClabePaymentModel extends record('ClabePaymentModel', {
  accountNumber: textOrNumber.from('account_number').optional(),
}) {}

export class ReferencedPaymentShops extends record('ReferencedPaymentShops', {
  name: text,
  /** The address of the shop's logo. */
  image: text,
}) {}

export class ReferencedPaymentModel extends record('ReferencedPaymentModel', {
  /** Written out, with its currency. */
  referenceAmount: textOrNumber.from('reference_amount'),
  referenceExpiry: apartText('reference_expiry').printedAs('refereceExpiry'),
  referenceNumber: textOrNumber.from('reference_number'),
  barcodeEnabled: apart(flag.from('barcode_enabled').or(false)),
  qrEnabled: apart(flag.from('qr_enabled').or(false)),
  title: apartText('title'),
  subtitle: apartText('subtitle'),
  qrTitle: apartText('qr_title'),
  barcodeTitle: apartText('barcode_title'),
  amountToPayTitle: apartText('amount_to_pay_title'),
  expiryTitle: apartText('expiry_title'),
  referenceTitle: apartText('reference_title'),
  copyTitle: apartText('copy_title'),
  downloadTitle: apartText('download_title'),
  whereToPayTitle: apartText('where_to_pay_title'),
  whereToPaySubtitle: apartText('where_to_pay_subtitle'),
  howToPayTitle: apartText('how_to_pay_title'),
  /** The steps, each after a dash. */
  howToPaySubtitle: apartText('how_to_pay_subtitle'),
  shops: apart(listApart(nested(ReferencedPaymentShops)).or([])),
  maxAmountTitle: apartText('max_amount_title'),
  maxAmountSubtitle: apartText('max_amount_subtitle'),
  maxAmounts: apart(listApart(textOrNumber).from('max_amount_li').optional()),
  warningTitle: apartText('warning_title'),
  agreementTitle: apartText('agreement_title'),
  agreementNumber: apartText('agreement_number'),
  /** Not an address: the picture of the barcode in Base64. */
  url: apartText('url'),
}) {}
