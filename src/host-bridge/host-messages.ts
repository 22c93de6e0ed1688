import { boolean, type InferOutput, parseJson, record, type Schema, string, stringifyJson } from '../records'
import { callHost, delay, withCircuitBreaker } from './call-host'
import { handleCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage, MessageFailure } from './host-message'
import { logDebug } from './logger'
import { exitToHost } from './module-state'

/** Sends a message to the host. A record in `params` is serialized as JSON. */
export const sendToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? stringifyJson(params) : params }),
  )

/**
 * Requests data from the host, such as "getArguments" for the arguments of the flow that it has opened. Rejects when the host
 * returns an error or no data, times out, or returns data that doesn't match the schema.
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

/** Like `askHost`, but resolves to undefined when the host has no data. */
export async function askHostOptional<R extends Schema>(messageId: string, schema: R, params?: object) {
  const reply = await withCircuitBreaker(messageId, 15_000, sendToHost(messageId, params))
  if (reply instanceof MessageFailure) throw new Error(reply.message)
  return reply.result === undefined ? undefined : parseJson(schema, reply.result)
}

/** Leaves the module for the screen from which the host opened it. */
export const returnToHost = () => sendAndExit('goBack')
export const navigateBackInHost = () => exitWith(() => callHost(hostCalls.navigateBack, undefined))
/** Returns to the host's previous screen, after a message that reports the result of the flow. Waits at most 2 seconds for its reply. */
export const notifyAndNavigateBack = (messageId: string) =>
  exitWith(async () => {
    await Promise.race([sendToHost(messageId), delay(2000)])
    await callHost(hostCalls.navigateBack, undefined)
  })
/** Leaves the module for the screen that the host opens after this message. */
export const sendAndExit = (messageId: string, params?: string | object) =>
  exitWith(() => sendToHost(messageId, params))

/** Resolves after 700 ms at the earliest, because the host needs time to cover the module, and after 3 seconds at the latest. */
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

/** Subscribes to the messages that the host pushes, and returns a function that unsubscribes. Messages aren't buffered. */
export function onHostMessage(listener: (message: HostMessage) => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const listeners = new Set<(message: HostMessage) => void>()

/** Messages that the host sends on its own, not in reply to the module. */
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

/** The host gets an error for an invalid argument. Unknown methods are ignored, so that newer hosts keep working. */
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
