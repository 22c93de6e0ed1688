/*
 * Simulates a personal loan: the offer, the cost for each number of installments, the details of a
 * chosen loan and its confirmation. `costOf` is the one place that calculates payments, so the
 * simulation and the details agree for the same amount and number. The offer is converted to the
 * local currency on each request, while the amounts in requests are already local. The only state
 * that requests change is `hasFailed`, and a granted loan isn't stored.
 */
import { BackendError, feature, type RequestContext } from './feature'
import { formatAmount, formatPercent, localAmount } from './money'
import data from './personal-loans.json'

/**
 * `hasFailed` is true if the latest simulation was made to fail. `simulate` uses it to let the
 * retry succeed.
 */
type Data = typeof data & { hasFailed?: boolean }
interface Loan {
  /**
   * In the currency of the country, as the user chose it.
   */
  amount: number
  installment: number
}

/** Returns the monthly payment and the total cost of a loan. `installment` is the number of payments. */
function costOf({ monthlyRate: rate }: Data, { amount, installment }: Loan) {
  // The formula for equal payments with interest on the remaining debt. For 1000 at a monthly rate
  // of 0.02 in 12 payments, it is 20 / (1 - 1.02 ** -12), about 94.56 a month and 1134.72 in
  // total. The rate must not be 0, because this would divide 0 by 0.
  const monthlyPayment = (amount * rate) / (1 - (1 + rate) ** -installment)
  return { monthlyPayment, total: monthlyPayment * installment }
}

/**
 * The offer needs its own conversion, because this feature passes its data on without
 * `withLocalAmounts`. `requestLoan` compares with the same rounded maximum that the slider
 * receives.
 */
const localOffer = ({ data: { offer }, country }: RequestContext<Data>) => ({
  min_amount: localAmount(offer.min, country),
  max_amount: localAmount(offer.max, country),
  step: localAmount(offer.step, country),
})

/**
 * Marks the number that equals `selected`. If the data has no such number, nothing is selected.
 */
function installmentsFor(context: RequestContext<Data>, amount: number, selected = 12) {
  const { data, country } = context
  return {
    title: { es: '¿En cuántas cuotas?', pt: 'Em quantas parcelas?', en: 'How many installments?' },
    subtitle: { es: 'Esto pagarías', pt: 'Você pagaria', en: 'You’d pay' },
    installments: data.installments.map(number => ({
      number,
      selected: number === selected,
      // In Mexico, the response contains the cost of the loan. In other countries, it only contains the interest rate.
      ...(country === 'MX'
        ? { installment_detail: costDetail(context, { amount, installment: number }) }
        : { interest_rate_detail: rateDetail(context, number) }),
    })),
  }
}

function costDetail({ data, country }: RequestContext<Data>, loan: Loan) {
  const { monthlyPayment, total } = costOf(data, loan)
  const monthly = formatPercent(data.monthlyRate, country)
  return {
    interest_rate: {
      es: `Tasa fija de <b>${monthly} mensual</b>`,
      pt: `Taxa fixa de <b>${monthly} ao mês</b>`,
      en: `Fixed rate of <b>${monthly} a month</b>`,
    },
    amount: formatAmount(monthlyPayment, country),
    amount_description: { es: 'cada mes', pt: 'por mês', en: 'per month' },
    total_amount: formatAmount(total, country),
    total_amount_description: { es: 'en total', pt: 'no total', en: 'in total' },
  }
}

/**
 * Needs no amount, because the rates are the same for each loan.
 */
function rateDetail({ data: { monthlyRate }, country }: RequestContext<Data>, number: number) {
  const monthly = formatPercent(monthlyRate, country)
  // Compounds the monthly rate instead of multiplying it by 12: a rate of 0.02 gives 1.02 ** 12 -
  // 1, which is 26.8% and not 24%.
  const yearly = formatPercent((1 + monthlyRate) ** 12 - 1, country)
  return {
    description: {
      es: `Pagas en <b>${number} cuotas iguales</b>`,
      pt: `Você paga em <b>${number} parcelas iguais</b>`,
      en: `You pay in <b>${number} equal installments</b>`,
    },
    monthly_interest_rate: {
      es: `Tasa mensual: <b>${monthly}</b>`,
      pt: `Taxa mensal: <b>${monthly}</b>`,
      en: `Monthly rate: <b>${monthly}</b>`,
    },
    anual_interest_rate: {
      es: `Tasa anual: <b>${yearly}</b>`,
      pt: `Taxa anual: <b>${yearly}</b>`,
      en: `Annual rate: <b>${yearly}</b>`,
    },
  }
}

