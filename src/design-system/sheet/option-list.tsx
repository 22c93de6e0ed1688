import { useEffect, useRef } from 'react'
import { DsButton } from '../button/ds-button'
import styles from './option-list.module.css'

interface Props {
  readonly options: readonly string[]
  readonly selectedIndex: number
  readonly onSelect: (index: number) => void
}

/** A list of options in a sheet. Scrolls to the selected option when the sheet opens. */
export function OptionList({ options, selectedIndex, onSelect }: Props) {
  const selectedElement = useRef<HTMLLIElement>(null)
  useEffect(() => {
    // Wait for the next frame, because the sheet has no size until all effects have run.
    const frame = requestAnimationFrame(() => {
      const { offsetTop = 0, offsetHeight = 0, parentElement: list } = selectedElement.current ?? {}
      if (list) list.scrollTop = offsetTop - (list.clientHeight - offsetHeight) / 2
    })
    return () => cancelAnimationFrame(frame)
  }, [])

  return (
    <ul className={styles.options}>
      {options.map((option, index) => (
        <li
          // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat, and the order never changes
          key={index}
          ref={index === selectedIndex ? selectedElement : undefined}
          aria-current={index === selectedIndex || undefined}
        >
          <DsButton
            variant="label"
            size="medium"
            textColor={index === selectedIndex ? 'var(--brandText)' : 'var(--coreGraysContentB)'}
            onPress={() => onSelect(index)}
          >
            {option}
          </DsButton>
        </li>
      ))}
    </ul>
  )
}
