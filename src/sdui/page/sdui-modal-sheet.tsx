import { useStore } from 'zustand'
import { currentCopyLanguage } from '../../copies/language'
import { ProgressRing } from '../../design-system/loader/progress-ring'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { modalScope } from '../engine/scopes'
import { SduiComponents } from '../engine/sdui-components'
import { SduiContext, useSdui } from '../engine/use-sdui'
import styles from './sdui-modal-sheet.module.css'

/** The modal that a `ModalToggleAction` opens, shown as a bottom sheet. */
export function SduiModalSheet() {
  const sdui = useSdui()
  const { view } = sdui
  const modal = useStore(view, ({ modal }) => modal)

  return (
    <SheetContainer
      open={modal !== undefined}
      floating
      closeButton
      label={label}
      horizontalPadding={16}
      verticalPadding={8}
      onClose={() => view.setState({ modal: undefined })}
    >
      {!modal || modal.loading ? (
        <div className={styles.loading}>
          <ProgressRing size={40} />
        </div>
      ) : (
        <SduiContext value={sdui.inScope(modalScope(modal.name))}>
          <div className={styles.content}>
            <SduiComponents components={modal.content ?? []} />
          </div>
        </SduiContext>
      )}
    </SheetContainer>
  )
}

const label = { es: 'Detalles', en: 'Details', pt: 'Detalhes' }[currentCopyLanguage]
