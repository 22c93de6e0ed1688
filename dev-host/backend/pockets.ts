import { AmountFormatter } from '../../src/design-system/money/amount-formatter'
import { countryForCode } from '../../src/host-bridge/country'
import { pictureByName } from '../pictures'
import { feature, type Question, Refusal } from './feature'
import { pageOf } from './page-of'
import data from './pockets.json'

type Data = typeof data & {
  list?: PocketRow[]
  last?: number
  transactions?: Record<string, { state: string; params: object }>
}
interface PocketRow {
  id: string
  name: string
  image_id?: string
  goal: number
  balance: number
  type: string
  end?: string
  days?: number
  movements: {
    id: number
    title: unknown
    picture: 'action-add-money' | 'action-withdraw'
    amount: number
    date: string
  }[]
}

/** The user's pockets as they are now. */
function pocketsOf(data: Data): PocketRow[] {
  data.list ??= data.pockets.map(({ name, image, goal, balance, days, end }, index) => ({
    id: `PCK-${index + 1}`,
    name,
    image_id: image === null ? undefined : `ZELPY-POCKET-IMAGE-PICKER-ITEM-${image}`,
    goal,
    balance,
    type: goal > 0 ? 'SAVINGS' : 'OTHER',
    days,
    end,
    movements: balance === 0 ? [] : Array.from({ length: index === 0 ? 34 : 4 }, (_, number) => movement(data, number)),
  }))
  return data.list
}

function movement(data: Data, number: number) {
  const [kind = data.movements[0]] = data.movements.slice(number % data.movements.length)
  const { title, picture, amount } = kind as (typeof data.movements)[number] // the list isn't empty
  const day = new Date(Date.now() - number * 2.3 * 86_400_000)
  return {
    id: nextId(data),
    title,
    picture: picture as 'action-add-money',
    amount: amount + number * 12.5,
    date: dayOf(day),
  }
}

const nextId = (data: Data) => {
  data.last = (data.last ?? 9000) + 1
  return data.last
}

function find(data: Data, id: unknown) {
  const pocket = pocketsOf(data).find(pocket => pocket.id === id)
  if (!pocket) throw new Refusal('Este bolsillo ya no existe', 'not_found')
  return pocket
}

/** Tops a pocket up, or takes money out of it. An amount with 13 cents is taken but declined afterwards. */
function move({ data, body, country }: Question<Data>, sign: 1 | -1) {
  const { amount, pocket_id } = body
  const pocket = find(data, pocket_id)
  const change = sign * Number(amount)
  if (change > data.available || -change > pocket.balance) throw new Refusal('No tienes saldo suficiente', 'no_funds')

  const id = nextId(data)
  const date = new Date()
  const isDeclined = Math.round(Number(amount) * 100) % 100 === 13
  if (!isDeclined) {
    data.available = inCents(data.available - change)
    pocket.balance = inCents(pocket.balance + change)
    const { title, picture } = data.movements.find(({ amount }) => amount * sign > 0) ?? {}
    pocket.movements.unshift({ id, title, picture: picture as 'action-add-money', amount: change, date: dayOf(date) })
  }

  const transaction = {
    id,
    account_code: `ACC-${pocket.id}`,
    country,
    type: sign > 0 ? 'FREEZE' : 'UNFREEZE',
    user_code: 'USR-1',
    amount,
    pocket_id,
    transaction_id: `TX-${id}`,
    created_at: date.toLocaleString('es', { dateStyle: 'medium', timeStyle: 'short' }),
  }
  data.transactions ??= {}
  data.transactions[transaction.transaction_id] = { state: isDeclined ? 'FAIL' : 'SUCCESS', params: transaction }
  return transaction
}

const inCents = (amount: number) => Math.round(amount * 100) / 100
const dayOf = (date: Date) => date.toLocaleDateString('es', { day: 'numeric', month: 'short' })

const answerOf = ({ id, name, image_id, goal, balance, type, end, days }: PocketRow) => ({
  account_code: `ACC-${id}`,
  user_code: 'USR-1',
  id,
  amount: goal,
  status: 'ACTIVE',
  type,
  traceability_id: `TRC-${id}`,
  average: goal > 0 ? Math.min(100, (balance / goal) * 100) : 0,
  remaining_days: days,
  additional_data: { name, image_id: image_id ?? 'ZELPY-POCKET-IMAGE-PICKER-ITEM-10', date_end: end },
  balance,
})

export const pockets = feature(
  data as Data,
  {
    'get zeltoPay banking-accounts/accounts-basics/device/:country/user/accounts': ({ data }) => data.accounts,
    'get zeltoPay banking-accounts/accounts-basics/device/:country/account/user/balance': ({ data }) => ({
      available_balance: data.available,
      total_balance: data.available + pocketsOf(data).reduce((sum, { balance }) => sum + balance, 0),
    }),
    'get zeltoPay banking-accounts/account-pocket/device/:country/pocket': ({ data, query }) => {
      const { content, total_elements, last } = pageOf(pocketsOf(data), query, 0)
      return { content: content.map(answerOf), total_elements, last }
    },
    'get zeltoPay banking-accounts/movements/device/:country/user/pocket': ({ data, query, country }) => {
      const { currency } = countryForCode(country)
      const page = pageOf(find(data, query.get('pocketCode')).movements, query, 1)
      return {
        ...page,
        content: page.content.map(({ id, title, picture, amount, date }, index) => ({
          id,
          title,
          date,
          amount: AmountFormatter(amount, currency),
          image: pictureByName(picture),
          transaction_id: `TX-${id}`,
          // The oldest ones come without a look of their own.
          tag_v2:
            index % 7 === 6 ? undefined : { text_color: '#171A1E', amount_color: amount > 0 ? '#00A86C' : '#171A1E' },
        })),
      }
    },
    'post zeltoPay banking-accounts/account-pocket/device/:country/pocket/transaction/:kind': question =>
      move(question, question.path.kind === 'freeze' ? 1 : -1),
  },
  {
    'account_basics_pocket/transaction/:id': ({ data, path }) => [
      { state: 'PENDING' },
      data.transactions?.[path.id ?? ''],
    ],
  },
)
