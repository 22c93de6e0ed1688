/*
 * Shows sample missions in a carousel, in tabs and on a details page, and lets the user accept
 * them. A mission is just a number, and its status isn't stored with it but derived from the
 * `accepted` and `done` lists. Each view looks up its texts and its status by that number, so
 * accepting a mission changes all of them at once.
 */
import { feature, type RequestContext } from './feature'
import { paginate } from './paginate'
import data from './rewards-missions.json'
import { sampleAt } from './sample-at'

type Missions = typeof data

/**
 * The keys are the statuses that `stateOf` returns. They are also the tab ids, so the three must
 * stay the same.
 */
const states = {
  open: { es: 'Nueva', pt: 'Nova', en: 'New' },
  accepted: { es: 'Aceptada', pt: 'Aceita', en: 'Accepted' },
  done: { es: 'Completada', pt: 'Concluída', en: 'Completed' },
}

/**
 * `done` is checked first, so a mission that is in both lists counts as completed. One that is in
 * neither is open.
 */
const stateOf = ({ accepted, done }: Missions, id: number) =>
  done.includes(id) ? 'done' : accepted.includes(id) ? 'accepted' : 'open'

/**
 * Ids start at 1, so a count of 3 gives 1, 2 and 3, and 0 stays free for the "coming soon" card.
 * Each call returns a new array, which the carousel can therefore sort in place.
 */
const ids = ({ count }: Missions) => Array.from(Array(count).keys(), number => number + 1)

const strongColor = 'foundationPrimaryB'
/**
 * Builds the status label for the carousel and the details page. Open missions get their own text
 * color, and the other two statuses share one.
 */
const tagOf = (data: Missions, id: number) => {
  const state = stateOf(data, id)
  const background = { open: 'foundationBrandB', accepted: 'foundationPositive', done: 'coreGraysContentD' }[state]
  return {
    text: states[state],
    text_color: state === 'open' ? 'foundationPrimaryA' : strongColor,
    background_color: background,
  }
}

/** Returns the details of a mission, with a button that depends on its status. */
function detailOf({ data, params }: Pick<RequestContext<Missions>, 'data' | 'params'>) {
  // The id is text in the route, but the status lists contain numbers, and `includes` doesn't
  // convert between them.
  const id = Number(params.id)
  // `rowOf` and `cardOf` pass the same id to `sampleAt`, so a mission has the same title and
  // reward in each view.
  const { title, reward, picture } = sampleAt(data.samples, id)
  // One button for each status, picked at the end by `stateOf`. The button of an accepted mission
  // has no action.
  const buttons = {
    open: {
      text: { es: 'Aceptar la misión', pt: 'Aceitar a missão', en: 'Accept the mission' },
      action: 'missionAccepted',
    },
    accepted: { text: { es: 'Entendido', pt: 'Entendi', en: 'Got it' } },
    done: {
      text: { es: 'Ya la completaste', pt: 'Você já concluiu', en: 'Completed' },
      action: 'disabled',
    },
  }
  return {
    image_url: `picture:${picture}`,
    tag: tagOf(data, id),
    content: [
      {
        title: {
          first_line_text: title,
          first_line_text_color: strongColor,
          second_line_text: reward,
          second_line_text_color: 'foundationBrandB',
          icon_url: 'picture:action-cashback',
        },
        description: {
          es: 'Acepta la misión y complétala <b>antes de fin de mes</b>.',
          pt: 'Aceite a missão e conclua <b>antes do fim do mês</b>.',
          en: 'Accept the mission and complete it <b>before the end of the month</b>.',
        },
      },
      {
        title: {
          first_line_text: { es: 'Cómo se hace', pt: 'Como funciona', en: 'How it works' },
          first_line_text_color: strongColor,
        },
        steps: [
          { es: 'Acepta la misión', pt: 'Aceite a missão', en: 'Accept the mission' },
          {
            es: 'Paga con tu <b>ZeltoCard</b>',
            pt: 'Pague com seu <b>ZeltoCard</b>',
            en: 'Pay with your <b>ZeltoCard</b>',
          },
          { es: 'Recibe tu cashback', pt: 'Receba seu cashback', en: 'Get your cashback' },
        ].map((text, index) => ({
          text,
          text_color: strongColor,
          icon_url: `picture:action-${['statement', 'card', 'cashback'][index]}`,
        })),
        footer: {
          es: 'El cashback llega <b>en 5 días</b>.',
          pt: 'O cashback chega <b>em até 5 dias</b>.',
          en: 'You’ll get your cashback <b>within 5 days</b>.',
        },
      },
    ],
    button: buttons[stateOf(data, id)],
  }
}

