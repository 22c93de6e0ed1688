import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { Toolbar } from '../../design-system/toolbar/toolbar'
import { usePage } from '../../screen-kit/navigation/use-page'
import styles from './pocket-header.module.css'
import { defaultLargeImage } from './pocket-images'
import type { Pocket } from './records'

export function PocketHeader({ pocket }: { pocket: Pocket }) {
  const { page } = usePage()
  return (
    <div className={styles.header}>
      <RemoteAssetImage assetKey={pocket.additionalData?.imageId ?? defaultLargeImage} height={200} fit="cover" />
      <Toolbar className={styles.toolbar} background="transparent" onBack={() => page.goBack()} />
    </div>
  )
}
