/*
 * Simulates a cashback account: its balance, its movements and the redemptions that change both.
 * Each country starts with its own converted amounts, and the handlers share that data.
 * `movementsOf` creates the list of movements when it is first needed, and `redeem` puts new ones
 * on top. `redeem` also stores the events of the redemption under the id in the key that it
 * returns, and the realtime topic at the end reads them from there.
 */
import { cardStatements } from './card-statements'
import { BackendError, feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, localAmount, roundToCents } from './money'
import { paginate } from './paginate'
import data from './rewards.json'
import { sampleAt } from './sample-at'

/** The cashback balance and its movements. Other features, such as the automatic redemption, use this data too. */
export type RewardsData = typeof data & { list?: CashbackRow[]; redeems?: Record<string, readonly object[]> }

interface CashbackRow {
  readonly id: string
  readonly name: unknown
  readonly picture: string
  readonly kind: string
  readonly type?: string
  /**
   * Undefined counts as approved; `movementResponse` fills it in.
   */
  readonly status?: string
  /**
   * Positive for cashback received and negative for a redemption, which decides whether the
   * response shows a plus sign.
   */
  readonly amount: number
  /**
   * The price of the purchase that gave the cashback. Without one, the response has an empty text
   * as its amount.
   */
  readonly purchase?: number
  readonly origin?: unknown
  readonly automatic?: boolean
  readonly date: Date
}

const movementsOf = (data: RewardsData, country: string): CashbackRow[] => {
  // Later calls return this same array, and `redeem` relies on that when it adds to it. Ids run
  // down from CB-1000 to CB-954 and dates run back, from 0.68 days ago to 2.38 and so on, so the
  // newest movement comes first.
  data.list ??= Array.from({ length: 47 }, (_, number) => {
    const sample = sampleAt(data.movements, number)
    return {
      ...sample,
      id: `CB-${1000 - number}`,
      amount: localAmount(sample.amount, country),
      purchase: sample.purchase && localAmount(sample.purchase, country),
      date: daysFromNow(-1.7 * (number + 0.4)),
    }
  })
  return data.list
}

/**
 * Redeems cashback, and stores the events of its realtime topic. The cents of the amount simulate special cases: 13 is rejected, 21 sends
 * no event, 34 sends the result after a long wait, and 55 sends it twice.
 */
export function redeem(
  { data, country }: Pick<RequestContext<RewardsData>, 'data' | 'country'>,
  { event, name, amount, automatic }: { event: string; name: unknown; amount: number; automatic?: boolean },
) {
  // Written as `!(amount > 0)` to refuse NaN too, which `amount <= 0` would let through. Redeeming
  // the whole balance is allowed.
  if (!(amount > 0) || amount > data.balance) throw new BackendError('No tienes cashback suficiente', 'no_cashback')
  // Rounding comes before the remainder because 1.13 * 100 is 112.99999999999999, which would
  // never give exactly 13.
  const cents = Math.round(amount * 100) % 100
  const isRejected = cents === 13
  // The balance drops right away, before the events are delivered, so `new_balance` below is
  // already what is left. A rejected redemption doesn't touch it.
  if (!isRejected) data.balance = roundToCents(data.balance - amount)

  const movements = movementsOf(data, country)
  // Counts on from the generated ids: the first redemption is CB-1001, the next CB-1002. Rejected
  // ones count as well, since their events are stored too. Removing entries from `redeems` would
  // make ids repeat.
  const id = `CB-${1001 + Object.keys(data.redeems ?? {}).length}`
  movements.unshift({
    id,
    name,
    picture: 'logo-cashback',
    kind: 'REDEEM',
    type: event,
    status: isRejected ? 'REJECTED' : undefined,
    amount: -amount,
    automatic,
    date: new Date(),
  })
  const result = {
    state: isRejected ? 'REJECTED' : 'APPROVED',
    params: { amount, event, new_balance: isRejected ? undefined : data.balance },
  }
  const pending = { state: 'PENDING' }
  // Amounts with other cents find no entry and get the usual two events. The empty list for 21
  // stays empty, because `??` doesn't replace it. For example, 50.34 gives six pending events and
  // then the result.
  const events = { 21: [], 34: [...Array(6).fill(pending), result], 55: [result, result] }[cents] ?? [pending, result]
  data.redeems = { ...data.redeems, [id]: events }
  // The path must match the topic `rewards/redeem/:id` below, which looks up the events by this
  // id.
  return { firebase_key: `rewards/redeem/${id}` }
}

