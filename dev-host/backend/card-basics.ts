/*
 * Simulates a credit line whose spending limit the user can change, and the cash withdrawal screen
 * that depends on it. `requestLimit` only records a request; `statusOf` applies the limit once
 * enough status requests have come in. From then on, the limit and withdrawal routes show it, as
 * they read the same data.
 */
import data from './card-basics.json'
import { BackendError, feature, type RequestContext } from './feature'
import { formatAmount, localAmount } from './money'

/** The user's credit line, the current spending limit, and all requests to change it. */
interface Data {
  amount: number
  step: number
  used: number
  canWithdraw: boolean
  /** The module waits for this number of milliseconds between two status requests. */
  wait: number
  /**
   * Undefined means that no limit is set and the whole credit line can be spent.
   */
  limit?: number
  /**
   * Entries must keep their positions, because the code of a request is derived from its position.
   */
  limitRequests: { readonly limit: number; statusRequests: number }[]
}

/**
 * Starts to change the spending limit. The second status request completes the change. The last two digits of the limit simulate special
 * cases: 13 is declined, 14 stays pending, and 15 is rejected immediately.
 */
function requestLimit({ data, body }: RequestContext<Data>) {
  const limit = Number(body.custom_limit_amount)
  if (limit < data.step || limit > data.amount || lastTwoDigits(limit) === 15)
    throw new BackendError('Elige otro límite', 'no_limit')
  // `push` returns the new length, so the first request gets LIMIT-1. `statusOf` subtracts 1 again
  // to find it at index 0.
  const code = data.limitRequests.push({ limit, statusRequests: 0 })
  return { transaction: { code: `LIMIT-${code}`, status: 'CREATED', retry: 3, time: data.wait } }
}

function statusOf({ data, params }: RequestContext<Data>) {
  const request = data.limitRequests[Number(params.code?.split('-')[1]) - 1]
  if (!request) throw new BackendError('No encontramos esta solicitud', 'not_found')
  // The counter goes up before the comparison: the first request sees 1 and is pending, the second
  // sees 2 and gets the result.
  const isReady = ++request.statusRequests > 1 && lastTwoDigits(request.limit) !== 14
  const status = !isReady ? 'PENDING' : lastTwoDigits(request.limit) === 13 ? 'REJECTED' : 'APPROVED'
  // A limit equal to the full credit line removes the limit, and with it the SPENDING_LIMIT banner
  // in `cashWithdrawal`.
  if (status === 'APPROVED') data.limit = request.limit < data.amount ? request.limit : undefined
  return { transaction: { status, message: '' } }
}

const lastTwoDigits = (limit: number) => Math.trunc(limit) % 100

/**
 * Disabled withdrawals take precedence over the limit banner. If withdrawals are on and no limit
 * is set, the spread adds nothing, so the response has neither `flow` nor `banner`.
 */
function cashWithdrawal({ data, country }: RequestContext<Data>) {
  // Negative if the user has spent more than a newly lowered limit: with a limit of 300 and 450
  // used, it is -150. The screen then shows 0 in the negative color.
  const available = (data.limit ?? data.amount) - data.used
  return {
    title: { es: 'Retira efectivo', pt: 'Saque dinheiro', en: 'Withdraw cash' },
    sub_title: {
      es: 'En cualquier cajero, con tu tarjeta.',
      pt: 'Em qualquer caixa eletrônico, com seu cartão.',
      en: 'At any ATM, with your card.',
    },
    info: [
      {
        text: { es: 'Disponible', pt: 'Disponível', en: 'Available' },
        value: formatAmount(Math.max(0, available), country),
        color: available > 0 ? 'secondaryAccentF' : 'foundationNegative',
      },
      {
        text: { es: 'Límite diario', pt: 'Limite diário', en: 'Daily limit' },
        value: formatAmount(data.step * 10, country),
      },
      { text: { es: 'Comisión', pt: 'Tarifa', en: 'Fee' }, value: formatAmount(data.step / 10, country) },
    ],
    ...(data.canWithdraw
      ? data.limit && {
          flow: 'SPENDING_LIMIT',
          banner: banner('levels', {
            es: 'Tu límite de gasto también vale aquí',
            pt: 'Seu limite de gastos também vale aqui',
            en: 'Your spending limit applies here too',
          }),
        }
      : {
          flow: 'PERMITS',
          banner: banner('padlockClose', {
            es: 'Activa los retiros de tu tarjeta',
            pt: 'Ative os saques do seu cartão',
            en: 'Turn on card withdrawals',
          }),
        }),
    disclaimer: {
      text: {
        es: 'Los retiros generan intereses desde el primer día.',
        pt: 'Os saques geram juros desde o primeiro dia.',
        en: 'Withdrawals accrue interest from day one.',
      },
      icon: { name: 'info' },
    },
  }
}

const banner = (name: string, text: object) => ({ text, icon: { name }, background: 'tertiaryAccentA' })

const limits = 'zeltoPay card/basics/api/:country/devices/v1/credit-lines/custom-limit'

export const cardBasics = feature<Data>(
  country => ({
    ...data,
    amount: localAmount(data.amount, country),
    step: localAmount(data.step, country),
    used: localAmount(data.used, country),
    limitRequests: [],
  }),
  {
    'get zeltoPay card/basics/api/:country/devices/v2/cash-withdrawal': cashWithdrawal,
    [`get ${limits}`]: ({ data: { amount, step, used, limit } }) => ({
      balance: { primary: { amount_used: used, currency_code: '' } },
      credit_lines: {
        primary: { currency_code: '', credit_line_amount: amount, step, custom_limit_amount: limit },
      },
    }),
    [`put ${limits}`]: requestLimit,
    [`get ${limits}/:code/status`]: statusOf,
  },
)
