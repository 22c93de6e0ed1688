/*
 * Simulates splitting card purchases into installments, from the list of purchases to the
 * confirmation. The handlers for options, simulation and confirmation first resolve the requested
 * codes with `selectedPurchases`, and `plan` then calculates the cost for a number of
 * installments. `confirm` holds the rules shared by the single and the bulk confirmation. It
 * removes split purchases from the data that the list also reads, so they disappear there, and a
 * later request with their codes fails.
 */
import type { LocalizedText } from './billers'
import { BackendError, feature, type RequestContext } from './feature'
import data from './installments.json'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, formatPercent, withLocalAmounts } from './money'

interface Purchase {
  /**
   * The text after the first four characters must be a number, because the list sends it as
   * `movement_num_in_statement`.
   */
  readonly code: string
  readonly store: LocalizedText
  readonly picture: string
  readonly amount: number
  /**
   * The age of the purchase. The list subtracts it from today to get the date.
   */
  readonly days: number
  /** The share of the amount that the user gets as cashback. 0.01 is one percent. */
  readonly cashback?: number
  /**
   * 48 if absent. 1 means that the purchase can't be split at all, so `options` rejects the whole
   * selection.
   */
  readonly maxInstallments?: number
  /** The result when the user splits this purchase: "PENDING", "REJECTED" or "rejected once". By default, it is approved. */
  result?: string
}
interface Data {
  /**
   * Not readonly, because `confirm` replaces the list when purchases have been split.
   */
  purchases: readonly Purchase[]
}

/** Returns the purchases that the user has selected. The request contains their codes in the body or in the query. */
function selectedPurchases({ data, body, query }: RequestContext<Data>) {
  // The type is trusted, because the request comes from the module.
  const items = (body.installments ?? [{ ...Object.fromEntries(query), ...body }]) as readonly Item[]
  // A bulk request has a list in `installments`. Otherwise, the query and the body are merged into
  // a single item, and the body wins if both have the same field.
  const codes = items.map(({ movement_code }) => movement_code)
  // The result has the order of the data, not of the request. It contains the stored objects
  // themselves, which `confirm` relies on to change and remove them.
  const purchases = data.purchases.filter(({ code }) => codes.includes(code))
  // Fails as a whole if one code is unknown or already split: three codes with two matches give 2
  // < 3. A code that is sent twice also fails, because it matches only one purchase.
  if (purchases.length < items.length) throw new BackendError('Esta compra ya no se puede diferir', 'not_found')
  // The first item supplies the token and the number of installments for the entire selection.
  return { purchases, item: items[0] as Item }
}
interface Item {
  readonly movement_code: string
  readonly token?: string
  /**
   * The number to simulate comes in this field or in the next one, where it is text. `simulation`
   * prefers this one and converts either to a number.
   */
  readonly installment_simulation?: number
  readonly installments_number_simulation?: string
  readonly installments_number_confirmation?: number
}

/**
 * Inclusive: 3 installments are still free of interest, and 4 are not.
 */
const maxInterestFreeInstallments = 3
const totalOf = (purchases: readonly Purchase[]) => purchases.reduce((total, { amount }) => total + amount, 0)

/** Returns the purchases that can be split into this number of installments. */
const coveredBy = (purchases: readonly Purchase[], number: number) =>
  purchases.filter(({ maxInstallments = 48 }) => number <= maxInstallments)

/**
 * Calculates one plan from the purchases that allow this number, and leaves the others out of the
 * total and of `movement_detail`. With purchases of 1000 and 500, where the second allows at most
 * 6 installments, a plan for 12 only covers the 1000.
 */
