import { callHost } from './call-host'
import { HostAlert, hostCalls } from './host-calls'

const alert = (alertType: HostAlert['alertType']) => (message: string) =>
  callHost(hostCalls.showAlert, new HostAlert({ message, alertType }))

/** The host shows these over the module. */
export const showErrorAlert = alert('error')
export const showInfoAlert = alert('info')
export const showSuccessAlert = alert('success')

/** The host's loading indicator covers the module. */
export const showLoading = () => callHost(hostCalls.showLoading, undefined)
export const hideLoading = () => callHost(hostCalls.hideLoading, undefined)

export async function whileLoading<T>(task: () => Promise<T>): Promise<T> {
  showLoading()
  try {
    return await task()
  } finally {
    hideLoading()
  }
}
