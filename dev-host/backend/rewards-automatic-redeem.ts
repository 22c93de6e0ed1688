/*
 * Lets the user redeem cashback automatically, either at a certain amount or after a certain
 * period. A single stored rule drives everything: the options derive their selection from it, and
 * the active rule is simply the selected option. The balance and the flag for the home screen
 * belong to the rewards feature and are reached through `dataOf(rewards)`. Saving stores the rule
 * first, then looks up its option, and then redeems if the balance already suffices.
 */
import { BackendError, feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, localAmount } from './money'
import { redeem, rewards } from './rewards'
import data from './rewards-automatic-redeem.json'

/** `rule` is the user's rule for redeeming cashback automatically, as the module has sent it. */
type Data = typeof data & { rule?: { readonly redeem_type: string; readonly id_item: string } }

/**
 * Returns the amounts and periods as options in one common shape, with the current rule marked as
 * selected.
 */
function ruleOptions({ data, country }: RequestContext<Data>) {
  // Both the type and the id must match, so an amount and a period with the same id can't both be
  // selected. Without a rule, nothing is selected.
  const withSelection = (type: string) => (option: { id_item: string; title_item: unknown }) => ({
    ...option,
    selected: data.rule?.redeem_type === type && data.rule.id_item === option.id_item,
  })
  const amounts = data.amounts.map(amount => {
    const money = formatAmount(localAmount(amount, country), country)
    const title_item = {
      es: `Al juntar <b>${money}</b>`,
      pt: `Ao juntar <b>${money}</b>`,
      en: `When I reach <b>${money}</b>`,
    }
    // The id is the amount before conversion, while the title shows local money. This keeps ids
    // the same in each country, and other lookups compare them with `String(amount)`.
    return { id_item: String(amount), title_item }
  })
  const periods = data.periods.map(({ id, title }) => ({ id_item: id, title_item: title }))
  return { item_amount: amounts.map(withSelection('amount')), item_period: periods.map(withSelection('period')) }
}

/**
 * Finds the option that the rule refers to. It throws if there is no rule, and also if the rule
 * matches none of the options.
 */
function activeRule(context: RequestContext<Data>) {
  const { item_amount, item_period } = ruleOptions(context)
  const rule = [...item_amount, ...item_period].find(({ selected }) => selected)
  if (!rule) throw new BackendError('No tienes una regla activa', 'no_rule')
  return rule
}

/** Saves or removes the rule. The rewards home also shows whether the user has a rule. */
function saveRule({ data, dataOf }: RequestContext<Data>, rule: Data['rule']) {
  data.rule = rule
  // This flag is a second record of the same fact in the data of another feature, so it must
  // change together with `data.rule`.
  dataOf(rewards).automatic.event = rule !== undefined
}

/** Redeems the cashback if the balance has reached the amount in the rule. */
function redeemIfDue({ data, dataOf, country }: RequestContext<Data>) {
  const goal = data.amounts.find(amount => String(amount) === data.rule?.id_item)
  // A rule whose id isn't one of the amounts gets 0 here, and the check for `amount > 0` is what
  // keeps such a rule from redeeming.
  const amount = localAmount(goal ?? 0, country)
  const name = { es: 'Mi saldo', pt: 'Meu saldo', en: 'My balance' }
  // Both sides are in local money. Only the amount of the rule is redeemed, not the whole balance:
  // with a rule of 50 and a balance of 80, `redeem` is called with 50.
  if (amount > 0 && amount <= dataOf(rewards).balance)
    redeem({ data: dataOf(rewards), country }, { event: 'REDEEM_WALLET', name, amount, automatic: true })
}

/**
 * Going through JSON removes the bold tags from a plain string or from all languages of a text at
 * once, and returns a copy, so the option keeps its tags. The text must not be undefined, because
 * `JSON.stringify` then returns no string.
 */
const withoutTags = (text: unknown) => JSON.parse(JSON.stringify(text).replace(/<\/?b>/g, ''))

/**
 * Keeps the other properties of the sample button and replaces only the title. Saving and removing
 * a rule both end with it.
 */
const toHome = {
  ...data.buttons.btn_continue,
  title: { es: 'Volver a mi cashback', pt: 'Voltar ao meu cashback', en: 'Back to my cashback' },
}
const notice = (alert_text: object) => ({ alert_icon: 'picture:action-cashback', alert_text })
const ruleLabel = { es: 'Tu regla', pt: 'Sua regra', en: 'Your rule' }
const path = 'rewards/api/v1/:country/user-auto-redeem'

