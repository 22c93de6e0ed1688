import { useId } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { usePress } from '../../../design-system/press/use-press'
import { DsCheckbox } from '../../../design-system/selection/ds-checkbox'
import { blockWhileOpening, openExternalUrl } from '../../../host-bridge/device'
import { url } from '../../../host-bridge/url'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { PocketsPersonalizationModuleCopies } from '../copies'
import styles from './terms-checkbox.module.css'

interface Props {
  accepted: boolean
  onChange: (accepted: boolean) => void
}

/** A checkbox to accept the terms. The bold words of its label open the terms. */
export function TermsCheckbox({ accepted, onChange }: Props) {
  const { termsAndConditions } = useCopy(PocketsPersonalizationModuleCopies)
  const { user } = usePage()
  const checkboxId = useId()
  const parts = termsAndConditions.split(/<\/?b>/) // every second part is bold

  const openTerms = usePress(() =>
    blockWhileOpening(
      openExternalUrl(url`kyc/mobile/api/v1/CO/approval-requirements/TERMS_AND_CONDITIONS_POCKETS?user_id=${user?.id}`),
    ),
  )

  return (
    <div className={styles.terms}>
      <DsCheckbox id={checkboxId} checked={accepted} onChange={onChange} label={parts.join('')} />
      <p>
        {Array.from(parts.entries(), ([index, text]) =>
          index % 2 === 1 ? (
            <button key={index} type="button" onClick={openTerms}>
              {text}
            </button>
          ) : (
            <label key={index} htmlFor={checkboxId} aria-hidden="true">
              {text}
            </label>
          ),
        )}
      </p>
    </div>
  )
}
