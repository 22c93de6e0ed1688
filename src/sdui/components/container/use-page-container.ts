import { use, useEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { filterComponents } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { PageFilterContext } from '../../page/page-filter'
import { useSdui } from '../../use-sdui'

/** Returns the content of a page, filtered by the selected chips. Also lets the page's container receive replies of the host app. */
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

/** Lets a container receive the result when the user returns from a task in the host app, such as confirming a payment. */
export function useRegisterContainer(id: string) {
  const sdui = useSdui()
  useEffect(() => {
    sdui.pageState.containerIds.add(id)
    return () => {
      // This cleanup also runs when another page opens on top. This page still needs the id then.
      if (!sdui.page.isCovered) sdui.pageState.containerIds.delete(id)
    }
  }, [sdui, id])
}
