import { callHost } from './call-host'
import { HostAlert, hostCalls } from './host-calls'

export const showErrorAlert = (message: string) => showAlert('error', message)
export const showInfoAlert = (message: string) => showAlert('info', message)
export const showSuccessAlert = (message: string) => showAlert('success', message)

const showAlert = (alertType: HostAlert['alertType'], message: string) =>
  callHost(hostCalls.showAlert, new HostAlert({ message, alertType }))

/** Joins the parts of an alert, such as "Luz · $599 · Aprobado". Empty parts are omitted. */
export const joinTexts = (...texts: readonly (string | undefined)[]) => texts.filter(Boolean).join(' · ')

/** Reports the result of a payment after its page has closed. */
export const showResultAlert = (isSuccess: boolean, ...texts: readonly (string | undefined)[]) =>
  showAlert(isSuccess ? 'success' : 'error', joinTexts(...texts))

export const showLoading = () => callHost(hostCalls.showLoading, undefined)
export const hideLoading = () => callHost(hostCalls.hideLoading, undefined)

export async function withLoadingIndicator<T>(task: () => Promise<T>): Promise<T> {
  showLoading()
  try {
    return await task()
  } finally {
    hideLoading()
  }
}