export const automaticRedeem = feature<Data>(data, {
  // The sample data is spread first, so that the keys after it win. Without a rule, the `amount`
  // tab is selected.
  [`get zeltoPay ${path}/config`]: context => ({
    ...context.data,
    title: { es: 'Redención automática', pt: 'Resgate automático', en: 'Automatic redemption' },
    subtitle: {
      es: '¿Cuándo quieres recibir tu cashback?',
      pt: 'Quando você quer receber seu cashback?',
      en: 'When do you want your cashback?',
    },
    description: {
      es: 'Lo pasamos a tu saldo sin que lo pidas.',
      pt: 'Ele cai no seu saldo sem você precisar pedir.',
      en: 'We’ll move it to your balance automatically.',
    },
    content_tabs_types: context.data.tabs.map(tab => ({
      ...tab,
      selected: tab.id_tab === (context.data.rule?.redeem_type ?? 'amount'),
    })),
    content_list_items: {
      title_config: { es: 'Elige una opción', pt: 'Escolha uma opção', en: 'Choose an option' },
      ...ruleOptions(context),
    },
  }),
  [`get zeltoPay ${path}/overview`]: context => {
    const { data, country, dataOf } = context
    // Comes first, so the request fails with `no_rule` before any progress is calculated.
    const { title_item } = activeRule(context)
    const { balance } = dataOf(rewards)
    const amount = data.amounts.find(amount => String(amount) === data.rule?.id_item)
    // Matters only for a period rule, because an amount rule shows its goal instead of a date.
    const days = data.periods.find(({ id }) => id === data.rule?.id_item)?.days ?? 30
    // Stays undefined for a period rule, and the code below uses that to tell the two kinds apart.
    const goal = amount && localAmount(amount, country)
    return {
      title: { es: 'Redención automática', pt: 'Resgate automático', en: 'Automatic redemption' },
      title_config: withoutTags(title_item),
      title_redeem_list: { es: 'Cashback redimido', pt: 'Cashback resgatado', en: 'Redeemed cashback' },
      current_progress: goal ? Math.min(100, (balance / goal) * 100) : 40,
      first_description: {
        text: { es: 'Cashback disponible', pt: 'Cashback disponível', en: 'Available cashback' },
        value: formatAmount(balance, country),
      },
      second_description: goal
        ? { text: { es: 'Meta', pt: 'Meta', en: 'Goal' }, value: formatAmount(goal, country) }
        : {
            text: { es: 'Próxima redención', pt: 'Próximo resgate', en: 'Next redemption' },
            value: localizedDate(daysFromNow(days * 0.6), { day: 'numeric', month: 'long' }),
          },
      buttons: { btn_update: data.buttons.btn_update, btn_delete: data.buttons.btn_delete },
      modal: data.modal_delete,
      loader_view: data.loader_view,
    }
  },
  [`post zeltoPay ${path}`]: context => {
    const { redeem_type, id_item } = context.body
    // Converted to strings because the option ids are strings: a numeric 50 in the body would
    // otherwise never equal "50".
    saveRule(context, { redeem_type: String(redeem_type), id_item: String(id_item) })
    // Must follow `saveRule`, because it reads the stored rule. It also comes before
    // `redeemIfDue`, so an unknown option throws before any money moves.
    const { title_item } = activeRule(context)
    redeemIfDue(context)
    return {
      alert: notice({
        es: 'Tu cashback llega a <b>tu saldo</b>, sin costo.',
        pt: 'Seu cashback cai no <b>seu saldo</b>, sem custo.',
        en: 'Your cashback goes to <b>your balance</b> at no cost.',
      }),
      btn_continue: toHome,
      title: { es: 'Tu regla está lista', pt: 'Sua regra está pronta', en: 'Your rule is set' },
      image_url: 'picture:ZELPY-REWARDS-REDEEM-CREDITS',
      description: ruleLabel,
      item_config: withoutTags(title_item),
    }
  },
  [`delete zeltoPay ${path}/disable`]: context => {
    // Also succeeds if there was no rule.
    saveRule(context, undefined)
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
        en: 'Automatic redemption is off',
      },
      image_url: 'picture:ZELPY-REWARDS-REDEEM-LIMIT',
      description: ruleLabel,
      status: { es: 'Inactiva', pt: 'Inativa', en: 'Off' },
    }
  },
})
