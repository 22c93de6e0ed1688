import { DsCard } from '../../design-system/card/ds-card'
import { RemoteAssetImage } from '../../design-system/image/remote-asset-image'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { ProgressTrack } from '../../design-system/slider/progress-track'
import { fitLongestWord } from '../../design-system/text/fit-longest-word'
import { fitOneLine } from '../../design-system/text/fit-one-line'
import { useCountry } from '../../screen-kit/navigation/use-page'
import styles from './pocket-card.module.css'
import { defaultImage } from './pocket-images'
import type { Pocket } from './records'

export function PocketCard({ pocket, onPress }: { pocket: Pocket; onPress: () => void }) {
  const { currency } = useCountry()
  const { additionalData, balance = 0, average } = pocket
  const name = additionalData?.name ?? ''
  const amount = AmountFormatter(balance, currency)

  return (
    <DsCard className={styles.card} radius={20} borderColor="var(--borderDefault)" padding={8} onPress={onPress}>
      <RemoteAssetImage assetKey={additionalData?.imageId ?? defaultImage} height={80} fit="cover" radius={16} />
      <span className={styles.name} style={fitLongestWord(name)}>
        {name}
      </span>
      <span className={styles.balance} style={fitOneLine(amount)}>
        {amount}
      </span>
      <ProgressTrack value={average} label={name} />
    </DsCard>
  )
}
