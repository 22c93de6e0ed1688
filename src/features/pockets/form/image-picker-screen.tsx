import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketsImagePickerModuleCopies } from '../copies'
import { pocketImages } from '../pocket-images'
import styles from './image-picker-screen.module.css'

/** Lets the user select an image for a pocket, and returns its ID to the previous page. */
export default function ImagePickerScreen() {
  const copy = useCopy(PocketsImagePickerModuleCopies)
  const { page } = usePage()
  const [selectedId, setSelectedId] = useState<string>()

  return (
    <Screen
      compact
      title={copy.title}
      footer={
        <DsButton disabled={selectedId === undefined} onPress={() => page.close(selectedId)}>
          {copy.buttonTitle}
        </DsButton>
      }
    >
      <fieldset className={styles.images} aria-label={copy.title}>
        {pocketImages.map((imageId, index) => (
          <label key={imageId} className={styles.image}>
            <input
              type="radio"
              name="image"
              aria-label={String(index + 1)}
              checked={imageId === selectedId}
              onChange={() => setSelectedId(imageId)}
            />
            <RemoteAssetImage assetKey={imageId} aspectRatio={16 / 11} fit="cover" radius={13} />
          </label>
        ))}
      </fieldset>
    </Screen>
  )
}
