/*
 * Turns two JSON files of named actions into list items, and simulates the backend replies for
 * them. Each entry becomes a title and an action, which `rows` wraps in a cell whose press event
 * carries the action.
 */
import { feature } from './feature'
import actions from './server-driven/actions.json'
import nativeActions from './server-driven/native-actions.json'

/** Returns a list item for each action. Its title describes the effect of the action, and a press runs it. */
const rows = (actions: readonly (readonly [title: string, action: object])[]) =>
  actions.map(([title, action]) => ({
    type: 'CellComponent',
    id: title,
    attributes: { title_text: title, subtitle_text: nameOf(action), subtitle_text_color: 'grayContentB' },
    events: [{ action }],
  }))

/**
 * Native actions share one type, so their `action_name` is shown instead. `rows` already runs
 * while `actionSamples` is created, so this constant must stay above it.
 */
const nameOf = (action: { type?: string; data?: { action_name?: string } }) =>
  action.type === 'mobile-api-native' ? action.data?.action_name : action.type

/**
 * The JSON of native actions holds only the `data` part, so the common type is added here.
 */
export const actionSamples = {
  actions: rows(Object.entries(actions)),
  'native-actions': rows(
    Object.entries(nativeActions).map(([title, data]) => [title, { type: 'mobile-api-native', data }]),
  ),
}

/**
 * `message` holds translations, from which the backend picks one when it serializes the event.
 */
const toast = (message: object) => ({ action: { type: 'mobile-api-toast', data: { message } } })

/** The backend routes and realtime topics that the sample actions use. */
export const actionResponses = feature(
  {},
  {
    'post zeltoPay banking-accounts/sdui/*/cards/activate': () => ({}),
    'post zeltoPay|accountBasicsMx banking-accounts/payments': () => ({ path: 'payments/1' }),
    'get zeltoPay|accountBasicsMx banking-accounts/rates': () => ({
      content: [
        {
          type: 'LabelComponent',
          id: 'year',
          attributes: {
            text: { es: 'Tasa anual', pt: 'Taxa anual' },
            value: '12 %',
            left_margin: 16,
            right_margin: 16,
          },
        },
      ],
    }),
  },
  {
    'payments/:id': () => [
      { state: 'PENDING' },
      { state: 'SUCCESS', params: toast({ es: 'Pago recibido', pt: 'Pagamento recebido' }) },
    ],
  },
)
