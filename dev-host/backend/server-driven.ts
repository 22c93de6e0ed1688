import { actionSamples } from './action-samples'
import { BackendError, feature, type RequestContext } from './feature'
import { formatAmount, localAmount, roundToCents, withLocalAmounts } from './money'
import { pockets } from './pockets'
import movements from './server-driven/movements.json'
import portuguese from './server-driven/portuguese.json'

type Components = readonly Readonly<Record<string, unknown>>[]

/**
 * Templates of server-driven pages, such as "account-basics/transfer.json". They may contain these placeholders:
 *
 * - `{user}`: the user's name
 * - `{country}`: the country code
 * - `{available}`: the account balance
 * - `{-184.50}`: an amount in Mexican pesos, which is converted to the country's currency and formatted
 * - `{=184.50}`: the same amount as a number, without formatting
 * - `{market}` and `{mx}`: the suffixes "-mx" and "_mx" of route names in Mexico
 * - `{ "movements": 3 }`: the latest three movements
 *
 * A text is either an object with translations, such as `{ "es": "Hoy", "pt": "Hoje" }`, or Spanish with a translation in portuguese.json.
 */
const pages = import.meta.glob<object>(['./server-driven/*/*.json', '!**/gallery/*'], {
  eager: true,
  import: 'default',
})
/** The gallery has a file with samples for each type of component, such as "gallery/cell.json". */
const gallery = import.meta.glob<Components>('./server-driven/gallery/*.json', { eager: true, import: 'default' })
const samples: Readonly<Record<string, Components>> = {
  ...actionSamples,
  ...Object.fromEntries(Object.entries(gallery).map(([file, sample]) => [file.replace(/.*\/|\.json/g, ''), sample])),
}

export const serverDriven = feature(
  country => withLocalAmounts<{ movements: readonly Movement[] }>({ movements }, country),
  {
    'get zeltoPay mobile-api/home/views': context => page('pay-home/generic', context),
    'get homeMx mobile-api/home/views': context => page('pay-home/mexico', context),

    'get|post zeltoPay|accountBasicsMx banking-accounts/sdui/:section/:version/:country/:flow': context => {
      const { section = '', flow = '', country = '' } = context.params
      const sample = samplesOf(flow.replace('gallery-', ''), country)
      return sample ? fillTemplate(sample, context) : page(`${section}/${flow}`, context)
    },

    'post zeltoPay|accountBasicsMx banking-accounts/transfers': ({ data, body: { name, amount }, country, dataOf }) => {
      const account = dataOf(pockets)
      const total = roundToCents(Number(amount) + localAmount(transferFee, country))
      if (total > account.available) throw new BackendError('No tienes saldo suficiente')
      account.available = roundToCents(account.available - total)
      const when = { es: 'Hace un momento', pt: 'Agora mesmo', en: 'Just now' }
      data.movements = [{ name: String(name), when, picture: 'logo-transfer', amount: -total }, ...data.movements]

      const sent = formatAmount(Number(amount), country)
      const message = { es: `Enviaste ${sent} a ${name}`, pt: `Você enviou ${sent} para ${name}`, en: `${sent} sent` }
      const home = country === 'MX' ? 'home_mx/main' : 'home/main'
      const actions = [
        { type: 'mobile-api-toast', data: { message } },
        { type: 'quillmore-navigation', data: { path: home, clean: true } },
      ]
      return { action: { type: 'mobile-api-multiple-actions', data: { params: { actions } } } }
    },

    'post zeltoPay|accountBasicsMx banking-accounts/scheduled-transfers': ({ body: { name, amount }, country }) => ({
      action: {
        type: 'mobile-api-toast',
        data: {
          message: {
            es: `Programamos tu envío de ${formatAmount(Number(amount), country)} a ${name}`,
            pt: `Programamos seu envio de ${formatAmount(Number(amount), country)} para ${name}`,
          },
        },
      },
    }),
  },
)

/** The fee for a transfer in Mexican pesos. The form in account-basics/transfer.json shows the same fee. */
const transferFee = 3.5

interface Movement {
  readonly name: string | object
  readonly when: object
  readonly picture: string
  readonly amount: number
}

function page(name: string, context: RequestContext<object>) {
  const template = pages[`./server-driven/${name}.json`]
  if (!template) throw new BackendError(`There is no page "${name}"`)
  return fillTemplate(template, context)
}

function fillTemplate(template: object, { country, userName = '', dataOf }: RequestContext<object>) {
  const { movements } = dataOf(serverDriven)
  const withMovements = (value: unknown): readonly unknown[] => {
    const { movements: count } = Object(value)
    return count ? movements.slice(0, count).map(movementCell(country)) : [value]
  }
  return JSON.parse(
    JSON.stringify(template, (key, value) => {
      if (Array.isArray(value)) return value.flatMap(withMovements)
      const isTranslated = ['es', 'pt', 'en'].includes(key)
      return portugueseTexts.has(value) && !isTranslated ? { es: value, pt: portugueseTexts.get(value) } : value
    })
      .replaceAll('{user}', userName)
      .replaceAll('{country}', country)
      .replaceAll('{market}', country === 'MX' ? '-mx' : '')
      .replaceAll('{mx}', country === 'MX' ? '_mx' : '')
      .replaceAll('{available}', formatAmount(dataOf(pockets).available, country))
      .replace(/("?)\{=([\d.]+)\}\1/g, (_, _quote, amount) => String(localAmount(Number(amount), country)))
      .replace(/\{(-?[\d.]+)\}/g, (_, amount) => formatAmount(localAmount(Number(amount), country), country)),
  )
}

const portugueseTexts = new Map<unknown, string>(Object.entries(portuguese))

const movementCell =
  (country: string) =>
  ({ name, when, picture, amount }: Movement, index: number, movements: readonly Movement[]) => ({
    type: 'CellComponent',
    id: `movement-${index}`,
    attributes: {
      title_text: name,
      title_text_style: 'caption1',
      subtitle_text: when,
      subtitle_text_color: 'grayContentB',
      left_icon: `picture:${picture}`,
      left_icon_size: 32,
      right_header_text: `${amount > 0 ? '+' : ''}${formatAmount(amount, country)}`,
      right_header_text_style: 'caption1',
      right_header_text_color: amount > 0 ? 'secondaryAccentF' : 'grayContentA',
      has_divider: index < movements.length - 1,
    },
  })

/** Returns a page with all samples of a component type. The page "gallery" links to the pages of all types. */
function samplesOf(name: string, country: string) {
  const sample = samples[name]
  if (sample) return pageWith(name, sample)
  if (name !== 'gallery') return undefined
  return pageWith(
    'Componentes',
    Object.keys(samples).map(name => linkTo(name, country)),
  )
}
const pageWith = (title: string, content: Components) => ({
  type: 'ContainerComponent',
  id: title,
  style: { name: 'whiteContainer' },
  attributes: {},
  toolbar: {
    type: 'ToolbarComponent',
    id: 'toolbar',
    style: { name: 'lightToolbarStyle' },
    attributes: { title, title_text_color: 'grayContentA', support_quillmore_on_back_pressed: true },
  },
  content,
})

const linkTo = (name: string, country: string) => ({
  type: 'CellComponent',
  id: name,
  attributes: { title_text: name, title_text_style: 'caption1' },
  events: [
    {
      action: {
        type: 'quillmore-navigation',
        data: {
          path: `account-basics${country === 'MX' ? '-mx' : ''}/version=1&country=${country}&flow=gallery-${name}`,
          clean: false,
        },
      },
    },
  ],
})
