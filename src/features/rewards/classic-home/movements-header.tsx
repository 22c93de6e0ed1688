import { useLayoutEffect, useRef } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { focusWithoutKeyboard } from '../../../design-system/fields/close-keyboard'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { fitLongestWord } from '../../../design-system/text/fit-longest-word'
import { Toolbar } from '../../../design-system/toolbar/toolbar'
import { SearchField } from '../../../screen-kit/search-field'
import type { SearchFieldState } from '../../../screen-kit/use-search'
import { CashbackHomeModuleCopies } from '../copies'
import styles from './movements-header.module.css'

interface Props {
  readonly expanded: boolean
  readonly onExpandedChange: (expanded: boolean) => void
  readonly onBack: () => void
  readonly field: SearchFieldState
  readonly canSearch: boolean
}

/** Shows a title while the sheet is collapsed, and a toolbar with a search field while it is expanded. */
export function MovementsHeader({ expanded, onExpandedChange, onBack, field, canSearch }: Props) {
  const copy = useCopy(CashbackHomeModuleCopies)
  const input = useRef<HTMLInputElement>(null)
  const focusOnExpand = useRef(false)

  const header = useRef<HTMLDivElement>(null)
  const title = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    if (expanded && focusOnExpand.current) input.current?.focus({ preventScroll: true })
    // The focused element becomes inert, so the focus returns to the search button.
    const searchButton = title.current?.querySelector('button')
    if (!expanded && searchButton && header.current?.contains(document.activeElement))
      focusWithoutKeyboard(searchButton)
    focusOnExpand.current = false
  }, [expanded])
  const openSearch = () => {
    focusOnExpand.current = true
    onExpandedChange(true)
  }

  return (
    <div ref={header} className={styles.header} data-expanded={expanded || undefined}>
      <div className={styles.bar} inert={!expanded}>
        <Toolbar compact title={copy.wallTitle} onBack={onBack} />
      </div>
      <div ref={title} className={styles.title} inert={expanded}>
        <h2 style={fitLongestWord(copy.wallTitle)}>{copy.wallTitle}</h2>
        {canSearch && (
          <DsIconButton icon="search" label={copy.wallSearchHint} background="transparent" onPress={openSearch} />
        )}
      </div>
      <div className={styles.search} inert={!expanded}>
        <div>
          <SearchField ref={input} placeholder={copy.wallSearchHint} field={field} />
        </div>
      </div>
    </div>
  )
}
