import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import styles from './no-movements.module.css'

export const NoMovements = ({ text }: { text: string }) => (
  <div className={styles.empty}>
    <RemoteAssetImage assetKey="ZELPY-HELPCENTER-EMPTY" width={90} height={90} />
    <p>{text}</p>
  </div>
)
