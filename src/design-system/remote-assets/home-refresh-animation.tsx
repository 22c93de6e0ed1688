import { useEffect, useRef } from 'react'
import { DsIcon } from '../icons/ds-icon'
import styles from './home-refresh-animation.module.css'
import { useRemoteFile } from './use-remote-file'
import type { PlayAnimation } from './vector-animation'

/** Until it has come, and for those who are offline, the sign for "again" stands in its place. */
export function HomeRefreshAnimation() {
  const animation = useRemoteFile(openAssetAnimation, 'ZELPY-HOME-REFRESH-LIGTH') // the service spells it so

  return (
    <div className={styles.frame}>
      {animation.state === 'open' ? <Stage play={animation.file} /> : <DsIcon name="reload" size={48} />}
    </div>
  )
}

function Stage({ play }: { play: PlayAnimation }) {
  const stage = useRef<HTMLDivElement>(null)
  useEffect(() => (stage.current ? play(stage.current) : undefined), [play])
  return <div ref={stage} />
}

async function openAssetAnimation(assetKey: string) {
  const animation = await import('./vector-animation')
  return animation.openAssetAnimation(assetKey)
}
