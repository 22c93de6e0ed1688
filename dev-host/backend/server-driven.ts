import { pictureByName } from '../pictures'
import { feature, Refusal } from './feature'

type Components = readonly Readonly<Record<string, unknown>>[]

/** Whole pages, "home.json", and samples of each type of component, "gallery/cell.json": a file is all it takes. */
const pages = import.meta.glob<object>('./server-driven/*.json', { eager: true, import: 'default' })
const samples = import.meta.glob<Components>('./server-driven/gallery/*.json', { eager: true, import: 'default' })
const sampleNames = Object.keys(samples).map(file => file.replace(/.*\/|\.json/g, ''))

export const serverDriven = feature(
  {},
  {
    'get|post zeltoPay|accountBasicsMx banking-accounts/sdui/:section/:version/:country/:flow': ({ path }) => {
      const { flow = '', country = '' } = path
      const page = pageOf(flow, country)
      if (!page) throw new Refusal(`There is no page "${flow}"`)
      return withPictures(page)
    },

    'post zeltoPay banking-accounts/transfers': ({ body }) => ({
      action: { type: 'mobile-api-toast', data: { message: `Enviaste dinero a ${body.name}` } },
    }),
  },
)

/** The page of a flow: "home", "gallery", or the samples of one type, "gallery-cell". */
function pageOf(flow: string, country: string) {
  const name = flow.replace('gallery-', '')
  const sample = samples[`./server-driven/gallery/${name}.json`]
  if (sample) return pageWith(name, sample)
  if (flow === 'gallery')
    return pageWith(
      'Componentes',
      sampleNames.map(name => linkTo(name, country)),
    )
  return pages[`./server-driven/${flow}.json`]
}

/** The files name a picture as "picture:action-card". */
const withPictures = (page: object) =>
  JSON.parse(JSON.stringify(page).replace(/"picture:([\w-]+)"/g, (_, name) => JSON.stringify(pictureByName(name))))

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
