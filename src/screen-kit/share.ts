import { getCopy } from '../copies/own-copies'
import { showErrorAlert } from '../host-bridge/alerts'
import { callHost, type HostCall } from '../host-bridge/call-host'
import { blockWhileOpening } from '../host-bridge/device'
import { ClipboardRequest, ShareRequest } from '../host-bridge/device-arguments'
import { hostCalls } from '../host-bridge/host-calls'
import type { AnyRecord } from '../records'
import { PageErrorCopies } from './copies'

/** Copies a text to the clipboard. The host then shows `alertInfoMessage`. Never rejects, because an alert reports a failure. */
export const copyToClipboard = (message: string, alertInfoMessage: string) =>
  callHostWithAlert(hostCalls.copyToClipboard, new ClipboardRequest({ message, alertInfoMessage }))

export const share = (message: string) => callHostWithAlert(hostCalls.share, new ShareRequest({ message }))

/** Calls the host. If the call fails, shows an alert instead of rejecting. */
export const callHostWithAlert = <Argument extends AnyRecord>(
  call: HostCall<Argument, undefined>,
  argument: Argument,
) => blockWhileOpening(callHost(call, argument).catch(showGenericError))

export const showGenericError = () => void showErrorAlert(getCopy(PageErrorCopies, 'errorSubtitle'))
