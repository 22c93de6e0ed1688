import { Children, type KeyboardEvent, type ReactNode, useEffect, useRef } from 'react'
import styles from './tab-bar.module.css'

interface TabBarProps {
  /** One label per tab. */
  children: ReactNode
  /** Index of the selected tab. */
  selected: number
  onSelect: (index: number) => void
  variant?: 'pill' | 'underline' | 'segmented'
  /** Accessible name. */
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
  const bar = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const scrollToTab = () => {
      const tab = bar.current?.children[selected]
      // Not `scrollIntoView`, because it would also scroll the page.
      if (bar.current && tab) bar.current.scrollBy({ left: centerOf(tab) - centerOf(bar.current), behavior: 'smooth' })
    }
    scrollToTab()
    document.fonts.ready.then(scrollToTab) // the font changes the width of the labels
  }, [selected])

  return (
    <div
      ref={bar}
      role="tablist"
      aria-label={label}
      className={styles.bar}
      data-variant={variant}
      data-scrollable={variant === 'underline' || Children.count(children) > 3 || undefined}
      style={{ '--selected': selectedColor, '--unselected': unselectedColor }}
      onKeyDown={selectByArrowKey}
    >
      {Children.map(children, (tab, index) => (
        <button
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={index === selected}
          tabIndex={index === selected ? 0 : -1}
          onClick={() => onSelect(index)}
        >
          {tab}
        </button>
      ))}
    </div>
  )
}

function centerOf(element: Element) {
  const { left, width } = element.getBoundingClientRect()
  return left + width / 2
}

function selectByArrowKey({ key, currentTarget }: KeyboardEvent) {
  const step = { ArrowRight: 1, ArrowLeft: -1 }[key]
  const tabs = [...currentTarget.querySelectorAll('button')]
  const next = step && tabs.at((tabs.findIndex(tab => tab.ariaSelected === 'true') + step) % tabs.length)
  if (!next) return
  next.focus()
  next.click()
}
