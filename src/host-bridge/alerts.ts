import { callHost } from './call-host'
import { HostAlert, hostCalls } from './host-calls'

const alert = (alertType: HostAlert['alertType']) => (message: string) =>
  callHost(hostCalls.showAlert, new HostAlert({ message, alertType }))

export const showErrorAlert = alert('error')
export const showInfoAlert = alert('info')
export const showSuccessAlert = alert('success')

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
