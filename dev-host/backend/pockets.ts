/*
 * Answers requests for savings pockets from one in-memory data object that the handlers change in
 * place. Sample pockets are built on first use, and later transfers, creations, updates and
 * deletions work on that same list. Transfers and creations answer at once without an outcome, and
 * store it under the id that the response contains. The second route table then serves `PENDING`
 * followed by that stored record.
 */
import { formatIsoDay, parseIsoDay } from '../../src/design-system/dates/iso-date'
import { pictureUrl } from '../pictures'
import { BackendError, feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, roundToCents, withLocalAmounts } from './money'
import { paginate } from './paginate'
import data from './pockets.json'
import { sampleAt } from './sample-at'

/**
 * The sample JSON plus the state that the handlers add, which is absent until first needed.
 * `transactions` is keyed by `transaction_id`, and `creations` by the `traceability_id` from the
 * request.
 */
type Data = typeof data & {
  list?: PocketRow[]
  lastId?: number
  transactions?: Record<string, { state: string; params: object }>
  creations?: Record<string, { state: string; params: object }>
}
interface PocketRow {
  id: string
  /** The name that the user has entered, or a translated sample name. */
  name: string | object
  image_id?: string
  /**
   * 0 means that there is no savings goal, and `pocketResponse` then reports 0 percent progress.
   */
  goal: number
  balance: number
  type: string
  /** The end date of the savings goal, such as "2027-05-31". */
  end?: string
  /**
   * Newest first: sample movements go further back with each index, and `transferMoney` inserts at
   * the front.
   */
  movements: {
    id: number
    title: unknown
    picture: 'action-add-money' | 'action-withdraw'
    amount: number
    /**
     * Already formatted for display by `formatDay`, without a year, so it can't be used for
     * sorting.
     */
    date: unknown
  }[]
}

/** Returns the user's pockets. The first call creates them from the sample data. */
function pocketsOf(data: Data): PocketRow[] {
  // Built only once, so that changes to the returned array last. The first pocket gets 34
  // movements, the others 4, and one with a zero balance gets none. Balances come from the sample
  // data and aren't the sum of the movements.
  data.list ??= data.pockets.map(({ name, image, goal, balance, days }, index) => ({
    id: `PCK-${index + 1}`,
    name,
    image_id: image === null ? undefined : `ZELPY-POCKET-IMAGE-PICKER-ITEM-${image}`,
    goal,
    balance,
    type: goal > 0 ? 'SAVINGS' : 'OTHER',
    end: days === undefined ? undefined : formatIsoDay(daysFromNow(days)),
    movements: balance === 0 ? [] : Array.from({ length: index === 0 ? 34 : 4 }, (_, number) => movement(data, number)),
  }))
  return data.list
}

/**
 * Builds a sample movement that gets older and larger as `number` grows: 0 is today with the
 * sample amount, and 10 is 23 days ago with 1.5 times the amount. Ids are handed out in the same
 * direction, so among samples a higher id means an older movement.
 */
function movement(data: Data, number: number) {
  const { title, picture, amount } = sampleAt(data.movements, number)
  const day = daysFromNow(-2.3 * number)
  return {
    id: nextId(data),
    title,
    picture: picture as 'action-add-money',
    amount: roundToCents(amount * (1 + number / 20)),
    date: formatDay(day),
  }
}

/**
 * Starts at 9001. Movements, transactions and created pockets share this counter, so a movement id
 * occurs in only one pocket.
 */
const nextId = (data: Data) => {
  data.lastId = (data.lastId ?? 9000) + 1
  return data.lastId
}

/**
 * Returns the row itself and not a copy, because callers change its balance, movements and fields
 * directly. The comparison is strict, so a missing id ends in `not_found` as well.
 */
function findPocket(data: Data, id: unknown) {
  const pocket = pocketsOf(data).find(pocket => pocket.id === id)
  if (!pocket) throw new BackendError('Este bolsillo ya no existe', 'not_found')
  return pocket
}

