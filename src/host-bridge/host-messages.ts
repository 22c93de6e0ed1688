import { boolean, type InferOutput, parseJson, record, type Schema, string, stringifyJson } from '../records'
import { callHost, delay, withCircuitBreaker } from './call-host'
import { handleCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage, MessageFailure } from './host-message'
import { logDebug } from './logger'
import { exitToHost } from './module-state'

export const sendToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? stringifyJson(params) : params }),
  )

/** Requests data from the host app, for example `askHost('getArguments', schema)`. Rejects if there is no valid reply. */
export async function askHost<R extends Schema>(
  messageId: string,
  schema: R,
  params?: object,
): Promise<InferOutput<R>> {
  const reply = await askHostOptional(messageId, schema, params)
  if (reply === undefined) throw new Error('Null arguments received')
  return reply
}

/** Like `askHost`, but resolves to undefined if the host app returns no data. */
export async function askHostOptional<R extends Schema>(messageId: string, schema: R, params?: object) {
  const reply = await withCircuitBreaker(messageId, 15_000, sendToHost(messageId, params))
  if (reply instanceof MessageFailure) throw new Error(reply.message)
  return reply.result === undefined ? undefined : parseJson(schema, reply.result)
}

export const returnToHost = () => sendAndExit('goBack')
export const navigateBackInHost = () => exitWith(() => callHost(hostCalls.navigateBack, undefined))
/** Sends a message to the host app, and returns to it after the reply, or after 2 seconds. */
export const notifyAndNavigateBack = (messageId: string) =>
  exitWith(async () => {
    await Promise.race([sendToHost(messageId), delay(2000)])
    await callHost(hostCalls.navigateBack, undefined)
  })
/** Sends a message after which the host app opens a native screen. */
export const sendAndExit = (messageId: string, params?: string | object) =>
  exitWith(() => sendToHost(messageId, params))

/** Returns to the host app. Resolves after 0.7 to 3 seconds, when a native screen is visible. */
const exitWith = (send: () => Promise<unknown>) =>
  exitToHost(() => Promise.allSettled([Promise.race([send(), delay(3000)]), delay(700)]))

export async function reportChannelIsReady() {
  const step = (name: string) => logDebug(`RouterChannelDatasourceImpl -> reportChannelIsReady -> ${name}`)
  step('before')
  await callHost(hostCalls.reportChannelIsReady, undefined).then(
    () => step('done'),
    () => undefined, // already logged
  )
}

export function onHostMessage(listener: (message: HostMessage) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const listeners = new Set<(message: HostMessage) => void>()

/** The ids of all messages that the host app can send. */
export const pushedMessageIds: readonly string[] = [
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

class RouteRequest extends record('RouteRequest', {
  path: string,
  replace: boolean.default(false),
  clearStack: boolean.default(false),
  args: string.optional(),
}) {}

/** Handles calls from the host app. Ignores unknown methods, because a newer version of the host app may have more. */
export function handleHostCalls(openRoute: (request: RouteRequest) => void) {
  handleCalls('router', (method, argument) => {
    if (method === 'navigateToMethod') {
      openRoute(parseJson(RouteRequest, String(argument)))
    } else if (method === 'platformCustomMessageMethod') {
      const message = parseJson(HostMessage, String(argument))
      for (const listener of [...listeners]) listener(message)
    }
  })
}