function plan(purchases: readonly Purchase[], number: number, country: string) {
  const covered = coveredBy(purchases, number)
  // Adds 1.1% of the amount for each installment, unless the plan is free of interest. For 1000 in
  // 12 installments, the factor is 1.132, so the total is 1132 and each installment is about
  // 94.33. In 3 installments, the total stays 1000.
  const total = totalOf(covered) * (number > maxInterestFreeInstallments ? 1 + 0.011 * number : 1)
  const monthly = formatAmount(total / number, country)
  // Only for display. The total doesn't depend on it, so a change of the interest must be made in
  // both places.
  const rate = formatPercent(0.022, country)
  const names = { es: 'cuotas', pt: 'parcelas', en: 'installments' }
  const title = { es: `${number} cuotas`, pt: `${number} parcelas`, en: `${number} installments` }
  const tax =
    number > maxInterestFreeInstallments
      ? { es: `Interés mensual del ${rate}`, pt: `Juros de ${rate} ao mês`, en: `${rate} monthly interest` }
      : { es: 'Sin intereses', pt: 'Sem juros', en: 'Interest-free' }
  // The same condition on `number` selects the interest text, the rate in `detail` and the factor
  // of the total, so they change together between 3 and 4. The disclaimer starts at 13
  // installments, not at 12.
  return {
    title: names,
    number,
    description: { es: `${monthly} al mes`, pt: `${monthly} por mês`, en: `${monthly} a month` },
    tax,
    detail_title: { es: 'Revisa tu plan', pt: 'Revise seu plano', en: 'Review your plan' },
    disclaimer:
      number > 12
        ? {
            es: 'Puedes adelantar tus cuotas cuando quieras, sin costo.',
            pt: 'Você pode antecipar as parcelas quando quiser, sem custo.',
            en: 'You can pay your installments early at no extra cost.',
          }
        : undefined,
    detail: {
      title: {
        es: `Tu plan de ${number} cuotas`,
        pt: `Seu plano de ${number} parcelas`,
        en: `Your ${number}-installment plan`,
      },
      header: { number, description: { es: 'cuotas de', pt: 'parcelas de', en: 'installments of' }, amount: monthly },
      container: [
        {
          key: { es: 'Interés', pt: 'Juros', en: 'Interest' },
          value: number > maxInterestFreeInstallments ? rate : '0%',
        },
      ],
      footer: {
        key: { es: 'Total a pagar', pt: 'Total a pagar', en: 'Total to pay' },
        value: formatAmount(total, country),
      },
    },
    movement_detail: {
      title: { es: 'Tus compras', pt: 'Suas compras', en: 'Your purchases' },
      content: covered.map(({ code, store, amount }) => ({
        movement_code: code,
        name: store,
        amount: formatAmount(amount, country),
        installment_number: title,
      })),
    },
  }
}

function options(context: RequestContext<Data>) {
  const { purchases } = selectedPurchases(context)
  // One such purchase is enough to replace all options with its rejection. A purchase with a limit
  // of 2 or more passes here, and `plan` leaves it out where the number is too high.
  const excluded = purchases.find(({ maxInstallments }) => maxInstallments === 1)
  if (excluded) return { rejection_info: rejection(excluded) }
  // Only 3, 6 and 12 come with a complete plan. The entries in `other` are bare numbers, and
  // `simulation` calculates the plan for a single number.
  return {
    selected_installment: {
      header: [
        {
          // Doesn't say that all purchases will be split, because a plan may exclude some of them.
          key: { es: 'Total de tus compras', pt: 'Total das suas compras', en: 'Total of your purchases' },
          value: formatAmount(totalOf(purchases), context.country),
        },
      ],
    },
    title: { es: '¿En cuántas cuotas?', pt: 'Em quantas parcelas?', en: 'How many installments?' },
    disclaimer: {
      es: 'El cambio se verá en tu próximo estado de cuenta.',
      pt: 'A alteração aparecerá na próxima fatura.',
      en: 'You’ll see the change on your next statement.',
    },
    installments_options: {
      installments: [3, 6, 12].map(number => plan(purchases, number, context.country)),
      other: {
        enabled: true,
        description: { es: 'Otro número de cuotas', pt: 'Outro número de parcelas', en: 'Another number' },
        options: [2, 3, 4, 6, 9, 12, 18, 24, 36],
      },
    },
  }
}

