/*
 * Answers requests about card statements with sample data: a summary for a month, pages of
 * movements, statements by year, and annual costs and certificates. `statement` and `movements`
 * turn the requested year and month into a distance from today, which is also the index into the
 * list of months, whose entries switch on special cases. Both generate their rows with
 * `movementsOf`, so a month's limit on rows changes the summary as well.
 */
import { shortAmount } from '../../src/design-system/money/amount-formatter'
import { countryForCode } from '../../src/host-bridge/country'
import { defaultSettings, personOf } from '../host/settings'
import data from './card-statements.json'
import { BackendError, feature, type RequestContext } from './feature'
import { localizedDate } from './localized-date'
import { formatAmount, withLocalAmounts } from './money'

/** The special cases that the statement of a month simulates. card-statements.json starts with the current month. */
interface Month {
  /**
   * "open" withholds the document code of the month and sets `open_bill`.
   */
  readonly bill?: string
  /**
   * Sent as `apl_state` until the card is paid.
   */
  readonly debt?: string
  readonly summary?: string
  readonly document?: string
  /**
   * "none" empties the list. "switched off" only clears `feature_active`, and the sections are
   * still sent.
   */
  readonly movements?: string
  /**
   * The number of sections that `movements` keeps, from the start of the list. The totals in
   * `statement` don't use it.
   */
  readonly sections?: number
  /**
   * An upper limit for each section. It can't raise the section's own `rows`.
   */
  readonly rows?: number
  readonly pageSize?: number
}
/**
 * The order in the list matters: `statement` takes the first section as purchases and the second
 * as payments.
 */
interface Section {
  readonly key: string
  readonly title: object
  readonly total: object | string
  /**
   * The number of movements to generate. It may exceed the number of samples, which are then
   * repeated.
   */
  readonly rows: number
  readonly samples: readonly {
    readonly name: object | string
    readonly amount: number
    readonly installments?: number
  }[]
}
interface Data extends Omit<typeof data, 'months' | 'sections'> {
  readonly months: readonly Month[]
  readonly sections: readonly Section[]
  /** True after the user has paid the card. */
  isPaid?: boolean
}

/** Only the default user of a country has statements. All other users have a new card. */
const hasNewCard = ({ userName, country }: RequestContext<Data>) =>
  userName !== personOf({ ...defaultSettings, country })?.name

/** Returns the month from the query parameters. By default, this is the current month. */
function selectedMonth(context: RequestContext<Data>) {
  const { query, data } = context
  const today = new Date()
  const year = Number(query.get('year') ?? today.getFullYear())
  const month = Number(query.get('month') ?? today.getMonth() + 1)
  // In March 2026, a request for December 2025 gives 1 * 12 + 3 - 12 = 3. A future month gives a
  // negative number, which finds no entry in the list.
  const monthsAgo = (today.getFullYear() - year) * 12 + today.getMonth() + 1 - month
  return { monthsAgo, month: data.months[monthsAgo] ?? {}, months: hasNewCard(context) ? [] : data.months }
}

/** Converts dates such as "diciembre de 2026" to "Diciembre 2026", in each language. */
const formatMonth = (dates: Readonly<Record<string, string>>) =>
  Object.fromEntries(
    Object.entries(dates).map(([language, date]) => [
      language,
      date.charAt(0).toUpperCase() + date.slice(1).replace(' de ', ' '),
    ]),
  )

/**
 * `Date` carries a month below zero into the year before: in January 2026, one month ago is month
 * -1, which becomes December 2025.
 */
const dayInMonth = (monthsAgo: number, day: number) => {
  const today = new Date()
  return new Date(today.getFullYear(), today.getMonth() - monthsAgo, day)
}

function statement(context: RequestContext<Data>) {
  const { data, country } = context
  const { monthsAgo, month, months } = selectedMonth(context)
  // A month outside the list is disabled and has no code. This disables `next` in the current
  // month, where the index is -1, and all periods of a new card.
  const period = (monthsAgo: number, parts: Intl.DateTimeFormatOptions) => {
    const date = dayInMonth(monthsAgo, 1)
    const month = months[monthsAgo]
    const hasDocument = month && month.bill !== 'open' && month.document !== 'none'
    return {
      year: date.getFullYear(),
      month: date.getMonth() + 1,
      name: formatMonth(localizedDate(date, parts)),
      code: hasDocument ? `ST-${date.getFullYear()}-${date.getMonth() + 1}` : null,
      enable: month !== undefined,
    }
  }

  // Adds up all generated rows, not just one page. A missing section counts as 0.
  const [purchased = 0, paid = 0] = data.sections.map(section =>
    movementsOf(section, month).reduce((total, { amount }) => total + amount, 0),
  )
  // Payments above the purchases don't give a negative debt. With purchases of 1200 and payments
  // of 200, 1000 is due and the minimum payment is 100.
  const owed = data.isPaid ? 0 : Math.max(0, purchased - paid)
  const { currency } = countryForCode(country)
  const row = (name: object, value: unknown, color = 'foundationPrimaryB') => ({ name, value, color })
  const date = (day: number) => localizedDate(dayInMonth(monthsAgo, day), { day: 'numeric', month: 'short' })
  const summary = {
    period_detail: [
      row({ es: 'Inicio', pt: 'Início', en: 'Starts' }, date(1)),
      row({ es: 'Corte', pt: 'Fechamento', en: 'Closes' }, date(28)),
    ],
    statement_detail: {
      statement_data_detail: [
        row({ es: 'Compras', pt: 'Compras', en: 'Purchases' }, formatAmount(purchased, country)),
        row({ es: 'Pagos', pt: 'Pagamentos', en: 'Payments' }, formatAmount(-paid, country), 'secondaryAccentF'),
      ],
    },
    payment_bill_information: [
      row({ es: 'Pago mínimo', pt: 'Pagamento mínimo', en: 'Minimum payment' }, shortAmount(owed / 10, currency)),
      row({ es: 'Total a pagar', pt: 'Total a pagar', en: 'Total due' }, shortAmount(owed, currency)),
    ],
    help_information: [data.help],
  }
  // If `summary` is "none", the last spread gets `false`, which adds no fields.
  return {
    payment_enabled: owed > 0,
    periods: {
      previous: period(monthsAgo + 1, { month: 'short' }),
      actual: period(monthsAgo, { month: 'long', year: 'numeric' }),
      next: period(monthsAgo - 1, { month: 'short' }),
    },
    apl_state: (!data.isPaid && month.debt) || '',
    open_bill: month.bill === 'open',
    ...(month.summary !== 'none' && summary),
  }
}