/**
 * Builds a row for the list in a tab. It has no status label, because a tab contains missions of a
 * single status.
 */
function rowOf(data: Missions, id: number) {
  const { title, reward, logo } = sampleAt(data.samples, id)
  return {
    id,
    title,
    logo: `picture:${logo}`,
    icon_arrow: '',
    description: reward,
    style: { title_color: strongColor, description_color: 'coreGraysContentB' },
  }
}

/**
 * Builds a carousel card. It does carry a status label, because the carousel mixes statuses: it
 * moves completed missions to the end and then keeps the first four. With missions 1 to 5 and 2
 * completed, it shows 1, 3, 4 and 5.
 */
function cardOf(data: Missions, id: number) {
  const { title, reward, picture, color } = sampleAt(data.samples, id)
  return {
    id,
    background_color: color,
    title: { text: title, text_color: strongColor },
    is_empty_state: false,
    image_url: `picture:${picture}`,
    description: { text: reward, text_color: strongColor },
    button: {
      text: { es: 'Ver', pt: 'Ver', en: 'View' },
      text_color: strongColor,
      background_color: 'foundationPrimaryA',
    },
    tag: tagOf(data, id),
  }
}

/** Missions that earn cashback. The carousel, the list and the details of a mission show the same status. */
export const missions = feature<Missions>(data, {
  'get zeltoPay rewards/api/v1/:country/missions/carousel': ({ data }) => ({
    missions_carousel_title: { es: 'Misiones para ti', pt: 'Missões para você', en: 'Missions for you' },
    see_more_text: { es: 'Ver todas', pt: 'Ver todas', en: 'See all' },
    missions: [
      ...ids(data)
        .sort((a, b) => Number(data.done.includes(a)) - Number(data.done.includes(b)))
        .slice(0, 4)
        .map(id => cardOf(data, id)),
      {
        id: 0,
        background_color: 'foundationPrimaryA',
        border_color: 'coreGraysContentD',
        title: {
          text: {
            es: '<b>Pronto</b> habrá más misiones',
            pt: '<b>Em breve</b>, mais missões',
            en: '<b>Coming soon:</b> more missions',
          },
          text_color: strongColor,
        },
        is_empty_state: true,
      },
    ],
  }),
  'get zeltoPay rewards/api/v1/:country/missions/tabs': () => ({
    title: { es: 'Misiones', pt: 'Missões', en: 'Missions' },
    content_tabs: [
      { title_tab: { es: 'Nuevas', pt: 'Novas', en: 'New' }, tab_id: 'open' },
      { title_tab: { es: 'Aceptadas', pt: 'Aceitas', en: 'Accepted' }, tab_id: 'accepted' },
      { title_tab: { es: 'Completadas', pt: 'Concluídas', en: 'Completed' }, tab_id: 'done' },
    ],
  }),
  'get zeltoPay rewards/api/v1/:country/missions/accepted/:id': ({ data, params }) => {
    const id = Number(params.id)
    // Only an open mission is added, so accepting twice creates no duplicate, and a completed
    // mission stays completed.
    if (stateOf(data, id) === 'open') data.accepted.push(id)
    // Built after the change, so the label and button in the response already show the new status.
    return detailOf({ data, params })
  },
  /** Returns one mission, or a page of the missions in a tab if the query contains `pageSize`. */
  'get zeltoPay rewards/api/v1/:country/missions/:id': ({ data, params, query }) => {
    // The same route serves two requests, and `:id` means something different in each: a mission
    // number without `pageSize`, and a tab id such as `accepted` with it.
    if (!query.has('pageSize')) return detailOf({ data, params })
    // Filtering comes before paging, so that pages are cut from the missions of this tab alone. An
    // unknown tab id matches no status and gives an empty list.
    const page = paginate(
      ids(data).filter(id => stateOf(data, id) === params.id),
      query,
    )
    // Replaces the ids in `content` with rows and keeps the other paging fields.
    return { ...page, content: page.content.map(id => rowOf(data, id)) }
  },
})