/** Transfers money into a pocket, or out of it if `sign` is -1. Amounts with 13 cents are accepted at first, and then declined. */
function transferMoney({ data, body, country }: RequestContext<Data>, sign: 1 | -1) {
  const { amount, pocket_id } = body
  const pocket = findPocket(data, pocket_id)
  // Positive when money goes into the pocket, negative when it comes out.
  const change = sign * Number(amount)
  // Each half guards one direction. Taking 30 out of a pocket with 20 gives a change of -30: the
  // first test is false, but 30 > 20 throws.
  if (change > data.available || -change > pocket.balance)
    throw new BackendError('No tienes saldo suficiente', 'no_funds')

  // Taken before the outcome is known, because a declined transfer needs a transaction id too. The
  // movement uses the same id, so `TX-` plus the id refers to both.
  const id = nextId(data)
  const date = new Date()
  // For 10.13, this rounds to 1013, and the remainder is 13. Rounding comes first because the
  // product may not be a whole number in floating point.
  const isDeclined = Math.round(Number(amount) * 100) % 100 === 13
  if (!isDeclined) {
    // The same change leaves one balance and enters the other, so the total balance stays the
    // same. A declined transfer touches neither.
    data.available = roundToCents(data.available - change)
    pocket.balance = roundToCents(pocket.balance + change)
    // Borrows the title and picture of the first sample movement in the same direction. They are
    // undefined if there is none.
    const { title, picture } = data.movements.find(({ amount }) => amount * sign > 0) ?? {}
    pocket.movements.unshift({
      id,
      title,
      picture: picture as 'action-add-money',
      amount: change,
      date: formatDay(date),
    })
  }

  // The response has no state, even for a declined transfer. The outcome is only in
  // `data.transactions`.
  const transaction = {
    id,
    account_code: `ACC-${pocket.id}`,
    country,
    type: sign > 0 ? 'FREEZE' : 'UNFREEZE',
    user_code: 'USR-1',
    amount,
    pocket_id,
    transaction_id: `TX-${id}`,
    created_at: localizedDate(date, { dateStyle: 'medium', timeStyle: 'short' }),
  }
  data.transactions ??= {}
  data.transactions[transaction.transaction_id] = { state: isDeclined ? 'FAIL' : 'SUCCESS', params: transaction }
  return transaction
}

interface Draft {
  amount: number
  type: string
  traceability_id: string
  additional_data: { name: string; image_id: string; date_end: string | null }
}
const parseDraft = (body: RequestContext<Data>['body']) => body as unknown as Draft // trusted, because it comes from the module

/** Creates a pocket. A pocket with a savings goal of 1313 is accepted at first, and then declined. */
function createPocket({ data, body }: RequestContext<Data>) {
  const draft = parseDraft(body)
  // Checked before anything is stored, so a rejected draft uses up no id.
  if (!draft.additional_data.name) throw new BackendError('Tu bolsillo necesita un nombre', 'no_name')
  // `pocketFields` has no `id`, `balance` or `movements`, so the spread can't overwrite the values
  // before it.
  const pocket: PocketRow = { id: `PCK-${nextId(data)}`, balance: 0, movements: [], ...pocketFields(draft) }
  const isDeclined = draft.amount === 1313
  // A declined pocket never enters the list, although the response looks the same as for a
  // successful one.
  if (!isDeclined) pocketsOf(data).unshift(pocket)

  // Replaces the `TRC-` id from `pocketResponse` with the id from the request, which is also the
  // key for looking up the outcome.
  const params = { ...pocketResponse(pocket), traceability_id: draft.traceability_id }
  data.creations ??= {}
  data.creations[draft.traceability_id] = { state: isDeclined ? 'FAIL' : 'SUCCESS', params }
  return params
}

/**
 * Shared by creating and updating, and limited to what the user can edit, so an update keeps the
 * id, balance and movements. `end` is present even when undefined, so that `Object.assign` clears
 * an earlier end date when `date_end` is null.
 */
const pocketFields = ({ amount, type, additional_data: { name, image_id, date_end } }: Draft) => ({
  name,
  image_id,
  type,
  goal: amount,
  end: date_end ?? undefined,
})

/** Deletes a pocket if it's empty. */
function deletePocket({ data, params }: RequestContext<Data>) {
  const pocket = findPocket(data, params.id)
  if (pocket.balance > 0) throw new BackendError('Tu bolsillo aún tiene saldo', 'exists_balance')
  // `findPocket` returned an element of this same array, so `indexOf` finds it by reference. The
  // pocket's movements disappear with it.
  pocketsOf(data).splice(pocketsOf(data).indexOf(pocket), 1)
  return pocketResponse(pocket)
}

/** Returns the details of a movement, and a button with which the user can share the receipt. */
function movementDetails({ data, params, country }: RequestContext<Data>) {
  for (const pocket of pocketsOf(data)) {
    // Route parameters are strings, so 9001 is compared as "9001". The parameter is the bare id,
    // without the `TX-` prefix.
    const movement = pocket.movements.find(({ id }) => String(id) === params.id)
    if (!movement) continue
    const row = (title: object, subtitle: unknown) => ({ title: { text: title }, subtitle: { text: subtitle } })
    const amount = formatAmount(movement.amount, country)
    return {
      image: pictureUrl(movement.picture),
      title: movement.title,
      styles: { image: {}, title: {}, date: { font_size: '14' } },
      tag_v2: { name: '', text_color: '#171A1E', status_color: '#177749', background_color: '#FFFFFF' },
      info: [
        row({ es: 'Monto', pt: 'Valor', en: 'Amount' }, amount),
        row({ es: 'Movimiento', pt: 'Movimentação', en: 'Transaction' }, movement.title),
        row({ es: 'Bolsillo', pt: 'Bolso', en: 'Pocket' }, pocket.name),
        row({ es: 'Fecha', pt: 'Data', en: 'Date' }, movement.date),
        row({ es: 'Número', pt: 'Número', en: 'Number' }, `TX-${movement.id}`),
      ],
      buttons: [
        {
          id: 'share',
          img: '',
          text: { es: 'Compartir comprobante', pt: 'Compartilhar comprovante', en: 'Share receipt' },
          index: 0,
          type: 'share',
          position: 'down',
        },
      ],
      date: movement.date,
      support_info: { type: 'pocket', amount: movement.amount, transaction_id: `TX-${movement.id}` },
    }
  }
  // Reached only after all pockets have been searched.
  throw new BackendError('No encontramos este movimiento', 'not_found')
}