const statusTexts: Record<string, object> = {
  PENDING: { es: 'Pendiente', pt: 'Pendente', en: 'Pending' },
  REJECTED: { es: 'Rechazado', pt: 'Rejeitado', en: 'Rejected' },
  APPROVED: { es: 'Aprobado', pt: 'Aprovado', en: 'Approved' },
}

/**
 * `value` is the cashback itself, while `amount` is the price of the purchase. A redemption is
 * described by its status and other movements by their kind; a kind without a description shows
 * the name instead.
 */
function movementResponse(row: CashbackRow, country: string) {
  const { id, name, picture, kind, type, status = 'APPROVED', amount, purchase, origin, automatic } = row
  const date = localizedDate(row.date, { day: 'numeric', month: 'short', year: 'numeric' })
  return {
    traceability_id: id,
    amount: purchase ? formatAmount(purchase, country) : '',
    name,
    icon: `picture:${picture}`,
    description: descriptions[kind === 'REDEEM' ? status : kind] ?? name,
    created_at: date,
    value: `${amount > 0 ? '+' : ''}${formatAmount(amount, country)}`,
    status_type: status,
    status: statusTexts[status],
    type: kind,
    movement_type: type,
    automatic_redeem: automatic
      ? { es: 'Redención automática', pt: 'Resgate automático', en: 'Automatic redemption' }
      : '',
    origin_benefit: origin,
    detail: [
      { key: { es: 'Fecha', pt: 'Data', en: 'Date' }, value: date },
      { key: { es: 'Número', pt: 'Número', en: 'Number' }, value: id },
      { key: { es: 'Estado', pt: 'Status', en: 'Status' }, value: statusTexts[status] },
    ],
  }
}

/**
 * The keys are of two sorts: the first three are statuses of redemptions, and VOID is a kind of
 * movement.
 */
const descriptions: Record<string, object> = {
  APPROVED: {
    es: 'Tu cashback ya está en su destino.',
    pt: 'Seu cashback já chegou ao destino.',
    en: 'Your cashback has arrived.',
  },
  PENDING: {
    es: 'Tu cashback va en camino.',
    pt: 'Seu cashback está a caminho.',
    en: 'Your cashback is on its way.',
  },
  REJECTED: {
    es: 'No pudimos transferirlo. Sigue en tu cashback.',
    pt: 'Não foi possível transferir. O valor continua no seu cashback.',
    en: 'We couldn’t transfer it. It’s still in your cashback.',
  },
  VOID: {
    es: 'Ajustamos tu cashback por una compra que cambió.',
    pt: 'Ajustamos seu cashback por uma compra que mudou.',
    en: 'We adjusted your cashback for a purchase that changed.',
  },
}

/** Returns the benefit programs from which the user got the cashback of a movement, each with its amount. */
function campaignsOf(data: RewardsData, country: string, id: string | undefined) {
  const movement = movementsOf(data, country).find(movement => movement.id === id)
  if (!movement) throw new BackendError('No encontramos este movimiento', 'not_found')
  const { kind, amount } = movement
  // The shares must add up to 1, and their order is that of `data.campaigns`. A cashback of 12.34
  // from two campaigns becomes 7.40 and 4.94.
  const shares = kind === 'MULTICAMPAIGN' ? [0.6, 0.4] : [1]
  return shares.map((share, index) => ({
    ...data.campaigns[index],
    amount: roundToCents(amount * share),
    movement_type: kind,
  }))
}

/**
 * Makes texts comparable without accents or case: "Café" becomes "cafe", still in its JSON quotes.
 * A name with translations is serialized whole, so a search finds it in each of its languages. The
 * text must not be undefined, which has no JSON.
 */
