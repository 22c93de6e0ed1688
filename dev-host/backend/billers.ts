/*
 * Builds the billers, categories and packages that the bill payment routes return, from compact
 * entries in bill-payments.json. `billersIn` expands each company, gift card and operator through
 * `billerOf`, which fills in defaults, converts amounts for the country and derives the SKU from
 * the Spanish name. Names keep all their translations, and icons stay `picture:` names, until the
 * backend serializes a response. `packagesOf` looks up packages by the option id, which a biller
 * lists under its additional services.
 */
import data from './bill-payments.json'
import { localAmount } from './money'

/** A company in bill-payments.json, from which `billerOf` creates the response of the backend. */
interface Company {
  readonly name: LocalizedText
  readonly logo: string
  readonly category?: number
  /** True if the company has a separate biller for each city. */
  readonly local?: boolean
  readonly closed?: boolean
  /** The type of the payment screen. By default, 1. */
  readonly kind?: number
  /** The minimum and maximum length of a reference. */
  readonly reference?: readonly number[]
  /**
   * Allows both the balance check and recurring payments, so it also decides which billers the
   * `is_recurring` filter keeps.
   */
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
  readonly min?: number
  readonly max?: number
  readonly step?: number
}
/** A text that is the same in all languages, or its translations. "es-MX" is the Mexican version of a Spanish text. */
export type LocalizedText =
  string | { readonly es: string; readonly 'es-MX'?: string; readonly pt: string; readonly en?: string }

/**
 * `billersIn` assigns this category and `giftCards` itself, and the biller list without a category
 * leaves both out.
 */
export const recharges = 1
export const giftCards = 11

/** Returns all billers in a country, including gift cards and mobile operators. */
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
  // The company's own lengths win over those of a phone number. Without either, the length is
  // exactly 10, or 10 to 11 in Brazil.
  const [minLength = 1, maxLength = 10] = company.reference ?? phoneLengths[country] ?? [10, 10]
  const title = place ? append(` ${place}`, name) : name
  // Top-ups have a category object of their own. A company without a category gets an empty list
  // here, so its category name is empty and its category id 0.
  const ownCategories = category === recharges ? [rechargeCategory] : categories.filter(({ id }) => id === category)

  // A negative commission is passed on without conversion. Missing lists become null, but a
  // missing `extra_data` is undefined and so absent from the JSON.
  return {
    zlp_service_sku: skuOf(title),
    name: title,
    commission: commission < 0 ? commission : localAmount(commission, country),
    user_interface: kind,
    title,
    subtitle: ownCategories[0]?.name ?? '',
    supported_references: [
      {
        reference_type_id: 3,
        min_reference_length: minLength,
        max_reference_length: maxLength,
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
    category_name: ownCategories[0]?.name ?? '',
    is_available: !company.closed,
    reference_addons: company.prefixes ?? null,
    additional_services: options?.map(({ id, name, kind }) => ({ id, name, interface: kind, icon_url: null })) ?? null,
    categories: ownCategories,
    extra_data: texts && {
      id: 1,
      header: texts.header,
      footer: texts.footer,
      terms: '',
      remote_asset_id: texts.asset,
    },
  }
}

/** Turns a name into an id such as "luz-clara-guadalajara". */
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

/** Returns the packages of a gift card or a phone top-up. */
export function packagesOf(id: number, country: string) {
  // Searches gift cards and operators together and takes the first match, so an option id must be
  // unique across both.
  const options = ([...data.giftCards, ...data.operators] as Company[]).flatMap(({ options = [] }) => options)
  const text = (amount: number | undefined) => (amount === undefined ? null : String(localAmount(amount, country)))
  // The position makes the package id: the third package of option 7 gets 702. Ids stay unique
  // while an option has at most 100 packages. An unknown option gives undefined, which the route
  // turns into an empty list.
  return options
    .find(option => option.id === id)
    ?.packages.map(({ amount, internet, expiration, addOns, min, max, step }, index) => ({
      id: id * 100 + index,
      amount: localAmount(amount, country),
      internet: internet ?? null,
      expiration: expiration ?? null,
      add_ons: addOns ?? null,
      min_amount: text(min),
      max_amount: text(max),
      iteration: text(step),
    }))
}

/** Returns whether the name contains the search text in any language. Ignores case and accents. */
export const matchesSearch = (name: LocalizedText, filter: string) =>
  normalize(allLanguages(name)).includes(normalize(filter.trim()))
/**
 * NFD splits "í" into "i" and an accent, which is then removed. `skuOf` needs this too: otherwise
 * "Energía" would become "energ-a", because `\W` matches accented letters.
 */
const normalize = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
const allLanguages = (text: LocalizedText) => (typeof text === 'string' ? text : Object.values(text).join(' / '))

/**
 * The reviver also visits a plain string, so both forms of a text work: { es: 'Luz', pt: 'Luz' }
 * with ' Cali' gives 'Luz Cali' twice. The result is a copy, so the next city starts from the
 * unchanged name.
 */
const append = (suffix: string, text: LocalizedText): LocalizedText =>
  JSON.parse(JSON.stringify(text), (_, value) => (typeof value === 'string' ? value + suffix : value))
