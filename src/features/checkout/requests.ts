import { get, post, send } from '../../host-bridge/backend-request'
import { countryConfigFor } from '../../host-bridge/country'
import { askHostOptional } from '../../host-bridge/host-messages'
import { currentCountry } from '../../host-bridge/session'
import { url } from '../../host-bridge/url'
import { array, dictionary, nested, unknown } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { ClabePaymentModel, ReferencedPaymentModel } from './records'

const bankAccounts = () =>
  get(
    'zeltoPay',
    ({ country }) => url`banking-accounts/accounts-basics/device/${country}/bank-accounts`,
    array(nested(ClabePaymentModel)),
  )

/** The account to which the user can send money from any bank: the first one. */
export async function transferAccount(): Promise<ClabePaymentModel> {
  const [account] = await send(bankAccounts())
  if (!account) throw new Error('The user has no bank account')
  return account
}

/** What the user pays at a till. The host knows what for, and the backend alone reads it. */
export async function paymentReference(page: Page): Promise<ReferencedPaymentModel> {
  const params = (await askHostOptional('getParams', dictionary(unknown))) ?? {}
  await page.untilVisible() // none is made for who has left
  const { code: country } = await currentCountry()
  const { api, path } = countryConfigFor(referenceServices, country)
  return send(post(api, path(country), ReferencedPaymentModel, { body: params }))
}

const referenceServices = {
  MX: {
    api: 'checkoutMx',
    path: () => 'checkout/api/MX/v1/devices/centralizer/payment-methods/view/reference',
  },
  default: {
    api: 'zeltoPay',
    path: (country: string) => url`payment-method/api/${country}/v1/devices/centralizer/payment-methods/view/reference`,
  },
} as const
