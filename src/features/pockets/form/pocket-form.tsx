import { type ReactNode, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { Chip } from '../../../design-system/chip/chip'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { FailedAttempt } from '../../../screen-kit/orders/order-outcome'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketsCommonErrorCopies, PocketsPersonalizationModuleCopies } from '../copies'
import { defaultImage } from '../pocket-images'
import type { PocketType } from '../records'
import type { useNameIdeas } from './name-ideas'
import styles from './pocket-form.module.css'
import { isGoodName, isTooLong } from './pocket-name'
import { PurposeChoice } from './purpose-choice'

/** What the user gives a pocket so that it is told from the others. */
export interface PocketLook {
  readonly type: PocketType
  readonly name: string
  /** None until one is chosen. */
  readonly imageId: string | undefined
}

interface Props {
  look: PocketLook
  onChange: (change: Partial<PocketLook>) => void
  nameIdeas: ReturnType<typeof useNameIdeas>
  title: string
  subtitle?: string
  sending: boolean
  button: ReactNode
  children?: ReactNode
}

export function PocketForm({ look, onChange, nameIdeas, button, children, ...screen }: Props) {
  const copy = useCopy(PocketsPersonalizationModuleCopies)
  const failed = useCopy(PocketsCommonErrorCopies)
  const { page, exit } = usePage()
  const [attempts] = useState(() => ({ count: 1 }))
  const { type, name, imageId } = look

  const pickImage = () =>
    page.open('pockets/image_picker', {
      transition: 'right',
      onResult: image => typeof image === 'string' && onChange({ imageId: image }),
    })

  return (
    <AsyncView
      of={nameIdeas}
      failed={retry => (
        <FailedAttempt
          failure={{ state: 'refused', error: nameIdeas.error, mayRepeat: true }}
          attempts={attempts}
          texts={failed}
          subtitle={({ final }) =>
            final
              ? failed.persistSubtitle.replaceAll('__PHRASE__', () => failed.phraseCustomizationPocket)
              : copy.errorServiceSubtitle
          }
          onRetry={retry}
          onLeave={() => exit()}
          onBack="as the page says"
        />
      )}
    >
      {({ ideas }) => (
        <Screen {...screen} trailing={<DsIcon name="notification" size={24} />} footer={button}>
          <PurposeChoice type={type} onChange={type => onChange({ type, name: '' })} />

          <h2 className={styles.title}>{copy.personalizeTitle}</h2>
          <div className={styles.picture}>
            <RemoteAssetImage assetKey={imageId ?? defaultImage} height={118} fit="cover" radius={20} />
            <DsButton className={styles.change} variant="secondary" size="small" icon="edit" onPress={pickImage}>
              {copy.editImage}
            </DsButton>
          </div>

          <div className={styles.name}>
            <DsTextField label={copy.writeName} value={name} onChange={name => onChange({ name })} autoComplete="off" />
          </div>
          <p className={styles.note} data-wrong={(name !== '' && !isGoodName(name)) || undefined} aria-live="polite">
            <DsIcon name="info" size={24} />
            {isTooLong(name) ? copy.errorMaxChars : copy.maxChars}
          </p>

          {type !== 'none' && ideas && (
            <>
              <h2 className={styles.ideasTitle}>{copy.suggestions}</h2>
              <ul className={styles.ideas}>
                {/* The backend lists them under the other purpose. */}
                {(type === 'other' ? ideas.saving : ideas.other).map(({ id, text }) => (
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