const rejection = ({ store }: Purchase) => ({
  title: store,
  subtitle: {
    es: 'No puedes diferir esta compra porque fue en otra moneda.',
    pt: 'Você não pode parcelar esta compra porque ela foi em outra moeda.',
    en: 'You can’t split this purchase because it was in another currency.',
  },
  resource: { resource_url: 'picture:ZELPY-INSTALLMENTS-MOVEMENTS-EMPTY', resource_type: 'image' },
  buttons: { primary: { title: { es: 'Elegir otra', pt: 'Escolher outra', en: 'Choose another' } } },
})

const simulation = (context: RequestContext<Data>) => {
  const { purchases, item } = selectedPurchases(context)
  const number = Number(item.installment_simulation ?? item.installments_number_simulation)
  return plan(purchases, number, context.country)
}

/** Splits the selected purchases into installments. Unless this is rejected, the purchases are removed from the list. */
function confirm(context: RequestContext<Data>) {
  const { purchases: selected, item } = selectedPurchases(context)
  const number = Number(item.installments_number_confirmation)
  // Purchases that don't allow this number are dropped here, as in `plan`. They keep their place
  // in the list and can be split later.
  const purchases = coveredBy(selected, number)
  // Must come before the steps below, which change data. A request without a token then has no
  // effect and can be repeated with one.
  if (!item.token) throw new BackendError('Confirma que eres tú', 'no_token')
  const rejectedOnce = purchases.find(({ result }) => result === 'rejected once')
  if (rejectedOnce) {
    // Cleared before the error is thrown, so that the next attempt gets past this purchase. If two
    // selected purchases have this result, the first two attempts fail, one for each.
    rejectedOnce.result = undefined
    throw new BackendError('Estamos cerrando tu estado de cuenta', 'closing')
  }

  // The first purchase with a result decides the status of the whole request. If one is approved
  // by default and the next is "PENDING", the status is "PENDING".
  const status = purchases.find(({ result }) => result)?.result ?? 'APPROVED'
  const { data } = context
  // "PENDING" removes the purchases just like "APPROVED". Only "REJECTED" keeps them, so the user
  // can select them again. `includes` compares objects by identity, which works because the
  // selection was filtered from this same list.
  if (status !== 'REJECTED') data.purchases = data.purchases.filter(purchase => !purchases.includes(purchase))
  // Callers need the purchases from here, because the list may no longer contain them.
  return { status, purchases, number }
}

function confirmOne(context: RequestContext<Data>) {
  const { status, purchases, number } = confirm(context)
  // Calculates the plan again from the returned purchases, so the summary has the same amounts as
  // the simulation for this number.
  const { detail } = plan(purchases, number, context.country)
  const today = localizedDate(new Date(), { dateStyle: 'medium' })
  return {
    payload: { status },
    summary_detail: {
      date: today,
      title: detail.title,
      message: messages[status] ?? '',
      subtitle: { key: purchases[0]?.store, value: formatAmount(totalOf(purchases), context.country) },
      detail_body: {
        container: [
          {
            key: { es: 'Plan', pt: 'Plano', en: 'Plan' },
            value: { es: `${number} cuotas`, pt: `${number} parcelas`, en: `${number} installments` },
          },
          { key: { es: 'Cuota', pt: 'Parcela', en: 'Installment' }, value: detail.header.amount },
          ...detail.container,
          { key: { es: 'Fecha', pt: 'Data', en: 'Date' }, value: today },
        ],
      },
    },
  }
}

/**
 * "APPROVED" has no entry, so `confirmOne` sends an empty message for it.
 */
