import type { ReactNode } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import type { PressHandler } from '../../../design-system/press/use-press'
import { Screen } from '../../../screen-kit/screen/screen'
import styles from './guide.module.css'

interface Props {
  readonly title: string
  readonly imageKey: string
  readonly buttonLabel: string
  readonly onPress: PressHandler
  readonly children: ReactNode
}

/** The layout of pages that explain how to redeem cashback. */
export const Guide = ({ title, imageKey, buttonLabel, onPress, children }: Props) => (
  <Screen fullWidth title={title} footer={<DsButton onPress={onPress}>{buttonLabel}</DsButton>}>
    <div className={styles.image}>
      <RemoteAssetImage assetKey={imageKey} width={176} height={176} placeholderIcon={null} />
    </div>
    {children}
  </Screen>
)
