import { feature, type Question, Refusal } from './feature'
import { localAmount, written } from './money'
import { redeem, rewards } from './rewards'
import data from './rewards-automatic-redeem.json'
import { inDays, writtenDate } from './written-date'

/** The rule by which cashback redeems itself, as the module has sent it. */
type Data = typeof data & { rule?: { readonly redeem_type: string; readonly id_item: string } }

function optionsIn({ data, country }: Question<Data>) {
  const marked = (type: string) => (option: { id_item: string; title_item: unknown }) => ({
    ...option,
    selected: data.rule?.redeem_type === type && data.rule.id_item === option.id_item,
  })
  const amounts = data.amounts.map(amount => {
    const money = written(localAmount(amount, country), country)
    const title_item = { es: `Al juntar <b>${money}</b>`, pt: `Ao juntar <b>${money}</b>`, en: `At <b>${money}</b>` }
    return { id_item: String(amount), title_item }
  })
  const periods = data.periods.map(({ id, title }) => ({ id_item: id, title_item: title }))
  return { item_amount: amounts.map(marked('amount')), item_period: periods.map(marked('period')) }
}

function ruleInForce(question: Question<Data>) {
  const { item_amount, item_period } = optionsIn(question)
  const rule = [...item_amount, ...item_period].find(({ selected }) => selected)
  if (!rule) throw new Refusal('No tienes una regla activa', 'no_rule')
  return rule
}

/** The home tells whether there is a rule. */
function keep({ data, dataOf }: Question<Data>, rule: Data['rule']) {
  data.rule = rule
  dataOf(rewards).automatic.event = rule !== undefined
}

/** Who has enough already gets it at once. */
function redeemWhatIsDue({ data, dataOf, country }: Question<Data>) {
  const goal = data.amounts.find(amount => String(amount) === data.rule?.id_item)
  const amount = localAmount(goal ?? 0, country)
  const name = { es: 'Mi saldo', pt: 'Meu saldo', en: 'My balance' }
  if (amount > 0 && amount <= dataOf(rewards).balance)
    redeem({ data: dataOf(rewards), country }, { event: 'REDEEM_WALLET', name, amount, automatic: true })
}

const withoutTags = (text: unknown) => JSON.parse(JSON.stringify(text).replace(/<\/?b>/g, ''))

const toHome = {
  ...data.buttons.btn_continue,
  title: { es: 'Volver a mi cashback', pt: 'Voltar ao meu cashback', en: 'Back to my cashback' },
}
const notice = (alert_text: object) => ({ alert_icon: 'picture:action-cashback', alert_text })
const inForce = { es: 'Tu regla', pt: 'Sua regra', en: 'Your rule' }
const path = 'rewards/api/v1/:country/user-auto-redeem'

export const automaticRedeem = feature<Data>(data, {
  [`get zeltoPay ${path}/config`]: question => ({
    ...question.data,
    title: { es: 'Redención automática', pt: 'Resgate automático', en: 'Automatic redeem' },
    subtitle: {
      es: '¿Cuándo quieres recibir tu cashback?',
      pt: 'Quando você quer receber seu cashback?',
      en: 'When do you want your cashback?',
    },
    description: {
      es: 'Lo pasamos a tu saldo sin que lo pidas.',
      pt: 'Passamos para o seu saldo sem você pedir.',
      en: 'We move it to your balance without being asked.',
    },
    content_tabs_types: question.data.tabs.map(tab => ({
      ...tab,
      selected: tab.id_tab === (question.data.rule?.redeem_type ?? 'amount'),
    })),
    content_list_items: {
      title_config: { es: 'Elige una opción', pt: 'Escolha uma opção', en: 'Choose one' },
      ...optionsIn(question),
    },
  }),
  [`get zeltoPay ${path}/overview`]: question => {
    const { data, country, dataOf } = question
    const { title_item } = ruleInForce(question)
    const { balance } = dataOf(rewards)
    const amount = data.amounts.find(amount => String(amount) === data.rule?.id_item)
    const days = data.periods.find(({ id }) => id === data.rule?.id_item)?.days ?? 30
    const goal = amount && localAmount(amount, country)
    return {
      title: { es: 'Redención automática', pt: 'Resgate automático', en: 'Automatic redeem' },
      title_config: withoutTags(title_item),
      title_redeem_list: { es: 'Cashback redimido', pt: 'Cashback resgatado', en: 'Redeemed cashback' },
      current_progress: goal ? Math.min(100, (balance / goal) * 100) : 40,
      first_description: {
        text: { es: 'Cashback disponible', pt: 'Cashback disponível', en: 'Available cashback' },
        value: written(balance, country),
      },
      second_description: goal
        ? { text: { es: 'Meta', pt: 'Meta', en: 'Goal' }, value: written(goal, country) }
        : {
            text: { es: 'Próxima redención', pt: 'Próximo resgate', en: 'Next redeem' },
            value: writtenDate(inDays(days * 0.6), { day: 'numeric', month: 'long' }),
          },
      buttons: { btn_update: data.buttons.btn_update, btn_delete: data.buttons.btn_delete },
      modal: data.modal_delete,
      loader_view: data.loader_view,
    }
  },
  [`post zeltoPay ${path}`]: question => {
    const { redeem_type, id_item } = question.body
    keep(question, { redeem_type: String(redeem_type), id_item: String(id_item) })
    const { title_item } = ruleInForce(question)
    redeemWhatIsDue(question)
    return {
      alert: notice({
        es: 'Tu cashback llega a <b>tu saldo</b>, sin costo.',
        pt: 'Seu cashback cai no <b>seu saldo</b>, sem custo.',
        en: 'Your cashback goes to <b>your balance</b> at no cost.',
      }),
      btn_continue: toHome,
      title: { es: 'Tu regla está lista', pt: 'Sua regra está pronta', en: 'Your rule is set' },
      image_url: 'picture:ZELPY-REWARDS-REDEEM-CREDITS',
      description: inForce,
      item_config: withoutTags(title_item),
    }
  },
  [`delete zeltoPay ${path}/disable`]: question => {
    keep(question, undefined)
    return {
      alert: notice({
        es: 'Tu cashback se queda contigo <b>hasta que lo uses</b>.',
        pt: 'Seu cashback fica com você <b>até você usar</b>.',
        en: 'Your cashback stays with you <b>until you use it</b>.',
      }),
      btn_continue: toHome,
      title: {
        es: 'Desactivaste la redención automática',
        pt: 'Você desativou o resgate automático',
        en: 'Automatic redeem is off',
      },
      image_url: 'picture:ZELPY-REWARDS-REDEEM-LIMIT',
      description: inForce,
      status: { es: 'Inactiva', pt: 'Inativa', en: 'Off' },
    }
  },
})
