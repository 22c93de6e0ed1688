/*
 * Generates the subscription payments of one month at each request and stores nothing. Months are
 * counted backwards from the current one, which is 0, and `data.rows` holds the number of payments
 * of each. That count decides the dates, ids and neighboring months.
 */
import type { LocalizedText } from './billers'
import { feature, type RequestContext } from './feature'
import { localizedDate } from './localized-date'
import { formatAmount, localAmount } from './money'
import { paginate } from './paginate'
import { sampleAt } from './sample-at'
import data from './subscriptions.json'

type Data = typeof data

/** Returns the payments of the month in the query parameter `date`, by default the current month. */
function paymentsOfMonth({ data, query, country }: RequestContext<Data>) {
  const dates = data.rows.map((_, monthsAgo) => monthName(monthsAgo))
  const requestedMonth = query.get('date') ?? ''
  // An unknown or missing month gives -1, which becomes 0, the current month. A name is recognized
  // in each of the three languages.
  const monthsAgo = Math.max(
    0,
    dates.findIndex(names => Object.values(names).includes(requestedMonth)),
  )
  // Builds the whole month before paging, because the total amount covers all its payments.
  const rows = Array.from({ length: data.rows[monthsAgo] ?? 0 }, (_, number) =>
    payment(data, number, monthsAgo, country),
  )
  const { content, total_elements, total_pages, size, page } = paginate(rows, query, 0)
  // The list runs back in time, so the previous month is one index further. At either end there is
  // no entry, and the module gets null.
  return {
    total_count: total_elements,
    total_pages,
    pages_size: size,
    page_number: page + 1,
    total_amount: formatAmount(
      rows.reduce((sum, { paid }) => sum + paid, 0),
      country,
    ),
    actual_month: localizedDate(firstDayOf(monthsAgo), { month: 'long', year: 'numeric' }),
    data: content,
    previous_month: dates[monthsAgo + 1] ?? null,
    next_month: dates[monthsAgo - 1] ?? null,
    actual_date: dates[monthsAgo],
  }
}

/**
 * Negative months roll over into the year before: in February, three months ago is month -2, which
 * is November.
 */
const firstDayOf = (monthsAgo: number) => new Date(new Date().getFullYear(), new Date().getMonth() - monthsAgo, 1)
/** Returns the name of a month, such as "Nov-2026-11". The module only shows "Nov", and sends the whole name to request that month. */
const monthName = (monthsAgo: number) => {
  const first = firstDayOf(monthsAgo)
  // Keeps three letters, so "sept" becomes "Sep". The year tells apart equal months of different
  // years.
  const named = (name: string) =>
    `${name.charAt(0).toUpperCase()}${name.slice(1, 3)}-${first.getFullYear()}-${first.getMonth() + 1}`
  const { es, pt, en } = localizedDate(first, { month: 'short' })
  return { es: named(es), pt: named(pt), en: named(en) }
}

function payment({ subscriptions }: Data, number: number, monthsAgo: number, country: string) {
  const { store, logo, amount, cashback } = sampleAt(subscriptions, number)
  // Payment 0 falls on the 28th, a day that each month has, and the next ones on the days before.
  const date = new Date(firstDayOf(monthsAgo).getTime() + (27 - number) * 86_400_000)
  const paid = localAmount(amount, country)
  // Payment 3 of two months ago has id 203, SUB-7203 and TX-9203. Ids stay unique up to 100
  // payments a month.
  return {
    id: monthsAgo * 100 + number,
    store_name: store as LocalizedText,
    amount: formatAmount(paid, country),
    cashback_amount: `+ ${formatAmount((paid * cashback) / 100, country)}`,
    cashback_percentage: String(cashback),
    date: localizedDate(date, { day: 'numeric', month: 'short' }),
    url_image: `picture:${logo}`,
    reference_number: `SUB-${7000 + monthsAgo * 100 + number}`,
    status: 'APPROVED',
    country,
    zlp_user_id: '1001',
    transaction_id: `TX-${9000 + monthsAgo * 100 + number}`,
    detail_date: localizedDate(date, { dateStyle: 'long' }),
    paid,
  }
}

export const subscriptions = feature(data, {
  'get zeltoPay|billPaymentsMx bill-payments/subscriptions/api/v1/subscriptions': paymentsOfMonth,
})
