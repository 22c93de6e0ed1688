import { useEffect, useLayoutEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { onHostMessage } from '../../../host-bridge/host-messages'
import { filtered } from '../../actions/filter'
import type { ComponentConfig } from '../../component-config'
import { answerFromHost } from '../../page/answer-from-host'
import { useSdui } from '../../use-sdui'

/** What makes a container the page's own: the host's answers come to it, and a filter chooses from its content. */
export function usePageContainer(id: string, content: readonly ComponentConfig[]): readonly ComponentConfig[] {
  const { view } = useSdui()
  useHostAnswers(id)

  // Before the effects of the components, which may filter at once. Of containers in each other, the outer one counts.
  useLayoutEffect(() => view.setState({ components: content }), [view, content])
  const filter = useStore(view, ({ components, filter }) => (components === content ? filter : undefined))
  return useMemo(() => (filter === undefined ? content : filtered(content, filter)), [content, filter])
}

/** The host's word on a flow that one of the container's components has opened. */
export function useHostAnswers(id: string) {
  const page = useSdui()
  useEffect(() => onHostMessage(message => answerFromHost(page, id, message)), [page, id])
}
