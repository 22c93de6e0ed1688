/*
 * Simulates a bill payment service: searching billers, checking the amount due, saving bills,
 * paying, and listing past payments. `dataIn` builds the state for a country, and the route
 * handlers read and change that same state, so a payment appears in the history and an approved
 * one clears the saved bill. A bill and its payments are linked by their reference number. Paying
 * takes two steps: `createPayment` adds a pending payment with its later result, and `statusOf`
 * then reveals that result over successive requests.
 */
import { formatIsoDay } from '../../src/design-system/dates/iso-date'
import data from './bill-payments.json'
import {
  type Biller,
  billersIn,
  categories,
  giftCards,
  type LocalizedText,
  matchesSearch,
  packagesOf,
  recharges,
} from './billers'
import { BackendError, feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, localAmount } from './money'
import { paginate } from './paginate'
import { sampleAt } from './sample-at'

/**
 * `payments` runs from newest to oldest: the samples go back in time, and new payments are put in
 * front. `recentPayments` depends on this order.
 */
interface Data {
  billers: Biller[]
  saved: SavedBill[]
  payments: Payment[]
}
interface SavedBill {
  bill_id: string
  alias: LocalizedText
  biller: Biller
  reference: string
  due: Date
  /**
   * 0 means that nothing is due. `createPayment` sets it as soon as a payment with the result
   * APPROVED is created, before any status request.
   */
  amount: number
}
interface Payment {
  code: string
  status: string
  /** The status from the second status request on. The first request still returns `status`. */
  finalStatus?: string
  biller: Biller
  reference: string
  amount: number
  date: Date
  method?: LocalizedText
}

function dataIn(country: string): Data {
  const billers = billersIn(country)
  // The JSON names a biller by the start of its SKU. For a company with a biller per city, such as
  // "luz-clara-guadalajara", the text "luz-clara" therefore finds the first match.
  const saved = data.saved.map(({ alias, biller, reference, days, amount }, index) => ({
    bill_id: `SB-${index + 1}`,
    alias,
    biller: findOrThrow(billers, ({ zlp_service_sku }) => zlp_service_sku.startsWith(biller)),
    reference,
    due: daysFromNow(days),
    amount: localAmount(amount, country),
  }))
  return { billers, saved, payments: Array.from({ length: 43 }, (_, index) => samplePayment(saved, index, country)) }
}

/** Returns a past payment for the payment history. The payments alternate between the saved bills. */
function samplePayment(saved: readonly SavedBill[], index: number, country: string): Payment {
  const { biller, reference } = sampleAt(saved, index)
  // Traced for index 7: the code is ZP-87955, the amount is 180 + 959 % 900 + 0.5 = 239.5 before
  // conversion, and `daysFromNow` receives -17.8. Codes fall by 37 per payment, so they differ, as
  // the lookup in `statusOf` needs. The status map covers four indexes, and the others are
  // approved.
  return {
    code: `ZP-${88214 - index * 37}`,
    status: { 1: 'PENDING', 4: 'REJECTED', 9: 'CANCELED', 16: 'SERVER_ERROR' }[index] ?? 'APPROVED',
    biller,
    reference,
    amount: localAmount(180 + ((index * 137) % 900) + 0.5 * (index % 2), country),
    date: daysFromNow(-index * 2.4 - 1),
    method: index % 5 === 0 ? undefined : 'ZeltoCard',
  }
}

function findOrThrow<Row>(rows: readonly Row[], matches: (row: Row) => boolean): Row {
  const row = rows.find(matches)
  if (!row) throw new BackendError('No encontramos este servicio', 'not_found')
  return row
}

/** Returns one page of a list. `name` is the key of the items in the response, which differs between endpoints. */
function paginatedResponse<Row>(
  name: string,
  rows: readonly Row[],
  query: URLSearchParams,
  format: (row: Row) => unknown,
) {
  const { content, total_elements, total_pages, size, page } = paginate(rows, query)
  return {
    total_count: total_elements,
    total_pages,
    page_size: size,
    page_number: page,
    [name]: content.map(format),
  }
}

function billers({ data, query }: RequestContext<Data>) {
  // Without a category this is 0, which selects all categories except gift cards and top-ups.
  // Those two are listed only when requested by their own id.
  const category = Number(query.get('category'))
  const matches = ({ category_id, title, supported_references }: Biller) =>
    (category ? category_id === category : category_id !== giftCards && category_id !== recharges) &&
    matchesSearch(title, query.get('filter') ?? '') &&
    (query.get('is_recurring') !== 'true' || supported_references.some(type => type.is_recurring_enable))
  return paginatedResponse('services', data.billers.filter(matches), query, biller => biller)
}

/**
 * Returns the amount due for the reference number of a bill. The last two digits simulate special cases: 00 is an unknown reference, 99 a
 * mistyped one, 11 a paid bill, and 77 a biller that doesn't respond.
 */
