import { boolean, type InferOutput, parseJson, record, type Schema, string, stringifyJson } from '../records'
import { callHost, delay, withCircuitBreaker } from './call-host'
import { handleCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage, MessageFailure } from './host-message'
import { logDebug } from './logger'
import { exitToHost } from './module-state'

/** Sends a message to the host, and resolves to its reply. If `params` is an object, it is serialized as JSON. */
export const sendToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? stringifyJson(params) : params }),
  )

/**
 * Requests data from the host. For example, "getArguments" returns the arguments of the flow that the host has opened. Rejects if the host
 * returns an error, no data, or data that doesn't match the schema, and after a timeout.
 */
export async function askHost<R extends Schema>(
  messageId: string,
  schema: R,
  params?: object,
): Promise<InferOutput<R>> {
  const reply = await askHostOptional(messageId, schema, params)
  if (reply === undefined) throw new Error('Null arguments received')
  return reply
}

/** Like `askHost`, but resolves to undefined if the host returns no data. */
export async function askHostOptional<R extends Schema>(messageId: string, schema: R, params?: object) {
  const reply = await withCircuitBreaker(messageId, 15_000, sendToHost(messageId, params))
  if (reply instanceof MessageFailure) throw new Error(reply.message)
  return reply.result === undefined ? undefined : parseJson(schema, reply.result)
}

/** Leaves the module, and returns to the screen from which the host opened it. */
export const returnToHost = () => sendAndExit('goBack')
export const navigateBackInHost = () => exitWith(() => callHost(hostCalls.navigateBack, undefined))
/** Reports the result of a flow to the host, and then returns to the host's previous screen. Waits at most 2 seconds for a reply. */
export const notifyAndNavigateBack = (messageId: string) =>
  exitWith(async () => {
    await Promise.race([sendToHost(messageId), delay(2000)])
    await callHost(hostCalls.navigateBack, undefined)
  })
/** Leaves the module by sending a message that makes the host open another screen. */
export const sendAndExit = (messageId: string, params?: string | object) =>
  exitWith(() => sendToHost(messageId, params))

/** Leaves the module by calling `send`. Resolves after 0.7 to 3 seconds, when the host has covered the module with another screen. */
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

/** Subscribes to messages of the host, and returns a function that unsubscribes. Earlier messages aren't delivered. */
export function onHostMessage(listener: (message: HostMessage) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const listeners = new Set<(message: HostMessage) => void>()

/** The ids of all messages that the host sends on its own, not as replies. */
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

/** Handles the host's calls. Unknown methods are ignored, because newer hosts may have more of them. */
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
