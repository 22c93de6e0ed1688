import { use, useEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { filterComponents } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { PageFilterContext } from '../../page/page-filter'
import { useSdui } from '../../use-sdui'

/** For the outermost container of a page. Returns only the components that match the filter chips that the user has selected. */
export function usePageContainer(id: string, content: readonly ComponentConfig[]): readonly ComponentConfig[] {
  const { view } = useSdui()
  useHostReplies(id)

  const page = use(PageFilterContext)
  const filter = useStore(view, ({ filter }) => filter) ?? page.initialFilter
  return useMemo(
    () => (filter && content === page.content ? filterComponents(content, filter) : content),
    [content, page, filter],
  )
}

/** Registers a container for messages from the host app. The host sends one at the end of a native flow that a component has opened. */
export function useHostReplies(id: string) {
  const sdui = useSdui()
  useEffect(() => {
    sdui.pageState.containerIds.add(id)
    return () => {
      // Effects are also cleaned up while another page covers this one.
      if (!sdui.page.isCovered) sdui.pageState.containerIds.delete(id)
    }
  }, [sdui, id])
}