function findAmountDue({ data, body, country }: RequestContext<Data>) {
  const reference = String(body.reference)
  // Saved bills come first, so their stored amount wins even if the reference ends with one of the
  // special digits.
  const saved = data.saved.find(bill => bill.reference === reference)
  if (saved) return { bill_amount: saved.amount }
  // The code and message are returned, not thrown, so the backend still reports the request as
  // successful and the response body can carry the code.
  if (reference.endsWith('00')) {
    const message = {
      es: 'No encontramos este recibo.',
      pt: 'Não encontramos esta conta.',
      en: 'We couldn’t find this bill.',
    }
    return { code: 'zlp.bill.payments.api.int.get.balance_not_found', message }
  }
  if (reference.endsWith('99')) {
    const message = { es: 'Revisa el número.', pt: 'Confira o número.', en: 'Check the number.' }
    return { bill_amount: 0, code: 'ACS-R2', message }
  }
  // Unlike the cases above, this gives an error response without a body. A `BackendError` isn't
  // written to the journal.
  if (reference.endsWith('77')) throw new BackendError('La empresa no responde')
  return { bill_amount: reference.endsWith('11') ? 0 : amountOf(reference, country) }
}
/**
 * Derives a repeatable amount from the last six digits: "4321098765" gives 98765 % 1500 = 1265, so
 * 1385.45 before conversion. Other characters are removed first, as they would make the number
 * NaN. A reference without digits counts as 0 and gives 120.45.
 */
const amountOf = (reference: string, country: string) =>
  localAmount(120 + (Number(reference.replace(/\D/g, '').slice(-6)) % 1500) + 0.45, country)

/**
 * `id` is the position in the list plus 1, so it shifts when bills are added or removed. Changes
 * and deletions use `bill_id` instead.
 */
const savedBill = ({ bill_id, alias, biller, reference, due, amount }: SavedBill, index: number) => ({
  id: index + 1,
  bill_id,
  user_id: '1001',
  zlp_sku: biller.zlp_service_sku,
  alias,
  is_auto: false,
  max_amount: 0,
  due_date: formatIsoDay(due),
  due_amount: amount,
  account_payment_id: 0,
  status: 'ACTIVE',
  reference,
  category_id: biller.category_id,
  tae_id: 0,
  created_at: localizedDate(daysFromNow(-90 - index), { dateStyle: 'medium' }),
  reference_type_id: 3,
  service: biller,
  bill_payment_use: true,
})

function saveBill({ data, body, country }: RequestContext<Data>) {
  const { alias, reference, zlp_sku } = body as Record<string, string>
  // `findOrThrow` runs before `unshift` changes the list, so an unknown SKU saves nothing. The
  // amount follows the same rule as `findAmountDue`: a reference that ends with 11 has nothing
  // due.
  data.saved.unshift({
    bill_id: `SB-${Date.now()}`,
    alias: alias ?? '',
    biller: findOrThrow(data.billers, biller => biller.zlp_service_sku === zlp_sku),
    reference: reference ?? '',
    due: daysFromNow(12),
    amount: reference?.endsWith('11') ? 0 : amountOf(reference ?? '', country),
  })
  return { status: 'CREATED' }
}

const savedBillOf = ({ data, query }: RequestContext<Data>) =>
  findOrThrow(data.saved, ({ bill_id }) => bill_id === query.get('recurring_payment_id'))

const paymentRecord = ({ code, status, biller, amount, date, method }: Payment, country: string) => ({
  code,
  status,
  additional_data: '',
  amount: formatAmount(amount, country),
  date: localizedDate(date, { dateStyle: 'medium' }),
  title: biller.title,
  icon_url: biller.icon_url,
  month_paid_sentence: '',
  transaction_id: code,
  payment_method: method,
})

/** Returns the latest payment of each bill, without gift cards and phone top-ups. */
function recentPayments({ data }: RequestContext<Data>) {
  const paid = data.payments.filter(
    ({ status, biller: { category_id } }) =>
      status === 'APPROVED' && category_id !== giftCards && category_id !== recharges,
  )
  // Keeps a payment only if no earlier one in the list has its reference. The list starts with the
  // newest, so references A, B, A keep the first two. The status is filtered before this, so that
  // a newer failed payment doesn't hide an approved one.
  const latest = paid.filter(
    ({ reference }, index) => paid.findIndex(payment => payment.reference === reference) === index,
  )
  return {
    total_count: latest.length,
    total_pages: 1,
    page_size: 8,
    page_number: 1,
    recent: latest.slice(0, 8).map(({ biller, reference, amount, code }) => ({
      service: biller,
      amount,
      approval_number: code,
      references: [{ id: 'bill_id', value: reference, type: 'text' }],
      category_id: biller.category_id,
      reference_type_id: 3,
      category_name: biller.category_name,
    })),
  }
}

