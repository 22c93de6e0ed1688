import { use, useEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import type { ComponentConfig } from '../../engine/component'
import { filterComponents, PageFilterContext } from '../../engine/page-filter'
import { useSdui } from '../../engine/use-sdui'

/** Returns the components in `content` that match the selected filter chips. */
export function usePageContainer(id: string, content: readonly ComponentConfig[]): readonly ComponentConfig[] {
  const { view } = useSdui()
  useRegisterContainer(id)

  const page = use(PageFilterContext)
  const filter = useStore(view, ({ filter }) => filter) ?? page.initialFilter
  return useMemo(
    () => (filter && content === page.content ? filterComponents(content, filter) : content),
    [content, page, filter],
  )
}

/** Registers a container, so that its form receives payment tokens from the host. */
export function useRegisterContainer(id: string) {
  const sdui = useSdui()
  useEffect(() => {
    sdui.pageState.containerIds.add(id)
    return () => {
      // Keep the id if this cleanup runs because another page has opened on top.
      if (!sdui.page.isCovered) sdui.pageState.containerIds.delete(id)
    }
  }, [sdui, id])
}
