import { Children, type KeyboardEvent, type ReactNode, useEffect, useRef } from 'react'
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
  const bar = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const showTab = () => {
      const tab = bar.current?.children[selected]
      // The bar alone: the page stays where it is.
      if (bar.current && tab) bar.current.scrollBy({ left: middleOf(tab) - middleOf(bar.current), behavior: 'smooth' })
    }
    showTab()
    document.fonts.ready.then(showTab) // the labels have their width then
  }, [selected])

  return (
    <div
      ref={bar}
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
          onClick={() => onSelect(index)}
        >
          {tab}
        </button>
      ))}
    </div>
  )
}

function middleOf(element: Element) {
  const { left, width } = element.getBoundingClientRect()
  return left + width / 2
}

function moveByArrow({ key, currentTarget }: KeyboardEvent) {
  const step = { ArrowRight: 1, ArrowLeft: -1 }[key]
  const tabs = [...currentTarget.querySelectorAll('button')]
  const next = step && tabs.at((tabs.findIndex(tab => tab.ariaSelected === 'true') + step) % tabs.length)
  if (!next) return
  next.focus()
  next.click()
}
