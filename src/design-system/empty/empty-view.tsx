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

/** A message that is shown instead of an empty list. Screen readers read it when it appears, for example after a search. */
export const EmptyView = ({ title, text, icon, imageKey = 'ZELPY-HELPCENTER-EMPTY', imageSize = 90 }: Props) => (
  <div className={styles.empty} role="status">
    {icon ? (
      <DsIcon name={icon} size={56} />
    ) : (
      <RemoteAssetImage assetKey={imageKey} width={imageSize} height={imageSize} />
    )}
    {title && <h2>{title}</h2>}
    <p>{text}</p>
  </div>
)