const formatDay = (date: Date) => localizedDate(date, { day: 'numeric', month: 'short' })

/** Returns the number of calendar days until a date. The time of day doesn't matter, so today is always 0 days away. */
const daysUntil = (day: string) => Math.round((Number(parseIsoDay(day)) - new Date().setHours(0, 0, 0, 0)) / 86_400_000)

/**
 * Converts a row to the shape that the list, create, update and delete routes return. `average` is
 * the progress in percent: a balance of 50 with a goal of 200 gives 25, and anything above the
 * goal stays at 100. Without an end date, `remaining_days` is undefined; for a past date it's
 * negative.
 */
const pocketResponse = ({ id, name, image_id, goal, balance, type, end }: PocketRow) => ({
  account_code: `ACC-${id}`,
  user_code: 'USR-1',
  id,
  amount: goal,
  status: 'ACTIVE',
  type,
  traceability_id: `TRC-${id}`,
  average: goal > 0 ? Math.min(100, (balance / goal) * 100) : 0,
  remaining_days: end && daysUntil(end),
  additional_data: { name, image_id: image_id ?? 'ZELPY-POCKET-IMAGE-PICKER-ITEM-10', date_end: end },
  balance,
})

/**
 * In the second table, the record after `PENDING` is undefined if the id is unknown.
 */
export const pockets = feature(
  country => withLocalAmounts<Data>(data, country),
  {
    'get zeltoPay banking-accounts/accounts-basics/device/:country/user/accounts': ({ data }) => data.accounts,
    'get zeltoPay banking-accounts/accounts-basics/device/:country/account/user/balance': ({ data }) => ({
      available_balance: data.available,
      total_balance: data.available + pocketsOf(data).reduce((sum, { balance }) => sum + balance, 0),
    }),
    'get zeltoPay banking-accounts/account-pocket/device/:country/pocket': ({ data, query }) => {
      // Paging comes before the conversion, so the rows must still be in list order here, with new
      // pockets first.
      const { content, total_elements, last } = paginate(pocketsOf(data), query, 0)
      return { content: content.map(pocketResponse), total_elements, last }
    },
    'get zeltoPay banking-accounts/movements/device/:country/user/pocket': ({ data, query, country }) => {
      const page = paginate(findPocket(data, query.get('pocketCode')).movements, query)
      return {
        ...page,
        content: page.content.map(({ id, title, picture, amount, date }, index) => ({
          id,
          title,
          date,
          amount: formatAmount(amount, country),
          image: pictureUrl(picture),
          transaction_id: `TX-${id}`,
          // Every seventh movement has no colors, because the real backend omits them for old movements.
          tag_v2:
            index % 7 === 6 ? undefined : { text_color: '#171A1E', amount_color: amount > 0 ? '#177749' : '#171A1E' },
        })),
      }
    },
    'get zeltoPay banking-accounts/movements/device/:country/user/movements/pocket/detail/:id': movementDetails,
    'get zeltoPay banking-accounts/accounts-basics/device/:country/forms/users/:account': ({ data }) => ({
      show: true,
      components: [data.names],
    }),
    'post zeltoPay banking-accounts/account-pocket/device/:country/pocket': createPocket,
    'put zeltoPay banking-accounts/account-pocket/device/:country/pocket/:id': ({ data, params, body }) =>
      pocketResponse(Object.assign(findPocket(data, params.id), pocketFields(parseDraft(body)))),
    'patch zeltoPay banking-accounts/account-pocket/device/:country/pocket/disable/:id': deletePocket,
    'post zeltoPay banking-accounts/account-pocket/device/:country/pocket/transaction/:kind': context =>
      transferMoney(context, context.params.kind === 'freeze' ? 1 : -1),
  },
  {
    'account_basics_pocket/creation/:id': ({ data, params }) => [
      { state: 'PENDING' },
      data.creations?.[params.id ?? ''],
    ],
    'account_basics_pocket/transaction/:id': ({ data, params }) => [
      { state: 'PENDING' },
      data.transactions?.[params.id ?? ''],
    ],
  },
)
