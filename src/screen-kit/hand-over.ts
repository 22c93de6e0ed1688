import { gatedText } from '../copies/gated-copies'
import { showErrorAlert } from '../host-bridge/alerts'
import { callHost, type HostCall } from '../host-bridge/call-host'
import { waitUntilCovered } from '../host-bridge/device'
import { ClipboardRequest, ShareRequest } from '../host-bridge/device-arguments'
import { hostCalls } from '../host-bridge/host-calls'
import type { AnyRecord } from '../records'
import { FailureCopies } from './copies'

/** The host says `alertInfoMessage` when it has copied the text. */
export const copyToClipboard = (message: string, alertInfoMessage: string) =>
  handOver(hostCalls.copyToClipboard, new ClipboardRequest({ message, alertInfoMessage }))

export const share = (message: string) => handOver(hostCalls.share, new ShareRequest({ message }))

/** Gives the phone what the user wants to keep or send. Who isn't told of a refusal pastes the number of last time. */
export const handOver = <Argument extends AnyRecord>(call: HostCall<Argument, undefined>, argument: Argument) =>
  waitUntilCovered(callHost(call, argument).catch(tellFailure))

export const tellFailure = () => void showErrorAlert(gatedText(FailureCopies, 'errorSubtitle'))
