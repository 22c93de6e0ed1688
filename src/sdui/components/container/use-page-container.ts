import { useEffect, useLayoutEffect } from 'react'
import { useStore } from 'zustand'
import { onHostMessage } from '../../../host-bridge/host-messages'
import type { ComponentConfig } from '../../component-config'
import { answerFromHost } from '../../page/answer-from-host'
import { useSdui } from '../../use-sdui'

/** What makes a container the page's own: filters choose from its content, and the host's answers come to it. */
export function usePageContainer(id: string, content: readonly ComponentConfig[]): readonly ComponentConfig[] {
  const page = useSdui()
  const filtered = useStore(page.view, ({ filtered }) => filtered)

  // Before the effects of the components, which may filter at once.
  useLayoutEffect(() => {
    page.components = content
  }, [page, content])
  useEffect(() => onHostMessage(message => answerFromHost(page, id, message)), [page, id])

  return filtered ?? content
}
