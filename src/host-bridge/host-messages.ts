import { flag, readJson, record, text } from '../records'
import { callHost } from './call-host'
import { answerCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage } from './host-message'
import { logDebug } from './logger'

/** Sends a message to the host. `params` is a text, or a record that is sent as its JSON text. */
export const sendToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? JSON.stringify(params) : params }),
  )

/** Leaves the module: the host shows what stood before it. */
export const leaveToHost = () => sendToHost('goBack')
export const navigateBackInHost = () => callHost(hostCalls.navigateBack, undefined)

export async function reportChannelIsReady() {
  const step = (name: string) => logDebug(`RouterChannelDatasourceImpl -> reportChannelIsReady -> ${name}`)
  step('before')
  await callHost(hostCalls.reportChannelIsReady, undefined).then(
    () => step('done'),
    () => undefined, // logged already
  )
}

/** Hears each message that the host pushes, until the returned function is called. Unheard messages are lost. */
export function onHostMessage(listener: (message: HostMessage) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const listeners = new Set<(message: HostMessage) => void>()

/** The host's request to open a route. */
class RouteRequest extends record('RouteRequest', {
  path: text,
  replace: flag.or(false),
  clearStack: flag.or(false),
  args: text.optional(),
}) {}

/** Answers the host's calls into the module. A bad argument fails back to the host. */
export function answerHost(openRoute: (request: RouteRequest) => void) {
  answerCalls('router', (method, argument) => {
    if (method === 'navigateToMethod') openRoute(readJson(RouteRequest, String(argument)))
    if (method === 'platformCustomMessageMethod') {
      const message = readJson(HostMessage, String(argument))
      for (const listener of [...listeners]) listener(message)
    }
  })
}
