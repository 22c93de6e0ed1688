import { useEffect, useRef } from 'react'
import { DsIcon } from '../icons/ds-icon'
import styles from './home-refresh-animation.module.css'
import { useRemoteFile } from './use-remote-file'
import type { AnimationPlayer } from './vector-animation'

/** An animated refresh icon. Shows a static icon until the animation has loaded. */
export function HomeRefreshAnimation() {
  const animation = useRemoteFile(loadAssetAnimation, 'ZELPY-HOME-REFRESH-LIGTH') // the asset service misspells the key

  return (
    <div className={styles.frame}>
      {animation.state === 'loaded' ? <AnimationView play={animation.file} /> : <DsIcon name="reload" size={48} />}
    </div>
  )
}

function AnimationView({ play }: { play: AnimationPlayer }) {
  const container = useRef<HTMLDivElement>(null)
  useEffect(() => (container.current ? play(container.current) : undefined), [play])
  return <div ref={container} />
}

async function loadAssetAnimation(assetKey: string) {
  const animation = await import('./vector-animation')
  return animation.loadAssetAnimation(assetKey)
}
