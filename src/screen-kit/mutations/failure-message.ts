import { getCopy } from '../../copies/gated-copies'
import { errorMessage } from '../../host-bridge/request-errors'
import { MutationCopies } from '../copies'
import type { FailedMutation } from './mutation'

type Failure = Pick<FailedMutation, 'state' | 'error'>

/** The error message for the user: the backend's own, or else the fallback. For an `unknown` result, it asks to check before a retry. */
export const failureMessage = (failure: Failure, fallback: string) =>
  customFailureMessage(failure, errorMessage(failure.error, fallback))

/** Like `failureMessage`, but a rejected mutation always shows the given message. */
export function customFailureMessage({ state, error }: Failure, rejectedMessage: string): string {
  if (state === 'rejected') return rejectedMessage
  const backendMessage = errorMessage(error, '').replace(/(?<![.\s])[.\s]+$/, '')
  return [backendMessage, getCopy(MutationCopies, 'unknown')].filter(text => text !== '').join('. ')
}
