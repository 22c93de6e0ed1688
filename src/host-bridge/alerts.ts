import { callHost } from './call-host'
import { HostAlert, hostCalls } from './host-calls'

const alert = (alertType: HostAlert['alertType']) => (message: string) =>
  callHost(hostCalls.showAlert, new HostAlert({ message, alertType }))

/** The host shows these over the module. */
export const showErrorAlert = alert('error')
export const showInfoAlert = alert('info')
export const showSuccessAlert = alert('success')

/** Covers the module with the host's loading indicator while a task runs. */
export async function whileLoading<T>(task: () => Promise<T>): Promise<T> {
  callHost(hostCalls.showLoading, undefined)
  try {
    return await task()
  } finally {
    callHost(hostCalls.hideLoading, undefined)
  }
}
