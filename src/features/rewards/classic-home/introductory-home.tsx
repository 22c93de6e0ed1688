import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { CashbackHomeModuleCopies } from '../copies'
import styles from './introductory-home.module.css'

/** Explains the advantages of cashback to users who can't earn it yet. */
export function IntroductoryHome() {
  const copy = useCopy(CashbackHomeModuleCopies)
  useTrackView('ZELP_REWARDS_MVP_VIEWED')

  return (
    <Screen title={copy.mvpTitle} subtitle={copy.mvpDescription}>
      <div className={styles.image}>
        <RemoteAssetImage assetKey="ZELPY-HOME-CASHBACK-MVP" aspectRatio={1 / 0.694} />
      </div>
      <h2 className={styles.heading}>
        <DsIcon name="trophy" />
        {copy.mvpListHeader}
      </h2>
      <ul>
        {[copy.mvpItem1, copy.mvpItem2, copy.mvpItem3].map(item => (
          <li key={item} className={styles.item}>
            <DsIcon name="filledCheck" color="var(--fixedBrand)" />
            {item}
          </li>
        ))}
      </ul>
    </Screen>
  )
}
