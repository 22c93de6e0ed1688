import type { CopyTexts } from '../../copies/define-copies'
import type { PocketsCommonErrorCopies } from './copies'

/** Returns an error text without a reason, such as "We couldn't create your pocket. Please try again." */
export const generalErrorText = (
  copy: CopyTexts<typeof PocketsCommonErrorCopies>,
  phrase: 'phraseCreationPocket' | 'phraseCustomizationPocket' | 'phraseDeletePocket',
  isFinal: boolean,
) => (isFinal ? copy.persistSubtitle : copy.retrySubtitle).replaceAll('__PHRASE__', () => copy[phrase])
