import { useEffect, useRef } from 'react'
import { DsIcon } from '../icons/ds-icon'
import styles from './home-refresh-animation.module.css'
import { useRemoteFile } from './use-remote-file'
import type { PlayAnimation } from './vector-animation'

/** The animated icon of a button that refreshes the home page. Shows a static icon until the animation has loaded. */
export function HomeRefreshAnimation() {
  const animation = useRemoteFile(loadAssetAnimation, 'ZELPY-HOME-REFRESH-LIGTH') // the asset service misspells the key

  return (
    <div className={styles.frame}>
      {animation.state === 'loaded' ? <AnimationPlayer play={animation.file} /> : <DsIcon name="reload" size={48} />}
    </div>
  )
}

function AnimationPlayer({ play }: { play: PlayAnimation }) {
  const container = useRef<HTMLDivElement>(null)
  useEffect(() => (container.current ? play(container.current) : undefined), [play])
  return <div ref={container} />
}

async function loadAssetAnimation(assetKey: string) {
  const animation = await import('./vector-animation')
  return animation.loadAssetAnimation(assetKey)
}
