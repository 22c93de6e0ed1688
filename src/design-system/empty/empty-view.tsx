import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { RemoteAssetImage } from '../image/remote-asset-image'
import styles from './empty-view.module.css'

interface Props {
  readonly title?: string
  readonly text: string
  readonly imageKey?: string
  /** Shown instead of the image. */
  readonly icon?: IconName
  readonly imageSize?: number
}

/** A message that is shown instead of an empty list. */
export const EmptyView = ({ title, text, icon, imageKey = 'ZELPY-HELPCENTER-EMPTY', imageSize = 90 }: Props) => (
  <div className={styles.empty}>
    {icon ? (
      <DsIcon name={icon} size={56} />
    ) : (
      <RemoteAssetImage assetKey={imageKey} width={imageSize} height={imageSize} />
    )}
    {title && <h2>{title}</h2>}
    <p>{text}</p>
  </div>
)
