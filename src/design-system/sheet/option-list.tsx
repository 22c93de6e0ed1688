import { useEffect, useRef } from 'react'
import { DsButton } from '../button/ds-button'
import styles from './option-list.module.css'

interface Props {
  readonly options: readonly string[]
  /** The place of the one that is chosen. */
  readonly chosen: number
  readonly onChoose: (place: number) => void
}

/** Options below each other in a sheet, which opens at the chosen one. */
export function OptionList({ options, chosen, onChoose }: Props) {
  const current = useRef<HTMLLIElement>(null)
  useEffect(() => {
    // The sheet has no size until all effects have run.
    const frame = requestAnimationFrame(() => {
      const { offsetTop = 0, offsetHeight = 0, parentElement: list } = current.current ?? {}
      if (list) list.scrollTop = offsetTop - (list.clientHeight - offsetHeight) / 2
    })
    return () => cancelAnimationFrame(frame)
  }, [])

  return (
    <ul className={styles.options}>
      {options.map((option, place) => (
        <li
          // biome-ignore lint/suspicious/noArrayIndexKey: options keep their places, and their texts may repeat
          key={place}
          ref={place === chosen ? current : undefined}
          aria-current={place === chosen || undefined}
        >
          <DsButton
            variant="label"
            size="medium"
            textColor={place === chosen ? 'var(--brandText)' : 'var(--coreGraysContentB)'}
            onPress={() => onChoose(place)}
          >
            {option}
          </DsButton>
        </li>
      ))}
    </ul>
  )
}
