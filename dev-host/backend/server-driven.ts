import { AmountFormatter } from '../../src/design-system/money/amount-formatter'
import { countryForCode } from '../../src/host-bridge/country'
import { feature, type Question, Refusal } from './feature'
import { pockets } from './pockets'

type Components = readonly Readonly<Record<string, unknown>>[]

/**
 * Whole pages, "account-basics/transfer.json", and samples of each type of component, "gallery/cell.json": a file is all it
 * takes. Their texts hold places for what differs: "{user}" and "{country}", "{available}" for the balance, and
 * "{-184.50}" for an amount in the country's money.
 */
const pages = import.meta.glob<object>(['./server-driven/*/*.json', '!**/gallery/*'], {
  eager: true,
  import: 'default',
})
const samples = import.meta.glob<Components>('./server-driven/gallery/*.json', { eager: true, import: 'default' })
const sampleNames = Object.keys(samples).map(file => file.replace(/.*\/|\.json/g, ''))

export const serverDriven = feature(
  {},
  {
    'get zeltoPay mobile-api/home/views': question => page('pay-home/generic', question),
    'get homeMx mobile-api/home/views': question => page('pay-home/mexico', question),

    'get|post zeltoPay|accountBasicsMx banking-accounts/sdui/:section/:version/:country/:flow': question => {
      const { section = '', flow = '', country = '' } = question.path
      const sample = samplesOf(flow.replace('gallery-', ''), country)
      return sample ?? page(`${section}/${flow}`, question)
    },

    'post zeltoPay banking-accounts/transfers': ({ body }) => ({
      action: { type: 'mobile-api-toast', data: { message: `Enviaste dinero a ${body.name}` } },
    }),
  },
)

function page(name: string, { country, userName = '', dataOf }: Question<object>) {
  const found = pages[`./server-driven/${name}.json`]
  if (!found) throw new Refusal(`There is no page "${name}"`)
  const money = (amount: number) => AmountFormatter(amount, countryForCode(country).currency)
  return JSON.parse(
    JSON.stringify(found)
      .replaceAll('{user}', userName)
      .replaceAll('{country}', country)
      .replaceAll('{available}', money(dataOf(pockets).available))
      .replace(/\{(-?[\d.]+)\}/g, (_, amount) => money(Number(amount))),
  )
}

/** The samples of one type, or links to all of them. */
function samplesOf(name: string, country: string) {
  const sample = samples[`./server-driven/gallery/${name}.json`]
  if (sample) return pageWith(name, sample)
  if (name !== 'gallery') return undefined
  return pageWith(
    'Componentes',
    sampleNames.map(name => linkTo(name, country)),
  )
}
const pageWith = (title: string, content: Components) => ({
  type: 'ContainerComponent',
  id: title,
  style: { name: 'whiteContainer' },
  attributes: {},
  toolbar: { type: 'ToolbarComponent', id: 'toolbar', style: { name: 'lightToolbarStyle' }, attributes: { title } },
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
