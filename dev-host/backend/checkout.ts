import data from './checkout.json'
import { feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, localAmount } from './money'

type Data = typeof data

/** Returns a reference for a payment at a shop, with a QR code, a barcode or both. In Colombia, the barcode is also an image. */
function reference({ data, body, country }: RequestContext<Data>) {
  const codes = body.codes as keyof Data['references'] // the value comes from services.ts or route-arguments.ts
  return {
    ...data.texts,
    ...data.references[codes],
    ...(country === 'CO' ? data.colombia : undefined),
    reference_amount: formatAmount(localAmount(850, country), country),
    reference_expiry: localizedDate(daysFromNow(3), { dateStyle: 'long' }),
  }
}

export const checkout = feature(data, {
  'get zeltoPay banking-accounts/accounts-basics/device/:country/bank-accounts': ({ data }) => data.accounts,
  'post checkoutMx checkout/api/MX/v1/devices/centralizer/payment-methods/view/reference': reference,
  'post zeltoPay payment-method/api/:country/v1/devices/centralizer/payment-methods/view/reference': reference,
})