/** Creates a payment. The ID of the payment intent ends with the result that the user has selected, such as "PI-7-REJECTED". */
function createPayment({ data, body }: RequestContext<Data>) {
  const { biller_id, zlp_service_sku, references, amount, payment_intent_id } = body as unknown as SentPayment
  // For a saved bill, `biller_id` contains its reference number, not an id of the biller. A saved
  // bill that is paid through `references` is found too, so its amount is also cleared.
  const saved = data.saved.find(({ reference }) => reference === (biller_id ?? references?.[0]?.value))
  // The pattern takes the trailing capitals and underscores: "PI-7-SERVER_ERROR" gives
  // SERVER_ERROR, as the hyphen stops the match. An id without such an ending, such as "PI-7",
  // gives APPROVED.
  const payment: Payment = {
    code: `ZP-${Date.now()}`,
    status: 'PENDING',
    finalStatus: /[A-Z_]+$/.exec(payment_intent_id)?.[0] ?? 'APPROVED',
    biller:
      biller_id && saved
        ? saved.biller
        : findOrThrow(data.billers, biller => biller.zlp_service_sku === zlp_service_sku),
    reference: biller_id ?? references?.[0]?.value ?? '',
    amount,
    date: new Date(),
    method: 'ZeltoCard',
  }
  data.payments.unshift(payment)
  if (saved && payment.finalStatus === 'APPROVED') saved.amount = 0
  return { transaction: { code: payment.code, retry: 4, status: 'CREATED', time: 700 } }
}
interface SentPayment {
  biller_id: string | null
  zlp_service_sku: string | null
  references: { value: string }[] | null
  amount: number
  payment_intent_id: string
}

function statusOf({ data, params }: RequestContext<Data>) {
  const payment = findOrThrow(data.payments, ({ code }) => code === params.code)
  // `status` is read before it is overwritten, so the response still has the old value. With
  // PENDING and a final REJECTED, the first request returns PENDING and stores REJECTED, and the
  // later ones return REJECTED. Once `finalStatus` is undefined, its default keeps the status
  // unchanged.
  const { code, status, finalStatus = status, biller } = payment
  payment.status = finalStatus
  payment.finalStatus = undefined
  const isGiftCard = biller.category_id === giftCards
  const row = (order: number, label: object, value: unknown) => ({ label, value, order })
  return {
    transaction: {
      transaction: code,
      code,
      status,
      message:
        status === 'REJECTED'
          ? {
              es: 'Tu banco no aprobó el pago.',
              pt: 'Seu banco não aprovou o pagamento.',
              en: 'Your bank declined the payment.',
            }
          : null,
    },
    payload:
      status === 'APPROVED'
        ? {
            gift_card_code: isGiftCard ? `GC${code.slice(-8)}` : '',
            activation_code: isGiftCard ? code.slice(-4) : '',
            needs_support: false,
            recurring_exist: false,
            terms: {
              es: 'Guarda este comprobante. <b>El pago se refleja en máximo 24 horas.</b>',
              pt: 'Guarde este comprovante. <b>O pagamento aparece em até 24 horas.</b>',
              en: 'Keep this receipt. <b>Your payment will show within 24 hours.</b>',
            },
            info_device: [
              row(2, { es: 'Autorización', pt: 'Autorização', en: 'Authorization' }, code),
              row(1, { es: 'Empresa', pt: 'Empresa', en: 'Company' }, biller.title),
              row(3, { es: 'Referencia', pt: 'Referência', en: 'Reference' }, payment.reference),
            ],
          }
        : null,
  }
}

export const billPayments = feature(dataIn, {
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/categories': () => categories,
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services': billers,
  'post zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/consult': findAmountDue,
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/recurring-payment': ({ data, query }) =>
    paginatedResponse('payments', data.saved, query, bill => savedBill(bill, data.saved.indexOf(bill))),
  'post zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/recurring-payment': saveBill,
  'patch zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/recurring-payment': context => {
    savedBillOf(context).alias = String(context.body.alias)
  },
  'delete zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/recurring-payment': context => {
    // `savedBillOf` throws for an unknown id. Otherwise `indexOf` would return -1, and `splice`
    // would remove the last bill.
    context.data.saved.splice(context.data.saved.indexOf(savedBillOf(context)), 1)
  },
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/payments/record': ({ data, query, country }) => {
    // Without `bill_id` this is false, and the history contains payments of every status. With it,
    // only the approved payments of that bill are returned, and an unknown id is an error.
    const bill = query.has('bill_id') && findOrThrow(data.saved, ({ bill_id }) => bill_id === query.get('bill_id'))
    const rows = bill
      ? data.payments.filter(({ reference, status }) => reference === bill.reference && status === 'APPROVED')
      : data.payments
    return paginatedResponse('payments', rows, query, payment => paymentRecord(payment, country))
  },
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/payments/search': recentPayments,
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/tae-detail': ({ query, country }) => ({
    interface: 1,
    reference_type_id: 3,
    service_details: packagesOf(Number(query.get('tae_id')), country) ?? [],
  }),
  'post zeltoPay|billPaymentsMx bill-payments/api/v3/devices/services/payment': createPayment,
  'get zeltoPay|billPaymentsMx bill-payments/api/v1/devices/services/payment/:code/status': statusOf,
})
