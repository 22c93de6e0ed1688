import { use, useEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { filtered } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { CurrentPageFilter } from '../../page/page-filter'
import { useSdui } from '../../use-sdui'

/** What makes a container the page's own: the host's answers come to it, and a filter chooses from its content. */
export function usePageContainer(id: string, content: readonly ComponentConfig[]): readonly ComponentConfig[] {
  const { view } = useSdui()
  useHostReplies(id)

  const page = use(CurrentPageFilter)
  const filter = useStore(view, ({ filter }) => filter) ?? page.start
  return useMemo(
    () => (filter && content === page.content ? filtered(content, filter) : content),
    [content, page, filter],
  )
}

/** The host's word on a flow that one of the container's components has opened. */
export function useHostReplies(id: string) {
  const sdui = useSdui()
  useEffect(() => {
    sdui.containers.add(id)
    return () => {
      if (!sdui.page.isCovered) sdui.containers.delete(id)
    }
  }, [sdui, id])
}
