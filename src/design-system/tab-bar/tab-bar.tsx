import { Children, type KeyboardEvent, type MouseEvent, type ReactNode } from 'react'
import styles from './tab-bar.module.css'

interface TabBarProps {
  /** One label a tab. */
  children: ReactNode
  /** The index of the tab shown. */
  selected: number
  onSelect: (index: number) => void
  /** A white pill on a grey strip, a line under tabs as wide as their labels, or one under tabs of equal width. */
  variant?: 'pill' | 'underline' | 'segmented'
  /** What the tabs choose between, for screen readers. */
  label?: string
  selectedColor?: string
  unselectedColor?: string
}

export function TabBar({
  children,
  selected,
  onSelect,
  variant = 'segmented',
  label,
  selectedColor,
  unselectedColor,
}: TabBarProps) {
  return (
    <div
      role="tablist"
      aria-label={label}
      className={styles.bar}
      data-variant={variant}
      data-scrolls={variant === 'underline' || Children.count(children) > 3 || undefined}
      style={{ '--selected': selectedColor, '--unselected': unselectedColor }}
      onKeyDown={moveByArrow}
    >
      {Children.map(children, (tab, index) => (
        <button
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={index === selected}
          tabIndex={index === selected ? 0 : -1}
          onClick={event => {
            bringIntoView(event)
            onSelect(index)
          }}
        >
          <span className={styles.label}>{tab}</span>
        </button>
      ))}
    </div>
  )
}

const bringIntoView = ({ currentTarget }: MouseEvent) =>
  currentTarget.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' })

function moveByArrow({ key, currentTarget }: KeyboardEvent) {
  const step = { ArrowRight: 1, ArrowLeft: -1 }[key]
  const tabs = [...currentTarget.querySelectorAll('button')]
  const next = step && tabs.at((tabs.findIndex(tab => tab.ariaSelected === 'true') + step) % tabs.length)
  if (!next) return
  next.focus()
  next.click()
}
