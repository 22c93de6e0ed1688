import data from './bill-payments.json'
import { localAmount } from './money'

/** A company as bill-payments.json describes it. */
interface Company {
  readonly name: LocalizedText
  readonly logo: string
  readonly category?: number
  /** There is one in each town. */
  readonly local?: boolean
  readonly closed?: boolean
  /** By which screen its bills are paid: 1 if nothing else is said. */
  readonly kind?: number
  /** The least and the greatest length of a reference. */
  readonly reference?: readonly number[]
  readonly balance?: boolean
  readonly prefixes?: readonly string[]
  readonly amounts?: readonly number[]
  readonly options?: readonly Option[]
  readonly texts?: { readonly asset: string; readonly header: LocalizedText; readonly footer: LocalizedText }
  readonly commission: number
}
interface Option {
  readonly id: number
  readonly name: LocalizedText
  readonly kind: number
  readonly packages: readonly Package[]
}
interface Package {
  readonly amount: number
  readonly internet?: LocalizedText
  readonly expiration?: LocalizedText
  readonly addOns?: LocalizedText
  readonly least?: number
  readonly most?: number
  readonly step?: number
}
export type LocalizedText = string | { readonly es: string; readonly pt: string; readonly en: string }

export const recharges = 1
export const giftCards = 11

/** All that can be paid in a country. */
export function billersIn(country: string) {
  const places = data.places[country as keyof typeof data.places] ?? data.places.CO
  return [
    ...(data.billers as Company[]).flatMap(company =>
      company.local ? places.map(place => billerOf(company, country, place)) : [billerOf(company, country)],
    ),
    ...(data.giftCards as Company[]).map(company => billerOf({ ...company, category: giftCards }, country)),
    ...(data.operators as Company[]).map(company => billerOf({ ...company, category: recharges }, country)),
  ]
}
export type Biller = ReturnType<typeof billerOf>

function billerOf(company: Company, country: string, place?: string) {
  const { name, logo, category, kind = 1, options, texts, commission } = company
  const [least = 1, most = 10] = company.reference ?? phoneLengths[country] ?? [10, 10]
  const title = place ? mapText(name, text => `${text} ${place}`) : name
  const own = category === recharges ? [rechargeCategory] : categories.filter(({ id }) => id === category)

  return {
    zlp_service_sku: skuOf(title),
    name: title,
    commission: commission < 0 ? commission : localAmount(commission, country),
    user_interface: kind,
    title,
    subtitle: own[0]?.name ?? '',
    supported_references: [
      {
        reference_type_id: 3,
        min_reference_length: least,
        max_reference_length: most,
        can_check_balance: company.balance ?? false,
        is_recurring_enable: company.balance ?? false,
        supports_partial_payments: false,
        label: null,
      },
    ],
    icon_url: `picture:${logo}`,
    priority: 0,
    tooltips: company.reference ? [{ message: null, url: 'picture:ZELPY-BILL-PAYMENTS-BILL' }] : null,
    amounts: company.amounts?.map(amount => localAmount(amount, country)) ?? null,
    category_id: category ?? 0,
    category_name: own[0]?.name ?? '',
    is_available: !company.closed,
    reference_addons: company.prefixes ?? null,
    additional_services: options?.map(({ id, name, kind }) => ({ id, name, interface: kind, icon_url: null })) ?? null,
    categories: own,
    extra_data: texts && {
      id: 1,
      header: texts.header,
      footer: texts.footer,
      terms: '',
      remote_asset_id: texts.asset,
    },
  }
}

/** "luz-clara-guadalajara" */
const skuOf = (title: LocalizedText) => normalize(typeof title === 'string' ? title : title.es).replace(/\W+/g, '-')

const phoneLengths: Readonly<Record<string, readonly number[]>> = { BR: [10, 11] }

export const categories = data.categories.map(({ id, name, asset }, index) => categoryOf(id, name, asset, index))
const rechargeCategory = categoryOf(recharges, { es: 'Recargas', pt: 'Recargas', en: 'Top-ups' }, 'PHONE')

function categoryOf(id: number, name: LocalizedText, asset: string, priority = 0) {
  return {
    id,
    name,
    priority,
    is_available: true,
    icon_url: `picture:ZELPY-BILL-PAYMENTS-CATEGORY-${asset}`,
    remote_asset_id: `ZELPY-BILL-PAYMENTS-CATEGORY-${asset}`,
  }
}

/** What an option of a gift card or a recharge offers. */
export function packagesOf(id: number, country: string) {
  const options = ([...data.giftCards, ...data.operators] as Company[]).flatMap(({ options = [] }) => options)
  const text = (amount: number | undefined) => (amount === undefined ? null : String(localAmount(amount, country)))
  return options
    .find(option => option.id === id)
    ?.packages.map(({ amount, internet, expiration, addOns, least, most, step }, index) => ({
      id: id * 100 + index,
      amount: localAmount(amount, country),
      internet: internet ?? null,
      expiration: expiration ?? null,
      add_ons: addOns ?? null,
      min_amount: text(least),
      max_amount: text(most),
      iteration: text(step),
    }))
}

/** A search finds a name in any language, with or without its accents. */
export const matchesSearch = (words: LocalizedText, filter: string) =>
  normalize(allLanguages(words)).includes(normalize(filter.trim()))
const normalize = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
const allLanguages = (words: LocalizedText) => (typeof words === 'string' ? words : Object.values(words).join(' / '))

const mapText = (words: LocalizedText, change: (text: string) => string): LocalizedText =>
  typeof words === 'string' ? change(words) : { es: change(words.es), pt: change(words.pt), en: change(words.en) }
