import { useStore } from 'zustand'
import { PageLoader } from '../../design-system/loader/page-loader'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import type { ComponentConfig } from '../component-config'
import type { ContainerModal } from '../components/container/container-modal'
import { SduiComponents } from '../sdui-components'
import { useSdui } from '../use-sdui'

/** The sheet that the page's actions open: one that the page brings along, or one that the backend sends. */
export function SduiModalSheet() {
  const { root, view } = useSdui()
  const modal = useStore(view, ({ modal }) => modal)
  const content = modal?.components ?? findModal(root, modal?.id)?.content

  return (
    <SheetContainer open={modal !== undefined} floating closeButton onClose={() => view.setState({ modal: undefined })}>
      {modal?.loading ? <PageLoader /> : content && <SduiComponents of={content} />}
    </SheetContainer>
  )
}

function findModal(component: ComponentConfig, id: string | undefined): ContainerModal | undefined {
  if (id === undefined || !('content' in component)) return undefined
  const own = 'modals' in component ? component.modals?.find(modal => modal.id === id) : undefined
  if (own) return own
  for (const child of [component.content].flat()) {
    const modal = findModal(child, id)
    if (modal) return modal
  }
  return undefined
}
