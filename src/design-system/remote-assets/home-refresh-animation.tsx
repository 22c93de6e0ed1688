import { useEffect, useRef } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './home-refresh-animation.module.css'
import { fetchAsset, openRemoteFile } from './remote-asset-loader'
import { useRemote } from './use-remote'
import type { PlayAnimation } from './vector-animation'

export function HomeRefreshAnimation() {
  const animation = useRemote(openAssetAnimation, 'ZELPY-HOME-REFRESH-LIGTH') // the service spells it so

  return (
    <div className={styles.frame}>
      {animation.state === 'loading' && <SkeletonBox height={80} />}
      {animation.state === 'failed' && <DsIcon name="noimage" size={80} />}
      {animation.state === 'open' && <Stage play={animation.file} />}
    </div>
  )
}

function Stage({ play }: { play: PlayAnimation }) {
  const stage = useRef<HTMLDivElement>(null)
  useEffect(() => (stage.current ? play(stage.current) : undefined), [play])
  return <div ref={stage} />
}

async function openAssetAnimation(assetKey: string) {
  const { openAnimation } = await import('./vector-animation')
  return openRemoteFile(() => fetchAsset(assetKey), openAnimation)
}
