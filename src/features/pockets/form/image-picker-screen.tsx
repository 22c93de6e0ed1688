import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketsImagePickerModuleCopies } from '../copies'
import { pocketImages } from '../pocket-images'
import styles from './image-picker-screen.module.css'

/** Closes with the id of the chosen image as its result. */
export default function ImagePickerScreen() {
  const copy = useCopy(PocketsImagePickerModuleCopies)
  const { page } = usePage()
  const [chosen, setChosen] = useState<string>()

  return (
    <Screen
      compact
      title={copy.title}
      footer={
        <DsButton disabled={chosen === undefined} onPress={() => page.close(chosen)}>
          {copy.buttonTitle}
        </DsButton>
      }
    >
      <fieldset className={styles.pictures} aria-label={copy.title}>
        {pocketImages.map((picture, index) => (
          <label key={picture} className={styles.picture}>
            <input
              type="radio"
              name="picture"
              aria-label={String(index + 1)}
              checked={picture === chosen}
              onChange={() => setChosen(picture)}
            />
            <RemoteAssetImage assetKey={picture} aspectRatio={16 / 11} fit="cover" radius={13} />
          </label>
        ))}
      </fieldset>
    </Screen>
  )
}
