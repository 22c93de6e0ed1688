import { useId } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { PocketsPersonalizationModuleCopies } from '../copies'
import type { PocketType } from '../records'
import styles from './purpose-choice.module.css'

interface Props {
  type: PocketType
  onChange: (type: PocketType) => void
}

export function PurposeChoice({ type, onChange }: Props) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const group = useId()
  const purposes = [
    { purpose: 'savings', text: copy.saveUsagge, imageId: 'ZELPY-POCKET-USAGE-SAVINGS' },
    { purpose: 'other', text: copy.otherUsagger, imageId: 'ZELPY-POCKET-USAGE-OTHER' },
  ] as const

  return (
    <fieldset className={styles.choice}>
      <legend>{copy.usaggeTitle}</legend>
      {purposes.map(({ purpose, text, imageId }) => (
        <label key={purpose} className={styles.purpose}>
          <input
            type="radio"
            name={group}
            aria-label={text}
            checked={type === purpose}
            onChange={() => onChange(purpose)}
          />
          <RemoteAssetImage assetKey={imageId} width={24} height={24} />
          <span aria-hidden="true">{text}</span>
        </label>
      ))}
    </fieldset>
  )
}
