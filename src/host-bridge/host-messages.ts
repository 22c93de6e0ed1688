import { flag, type Readable, type ReadBy, readJson, record, text, writeJson } from '../records'
import { after, callHost, promptly } from './call-host'
import { answerCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage, MessageFailure } from './host-message'
import { logDebug } from './logger'
import { depart } from './presence'

/** Sends a message to the host. `params` is a text, or a record that is sent as its JSON text. */
export const sendToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? writeJson(params) : params }),
  )

/**
 * Asks the host for what it knows about the flow that it has opened, such as "getArguments". Fails when the host refuses, has
 * no answer, stays silent, or says what `readable` doesn't read.
 */
export async function askHost<R extends Readable>(messageId: string, readable: R, params?: object): Promise<ReadBy<R>> {
  const answer = await askHostIfAny(messageId, readable, params)
  if (answer === undefined) throw new Error('Null arguments received')
  return answer
}

/** The same where the host may have nothing to say. */
export async function askHostIfAny<R extends Readable>(messageId: string, readable: R, params?: object) {
  const answer = await promptly(messageId, 15_000, sendToHost(messageId, params))
  if (answer instanceof MessageFailure) throw new Error(answer.message)
  return answer.result === undefined ? undefined : readJson(readable, answer.result)
}

/** Leaves the module: the host shows what stood before it. */
export const leaveToHost = () => sendLeaving('goBack')
export const navigateBackInHost = () => leaving(() => callHost(hostCalls.navigateBack, undefined))
/** The same once the host has taken in how the flow has ended. Its silence doesn't hold the user. */
export const navigateBackAfter = (messageId: string) =>
  leaving(async () => {
    await Promise.race([sendToHost(messageId), after(2000)])
    await callHost(hostCalls.navigateBack, undefined)
  })
/** A message after which the host takes over. */
export const sendLeaving = (messageId: string, params?: string | object) => leaving(() => sendToHost(messageId, params))

/** The host takes a moment to cover the module, and may refuse, or never answer. */
const leaving = (send: () => Promise<unknown>) =>
  depart(() => Promise.allSettled([Promise.race([send(), after(3000)]), after(700)]))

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

/** What the host says of itself, and which screens react to. */
export const pushedMessages: readonly string[] = [
  'reloadSdui',
  'softToken',
  'isFeatureCatalogEnabled',
  'showSupportChatBubble',
  'hideSupportChatBubble',
  'cashbackReloadHome',
  'reloadCashWithdrawal',
  'goToTransactionConfirmation',
  'authenticationResult',
  'authenticationResultMx',
  'updateAdress',
  'updateSlots',
]

/** The host's request to open a route. */
class RouteRequest extends record('RouteRequest', {
  path: text,
  replace: flag.or(false),
  clearStack: flag.or(false),
  args: text.optional(),
}) {}

/** Answers the host's calls into the module. A bad argument fails back to the host; a method of tomorrow does nothing. */
export function answerHost(openRoute: (request: RouteRequest) => void) {
  answerCalls('router', (method, argument) => {
    if (method === 'navigateToMethod') {
      openRoute(readJson(RouteRequest, String(argument)))
    } else if (method === 'platformCustomMessageMethod') {
      const message = readJson(HostMessage, String(argument))
      for (const listener of [...listeners]) listener(message)
    }
  })
}