/**
 * Takes the samples in turn until there are enough rows. With 3 samples and 7 rows, the indexes
 * are 0, 1, 2, 0, 1, 2, 0. Without samples, each slice is empty and `flatMap` drops it, so the
 * result is empty too.
 */
const movementsOf = ({ samples, rows }: Section, month: Month) =>
  Array.from({ length: Math.min(rows, month.rows ?? rows) }, (_, index) =>
    samples.slice(index % samples.length),
  ).flatMap(([sample]) => sample ?? [])

function movements(context: RequestContext<Data>) {
  const { data, query, country } = context
  const { monthsAgo, month } = selectedMonth(context)
  const size = month.pageSize ?? 10
  const page = Number(query.get('page') ?? 1)
  const type = query.get('movement_type')
  // Without a limit, `slice` keeps all sections. The limit applies before the filter, so the type
  // of a section that was cut off gives an empty list.
  const sections = data.sections.slice(0, month.sections).filter(({ key }) => !type || key === type)

  return {
    feature_active: month.movements !== 'switched off',
    movement_type_response:
      month.movements === 'none'
        ? []
        : sections.map(section => {
            // Holds the rows of all pages, because the total and the number of pages need them.
            // The dates count down from day 28 across pages: with 10 rows per page, page 2 starts
            // on day 18. After day 1 they return to 28, so they stay within the month.
            const rows = movementsOf(section, month)
            return {
              key: section.key,
              title: section.title,
              value: formatAmount(
                rows.reduce((total, { amount }) => total + amount, 0),
                country,
              ),
              label_total: section.total,
              page,
              total_page: Math.ceil(rows.length / size),
              movement_detail_response: rows
                .slice((page - 1) * size, page * size)
                .map(({ name, amount, installments }, index) => ({
                  top_info: {
                    title: name,
                    title_value: formatAmount(amount, country),
                    subtitle: localizedDate(dayInMonth(monthsAgo, 28 - (((page - 1) * size + index) % 28)), {
                      day: 'numeric',
                      month: 'long',
                    }),
                  },
                  bottom_info: installments && {
                    title: { es: 'Cuota', 'es-MX': 'Mensualidad', pt: 'Parcela', en: 'Installment' },
                    title_value: `1/${installments}`,
                    subtitle: { es: 'Este mes', pt: 'Este mês', en: 'This month' },
                    subtitle_value: formatAmount(amount / installments, country),
                    field: { es: 'Tasa', pt: 'Taxa', en: 'Rate' },
                    field_value: '0%',
                  },
                })),
            }
          }),
  }
}

/** Returns the last `count` years, the current one first. */
const years = (count: number) => Array.from({ length: count }, (_, index) => new Date().getFullYear() - index)

/** Returns statements for several years. The contract code ends with their number, but "C-1" only has a statement for this month. */
function bankStatements({ query }: RequestContext<Data>) {
  const today = new Date()
  // "C-3" gives 3. A missing code, or one without digits at its end, gives 0 and thus an empty
  // list.
  const count = Number(/\d+$/.exec(query.get('contract_code') ?? '')?.[0] ?? 0)
  if (count > 20) throw new BackendError('No encontramos este contrato', 'not_found')
  // The oldest year comes first, and the current year stops at the current month. In March 2026, a
  // count of 3 gives years with 12, 12 and 3 months. For a count of 1, `slice(-1)` keeps only the
  // current month.
  return years(count)
    .reverse()
    .map(year => ({
      year,
      months: Array.from({ length: year === today.getFullYear() ? today.getMonth() + 1 : 12 }, (_, month) => ({
        month: month + 1,
        name: formatMonth(localizedDate(new Date(year, month), { month: 'long' })),
      })).slice(count === 1 ? -1 : 0),
    }))
}

/**
 * The handlers get a copy with converted amounts, so they only format them and must not convert
 * again.
 */
export const cardStatements = feature(country => withLocalAmounts<Data>(data, country), {
  'get zeltoPay card/statement/api/v2/:country/payment-statements': statement,
  'get cardStatementsMx card/statement/api/v2/MX/payment-statements': statement,
  'get zeltoPay card/statement/api/v4/:country/payment-statements/movements': movements,
  'get cardStatementsMx card/statement/api/v3/MX/payment-statements/movements': movements,
  'get zeltoPay card/statement/api/v1/:country/payment-statements': bankStatements,
  'get zeltoPay card/statement/api/v1/CO/annual-costs': context => ({ years: hasNewCard(context) ? null : years(3) }),
  'get zeltoPay card/statement/api/v2/CO/annual-certificates': context =>
    hasNewCard(context)
      ? []
      : years(2).map((year, index) => ({ year, certificates: context.data.certificates.slice(index) })),
})
