import { boolean, type InferOutput, parseJson, record, type Schema, string, stringifyJson } from '../records'
import { callHost, delay, withCircuitBreaker } from './call-host'
import { handleCalls } from './connection'
import { hostCalls } from './host-calls'
import { HostMessage, MessageFailure } from './host-message'
import { logDebug } from './logger'
import { exitToHost } from './module-state'
import type { SentMessageId } from './sent-message-ids'

export const sendToHost = (messageId: SentMessageId, params?: string | object) => forwardToHost(messageId, params)

/** Sends a message whose id comes from the backend. */
export const forwardToHost = (messageId: string, params?: string | object) =>
  callHost(
    hostCalls.customMessage,
    new HostMessage({ messageId, params: typeof params === 'object' ? stringifyJson(params) : params }),
  )

/** Requests data from the host, for example `askHost('getArguments', schema)`. Rejects if there is no valid reply. */
export async function askHost<R extends Schema>(
  messageId: SentMessageId,
  schema: R,
  params?: object,
): Promise<InferOutput<R>> {
  const reply = await askHostOptional(messageId, schema, params)
  if (reply === undefined) throw new Error('Null arguments received')
  return reply
}

/** Like `askHost`, but resolves to undefined if the host returns no data. */
export async function askHostOptional<R extends Schema>(messageId: SentMessageId, schema: R, params?: object) {
  const reply = await withCircuitBreaker(messageId, 15_000, sendToHost(messageId, params))
  if (reply instanceof MessageFailure) throw new Error(reply.message)
  return reply.result === undefined ? undefined : parseJson(schema, reply.result)
}

/** How the module returns to the host. */
export interface HostExit {
  /** The message that tells the host to hide the module. Default: "goBack". */
  readonly message?: SentMessageId
  readonly params?: object
  /** Uses the host's own back navigation instead. If there is a `message`, it is sent first. */
  readonly hostBack?: boolean
}

/** Returns to the host. Resolves after 0.7 to 3 seconds, when a native screen is visible. */
export function returnToHost({ message, params, hostBack }: HostExit = {}) {
  const hideModule = async () => {
    if (!hostBack) return sendToHost(message ?? 'goBack', params)
    if (message) await Promise.race([sendToHost(message, params), delay(2000)])
    return callHost(hostCalls.navigateBack, undefined)
  }
  return exitToHost(() => Promise.allSettled([Promise.race([hideModule(), delay(3000)]), delay(700)]))
}

export async function reportChannelIsReady() {
  const step = (name: string) => logDebug(`RouterChannelDatasourceImpl -> reportChannelIsReady -> ${name}`)
  step('before')
  await callHost(hostCalls.reportChannelIsReady, undefined).then(
    () => step('done'),
    () => undefined, // already logged
  )
}

/** If the listener returns a function, it is called after all other listeners. If one throws an error, the host receives it. */
export function onHostMessage(listener: (message: HostMessage) => unknown) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const listeners = new Set<(message: HostMessage) => unknown>()

function notifyListeners(message: HostMessage) {
  const errors: unknown[] = []
  const call = (run: () => unknown) => {
    try {
      return run()
    } catch (error) {
      errors.push(error)
      return undefined
    }
  }
  const results = [...listeners].map(listener => call(() => listener(message)))
  for (const result of results) if (typeof result === 'function') call(() => result())
  if (errors.length > 0) throw errors[0]
}

/** The ids of all messages that the host can send. */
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

/** Handles calls from the host. Ignores unknown methods, because a newer version of the host may have more. */
export function handleHostCalls(openRoute: (request: RouteRequest) => void) {
  handleCalls('router', (method, argument) => {
    if (method === 'navigateToMethod') {
      openRoute(parseJson(RouteRequest, String(argument)))
    } else if (method === 'platformCustomMessageMethod') {
      notifyListeners(parseJson(HostMessage, String(argument)))
    }
  })
}
