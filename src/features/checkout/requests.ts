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

/** Fetches the bank account to which the user can transfer money. */
export async function fetchTransferAccount(): Promise<ClabePaymentModel> {
  const [account] = await send(bankAccounts())
  if (!account) throw new Error('The user has no bank account')
  return account
}

/** Creates a reference number with which the user can pay in a shop. */
export async function createPaymentReference(page: Page): Promise<ReferencedPaymentModel> {
  const params = (await askHostOptional('getParams', dictionary(unknown))) ?? {}
  await page.untilVisible() // never resolves if the page has closed, so that no reference is created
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