const normalize = (text: unknown) => JSON.stringify(text).normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/**
 * The spread gives each country its own object, so a new balance, `list` or `redeems` stays out of
 * the imported JSON. Nested values are still shared.
 */
export const rewards = feature<RewardsData>(
  country => ({
    ...data,
    balance: localAmount(data.balance, country),
    pending: localAmount(data.pending, country),
    earned_with_debit: localAmount(data.earned_with_debit, country),
    earned_with_credit: localAmount(data.earned_with_credit, country),
    min_redeem: localAmount(data.min_redeem, country),
  }),
  {
    'get zeltoPay|rewardsMx rewards/api/v1/:country/products/state': ({ data }) => data.account,
    'get zeltoPay|rewardsMx rewards/api/v1/:country/balance': ({ data }) => ({
      amount: data.balance,
      accumulated_debit: data.earned_with_debit,
      accumulated_credit: data.earned_with_credit,
      amount_pending_approval: data.pending,
    }),
    'get zeltoPay|rewardsMx rewards/api/v1/:country/movements': ({ data, query, country }) => {
      // Cuts off the JSON quotes, which would otherwise only match whole names. Without a filter
      // the search is empty and matches each name.
      const search = normalize(query.get('filter') ?? '').slice(1, -1)
      // Without a type in the query, the movement is compared with its own kind, so it passes.
      const found = movementsOf(data, country).filter(
        ({ name, kind }) => normalize(name).includes(search) && (query.get('type') ?? kind) === kind,
      )
      const page = paginate(found, query)
      return { ...page, content: page.content.map(row => movementResponse(row, country)) }
    },
    'post zeltoPay|rewardsMx rewards/api/v1/:country/redeem': ({ data, country, body }) => {
      const event = String(body.event)
      const target = data.targets.find(({ reference }) => reference === event)
      const mexicanTarget = data.mexican_targets.find(target => target.event === event)
      // Mexico has its own list of targets, with titles instead of names. An event that is in
      // neither list is still redeemed, as "Cashback".
      const name = (country === 'MX' ? mexicanTarget?.title : target?.name) ?? 'Cashback'
      return redeem({ data, country }, { event, name, amount: Number(body.amount) })
    },
    'get zeltoPay|rewardsMx rewards/api/v2/:country/campaigns-related/:id': ({ data, country, params }) => ({
      campaigns: campaignsOf(data, country, params.id),
    }),
    'get rewardsMx rewards/api/v2/MX/minimum/bill-card-payment': ({ dataOf }) => ({
      full_payment: 8420.5,
      // Becomes 0 after the user has paid the card in the super-app.
      min_payment: dataOf(cardStatements).isPaid ? 0 : 640,
    }),

    'get zeltoPay rewards/api/v1/:country/redeem-options': ({ data }) => data.targets,
    'get rewardsMx rewards/api/v2/MX/redeem-options': ({ data }) => data.mexican_targets,
    'get zeltoPay rewards/api/v1/:country/redeem-top': ({ data, country }) => {
      // The maximum is the current balance, so the message changes after a redemption.
      const [minimum, maximum] = [data.min_redeem, data.balance].map(amount => formatAmount(amount, country))
      return {
        enabled: true,
        amount: data.min_redeem,
        message: {
          es: `Entre ${minimum} y ${maximum}`,
          pt: `Entre ${minimum} e ${maximum}`,
          en: `Between ${minimum} and ${maximum}`,
        },
      }
    },
    'get zeltoPay rewards/api/v1/:country/redeem/validate-account': ({ data }) => data.new_account,
    'get zeltoPay rewards/api/v1/:country/redeem-automatic': ({ data }) => data.automatic,
    'get zeltoPay rewards/api/v1/:country/accumulated': ({ data, country }) => ({
      amount: roundToCents(data.accumulated_of_limit * localAmount(1000, country)),
    }),
    'get zeltoPay|rewardsMx rewards/api/v2/:country/benefitPrograms': ({ data }) => ({
      benefit_programs: data.programs,
    }),
  },
  {
    'rewards/redeem/:id': ({ data, params }) => data.redeems?.[params.id ?? ''] ?? [],
  },
)
