import { type ReactNode, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { useAnnounceChange } from '../../../design-system/announcement/use-announce-change'
import { DsButton } from '../../../design-system/button/ds-button'
import { Chip } from '../../../design-system/chip/chip'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketsCommonErrorCopies, PocketsPersonalizationModuleCopies } from '../copies'
import { generalErrorText } from '../general-error-text'
import { PocketFailureView } from '../pocket-failure-view'
import { defaultImage } from '../pocket-images'
import type { PocketType } from '../records'
import styles from './pocket-form.module.css'
import type { usePocketFormQuery } from './pocket-form-query'
import { isTooLong, isValidName } from './pocket-name'
import { PurposeChoice } from './purpose-choice'

export interface PocketFormValues {
  readonly type: PocketType
  readonly name: string
  /** Undefined until the user selects an image. */
  readonly imageId: string | undefined
}

interface Props {
  values: PocketFormValues
  onChange: (change: Partial<PocketFormValues>) => void
  query: ReturnType<typeof usePocketFormQuery>
  title: string
  subtitle?: string
  submitting: boolean
  button: ReactNode
  children?: ReactNode
}

export function PocketForm({ values, onChange, query, button, children, ...screen }: Props) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const errorCopy = useCopy(PocketsCommonErrorCopies)
  const { page } = usePage()
  const [attempts] = useState(() => ({ count: 1 })) // updated by `PocketFailureView`
  const { type, name, imageId } = values
  const nameHint = isTooLong(name) ? copy.errorMaxChars : copy.maxChars
  useAnnounceChange(nameHint)

  const pickImage = () =>
    page.open('pockets/image_picker', {
      transition: 'right',
      onResult: image => typeof image === 'string' && onChange({ imageId: image }),
    })

  return (
    <AsyncView
      query={query}
      renderError={retry => (
        <PocketFailureView
          failure={{ state: 'rejected', error: query.error }}
          attempts={attempts}
          rejectedMessage={({ isFinal }) =>
            isFinal ? generalErrorText(errorCopy, 'phraseCustomizationPocket', isFinal) : copy.errorServiceSubtitle
          }
          retry={retry}
          exit={() => page.goBack()}
          onBack={() => page.goBack()}
        />
      )}
    >
      {({ suggestions }) => (
        <Screen {...screen} trailing={<DsIcon name="notification" size={24} />} footer={button}>
          <PurposeChoice type={type} onChange={type => onChange({ type, name: '' })} />

          <h2 className={styles.title}>{copy.personalizeTitle}</h2>
          <div className={styles.image}>
            <RemoteAssetImage assetKey={imageId ?? defaultImage} height={118} fit="cover" radius={20} />
            <DsButton className={styles.change} variant="secondary" size="small" icon="edit" onPress={pickImage}>
              {copy.editImage}
            </DsButton>
          </div>

          <DsTextField
            fullWidth
            label={copy.writeName}
            value={name}
            onChange={name => onChange({ name })}
            autoComplete="off"
          />
          <p className={styles.note} data-invalid={(name !== '' && !isValidName(name)) || undefined}>
            <DsIcon name="info" size={24} />
            {nameHint}
          </p>

          {type !== 'none' && suggestions && (
            <>
              <h2 className={styles.suggestionsTitle}>{copy.suggestions}</h2>
              <ul className={styles.suggestions}>
                {/* The backend has swapped the two groups: `saving` contains the names for other purposes. */}
                {(type === 'other' ? suggestions.saving : suggestions.other).map(({ id, text }) => (
                  <li key={id}>
                    <Chip selected={text === name} onPress={() => onChange({ name: text })}>
                      {text}
                    </Chip>
                  </li>
                ))}
              </ul>
            </>
          )}
          {children}
        </Screen>
      )}
    </AsyncView>
  )
}
