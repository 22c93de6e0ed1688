import { use, useEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { filterComponents } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { PageFilterContext } from '../../page/page-filter'
import { useSdui } from '../../use-sdui'

/** Connects the outermost container of a page with host replies and filters. Returns the content that matches the current filter. */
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

/** Registers a container, so that it receives the reply of the host after one of its components has opened a flow there. */
export function useHostReplies(id: string) {
  const sdui = useSdui()
  useEffect(() => {
    sdui.pageState.containerIds.add(id)
    return () => {
      if (!sdui.page.isCovered) sdui.pageState.containerIds.delete(id)
    }
  }, [sdui, id])
}
