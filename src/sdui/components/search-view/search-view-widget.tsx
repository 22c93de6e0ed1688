import { useDeferredValue, useMemo, useState } from 'react'
import { announceResults } from '../../../design-system/announcement/announce'
import { DsSearchField } from '../../../design-system/fields/ds-search-field'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { normalizeText } from '../../../design-system/text/normalize-text'
import { useTrackChange } from '../../../screen-kit/navigation/use-page'
import type { ComponentConfig } from '../../engine/component'
import type { WidgetProps } from '../../engine/widget-props'
import { ComponentList } from '../parts/component-list'
import { spacingStyle } from '../tokens/spacing-style'
import type { SearchViewComponent } from './search-view-component'
import styles from './search-view-widget.module.css'

/** A search field that filters the list below it. */
export function SearchViewWidget({ attributes, options }: WidgetProps<SearchViewComponent>) {
  const [query, setQuery] = useState('')
  // Defer the search, so that typing stays fast in long lists. `trim` removes the space that keyboards add after a suggestion.
  const searchText = useDeferredValue(normalizeText(query.trim()))
  const results = useMemo(
    () => (searchText ? options.filter(option => matches(option, searchText)) : options),
    [options, searchText],
  )
  useTrackChange(searchText || undefined, () => results.length > 0 && announceResults(results.length))
  const { hint_label, has_cancel, cancel_button_text } = attributes

  return (
    <>
      <div style={spacingStyle('margin', attributes)}>
        <DsSearchField
          placeholder={hint_label}
          value={query}
          onChange={setQuery}
          cancelLabel={has_cancel ? cancel_button_text : undefined}
          onCancel={() => setQuery('')}
        />
      </div>
      {results.length > 0 ? <ComponentList components={results} /> : <NoResults attributes={attributes} />}
    </>
  )
}

function NoResults({ attributes }: Pick<SearchViewComponent, 'attributes'>) {
  const { empty_status_image: url, empty_status_image_size: size, empty_status_text } = attributes
  return (
    <div className={styles.empty} role="status">
      {url && <CachedUrlImage url={url} width={size} height={size} />}
      {empty_status_text}
    </div>
  )
}

const matches = ({ rowTexts = [] }: ComponentConfig, query: string) =>
  rowTexts.some(text => text && normalizeText(text).includes(query))
