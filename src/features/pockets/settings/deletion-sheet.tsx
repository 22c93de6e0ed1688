import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { SettingsPocketsModuleCopies } from '../copies'
import styles from './deletion-sheet.module.css'

interface Props {
  open: boolean
  pocketName: string
  onDelete: () => void
  onClose: () => void
}

export function DeletionSheet({ open, pocketName, onDelete, onClose }: Props) {
  const copy = useCopy(SettingsPocketsModuleCopies)

  return (
    <SheetContainer open={open} onClose={onClose} floating label={copy.delete}>
      <p className={styles.question}>
        <TaggedRichText text={copy.modalTitle.replace('__POCKET__', () => escapeTags(pocketName))} />
      </p>
      <SheetButtons>
        <DsButton destructive onPress={onDelete}>
          {copy.deletePocketModal}
        </DsButton>
        <DsButton variant="label" onPress={onClose}>
          {copy.closeModal}
        </DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}

/** Inserts an invisible character after each "<", so that a name such as "<b>" isn't parsed as markup. */
const escapeTags = (name: string) => name.replaceAll('<', '<\u2060')
