import type { Ref } from 'react'
import { useStore } from 'zustand'
import { DsSearchField } from '../design-system/fields/ds-search-field'
import type { SearchFieldState } from './use-search'

interface Props {
  readonly field: SearchFieldState
  readonly placeholder: string
  readonly ref?: Ref<HTMLInputElement>
}

/** The search field of a list, see `useSearch`. */
export const SearchField = ({ field: { text, onChange }, ...props }: Props) => (
  <DsSearchField {...props} value={useStore(text)} onChange={onChange} />
)