const messages: Record<string, object> = {
  PENDING: {
    es: 'Te avisaremos cuando la tienda confirme el cambio.',
    pt: 'Avisaremos quando a loja confirmar a alteração.',
    en: 'We’ll let you know when the store confirms the change.',
  },
  REJECTED: {
    es: 'La tienda no aceptó el cambio. Tu compra sigue como estaba.',
    pt: 'A loja não aceitou a alteração. Sua compra continua como estava.',
    en: 'The store didn’t accept the change. Your purchase stays as it was.',
  },
}

/**
 * The texts count only the purchases that allow the number: if four are selected and one is
 * excluded, they say 3. The second button needs more than two purchases, and is otherwise an empty
 * text.
 */
function confirmSeveral(context: RequestContext<Data>) {
  const { purchases, number } = confirm(context)
  return {
    title: {
      es: 'Tus compras ya están en cuotas',
      pt: 'Suas compras foram parceladas',
      en: 'Your purchases are now in installments',
    },
    subtitle: {
      es: `Pagarás ${purchases.length} compras en ${number} cuotas.`,
      pt: `Você pagará ${purchases.length} compras em ${number} parcelas.`,
      en: `You’ll pay ${purchases.length} purchases in ${number} installments.`,
    },
    primary_button: { es: 'Entendido', pt: 'Entendi', en: 'Got it' },
    secondary_button: purchases.length > 2 ? { es: 'Ver mi tarjeta', pt: 'Ver meu cartão', en: 'See my card' } : '',
    image: 'picture:ZELPY-BILL-PAYMENTS-TRANSACTION-APPROVED',
  }
}

const installments = 'card/installment/api/:country/devices'

export const cardInstallments = feature<Data>(country => withLocalAmounts<Data>(data, country), {
  [`get zeltoPay ${installments}/v1/installments/widget-headers`]: () => ({
    title: { es: 'Paga en cuotas', pt: 'Parcele suas compras', en: 'Pay in installments' },
    description: {
      es: 'Elige las compras que quieres diferir.',
      pt: 'Escolha as compras que você quer parcelar.',
      en: 'Choose the purchases you want to split.',
    },
  }),
  // Reads the current list on each request, so split purchases are missing from the next response.
  // A purchase without cashback has no `rewards` object. With an amount of 500 and a cashback of
  // 0.01, the reward is 5.
  [`get zeltoPay ${installments}/v1/installments/widget-list`]: ({ data, country }) => ({
    empty_display: {
      title: {
        es: 'No tienes compras por diferir',
        pt: 'Você não tem compras para parcelar',
        en: 'No purchases to split',
      },
      disclaimer: {
        es: 'Aquí verás las compras que puedes pagar en cuotas.',
        pt: 'Aqui você verá as compras que pode parcelar.',
        en: 'Purchases you can pay in installments will appear here.',
      },
      text_button: { es: 'Volver al inicio', pt: 'Voltar ao início', en: 'Back to home' },
      url_button: '',
    },
    movements: data.purchases.map(({ code, store, picture, amount, days, cashback }) => ({
      movement_code: code,
      amount: formatAmount(amount, country),
      date: localizedDate(daysFromNow(-days), { day: 'numeric', month: 'long' }),
      num_operation_installment: 1,
      financing_number: 40,
      current_number_installment: 1,
      currency_number: 1,
      statement_number: 12,
      movement_num_in_statement: Number(code.slice(4)),
      store_info: { name: store, image: `picture:${picture}` },
      rewards: cashback && {
        type: 'CASHBACK',
        value: `+ ${formatAmount(amount * cashback, country)}`,
        color: '#177749',
      },
    })),
  }),
  [`get zeltoPay ${installments}/v2/installments/options`]: options,
  [`post zeltoPay ${installments}/v2/installments/options-bulk`]: options,
  [`get zeltoPay ${installments}/v2/installments/simulation`]: simulation,
  [`post zeltoPay ${installments}/v2/installments/simulation-bulk`]: simulation,
  [`put zeltoPay ${installments}/v1/installments/confirmation`]: confirmOne,
  [`put zeltoPay ${installments}/v2/installments/confirmation-bulk`]: confirmSeveral,
})