/** Returns the possible installments for an amount. To test retries, the first request for `failingAmount` fails. */
function simulate(context: RequestContext<Data>) {
  const { data, query } = context
  const amount = Number(query.get('amount'))
  // Saved before the error is thrown, because the retry depends on it. Requests for the failing
  // amount alternate: the first fails, the second succeeds and the third fails again. Any other
  // amount resets this. `failingAmount` is compared without conversion, which fits the Mexican
  // route that uses this handler.
  data.hasFailed = amount === data.failingAmount && !data.hasFailed
  if (data.hasFailed) throw new BackendError('Estamos un poco lentos', 'busy')
  return installmentsFor(context, amount)
}

function loanDetails({ data, query, country }: RequestContext<Data>) {
  // Query parameters are text, so both are converted before the calculation.
  const loan = { amount: Number(query.get('amount')), installment: Number(query.get('installment')) }
  const { monthlyPayment, total } = costOf(data, loan)
  const row = (value: unknown, es: string, pt: string, en: string) => ({ value, description: { es, pt, en } })
  return {
    title: { es: 'Revisa tu préstamo', pt: 'Revise seu empréstimo', en: 'Review your loan' },
    disclaimer: {
      es: 'Debitamos cada cuota de tu ZeltoCuenta el día 5 de cada mes.',
      pt: 'As parcelas são debitadas da sua ZeltoCuenta no dia 5 de cada mês.',
      en: 'Installments are charged to your ZeltoCuenta on the 5th of each month.',
    },
    summary: [
      row(formatAmount(loan.amount, country), 'Recibes', 'Você recebe', 'You receive'),
      row(String(loan.installment), 'Cuotas', 'Parcelas', 'Installments'),
      row(formatAmount(monthlyPayment, country), 'Cada cuota', 'Cada parcela', 'Installment amount'),
      row(formatPercent(data.monthlyRate, country), 'Tasa mensual', 'Taxa mensal', 'Monthly rate'),
      row(formatAmount(total, country), 'Total a pagar', 'Total a pagar', 'Total to repay'),
    ],
  }
}

/** Grants a loan, unless the user requests the maximum amount with the maximum number of installments. */
function requestLoan(context: RequestContext<Data>) {
  const { data, country, body } = context
  const { amount, installment } = body as unknown as Loan // trusted, because it comes from the module
  // Both conditions must hold, so the maximum amount is granted with fewer installments. The last
  // entry of `data.installments` counts as the maximum, so the list must be in ascending order.
  // The comparisons are strict and only match numbers, not text.
  if (amount === localOffer(context).max_amount && installment === data.installments.at(-1))
    throw new BackendError('No podemos prestarte tanto', 'not_granted')
  const money = formatAmount(amount, country)
  return {
    title: {
      es: `${money} van en camino`,
      pt: `${money} estão a caminho`,
      en: `${money} is on its way`,
    },
    subtitle: {
      es: 'Lo verás en tu ZeltoCuenta en unos minutos.',
      pt: 'O dinheiro cai na sua ZeltoCuenta em alguns minutos.',
      en: 'You’ll see it in your ZeltoCuenta in a few minutes.',
    },
    primary_action_text: { es: 'Ir al inicio', pt: 'Ir para o início', en: 'Go to home' },
  }
}

/**
 * The initial simulation calculates the installments for the maximum amount of the offer, and
 * `simulate` does so for the requested amount. Only the user in `frozenFor` gets the information
 * about frozen cards.
 */
export const personalLoans = feature<Data>(data, {
  'get zeltoPay|personalLoansMx personal-loans/api/device/:country/v1/information': ({ data }) => data.information,
  'get personalLoansMx personal-loans/api/device/MX/v1/frozen-cards': ({ data, userName }) =>
    userName === data.frozenFor ? { frozen: true, information: data.frozenCard } : { frozen: false },
  'get zeltoPay|personalLoansMx personal-loans/api/device/:country/v1/initial-simulation': context => ({
    title: { es: 'Arma tu préstamo', pt: 'Monte seu empréstimo', en: 'Build your loan' },
    subtitle: {
      es: 'Desliza la barra o escribe el monto',
      pt: 'Deslize a barra ou digite o valor',
      en: 'Use the slider or type an amount',
    },
    slider: {
      description: { es: '¿Cuánto necesitas?', pt: 'De quanto você precisa?', en: 'How much do you need?' },
      ...localOffer(context),
    },
    container: installmentsFor(context, localOffer(context).max_amount),
  }),
  'get personalLoansMx personal-loans/api/device/MX/v1/simulation': simulate,
  'get zeltoPay|personalLoansMx personal-loans/api/device/:country/v1/details': loanDetails,
  'post zeltoPay|personalLoansMx personal-loans/api/device/:country/v1/confirmation': requestLoan,
})
