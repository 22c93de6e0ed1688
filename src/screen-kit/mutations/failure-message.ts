import { getCopy } from '../../copies/own-copies'
import { errorMessage } from '../../host-bridge/request-errors'
import { MutationCopies } from '../copies'
import type { FailedMutation } from './mutation'

type Failure = Pick<FailedMutation, 'state' | 'error'>

/** Returns the error message of a failed mutation. If the result is `unknown`, the message asks the user to check before retrying. */
export const failureMessage = (failure: Failure, fallback: string) =>
  customFailureMessage(failure, errorMessage(failure.error, fallback))

/** Like `failureMessage`, but returns `rejectedMessage` if the backend has rejected the request. */
export function customFailureMessage({ state, error }: Failure, rejectedMessage: string): string {
  if (state === 'rejected') return rejectedMessage
  const backendMessage = errorMessage(error, '').replace(/(?<![.\s])[.\s]+$/, '') // without the final period
  return [backendMessage, getCopy(MutationCopies, 'unknown')].filter(text => text !== '').join('. ')
}
