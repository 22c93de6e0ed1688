import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { ConfirmationSheet } from '../../../design-system/sheet/confirmation-sheet'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { track } from '../../../host-bridge/tracking'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { SettingsPocketsModuleCopies } from '../copies'
import { events, pocketParams } from '../events'
import type { Pocket } from '../records'
import { usePocket } from '../selected-pocket'
import styles from './settings-screen.module.css'

export default function SettingsScreen({ input }: { input: Pocket }) {
  const copy = useCopy(SettingsPocketsModuleCopies)
  const { page } = usePage()
  const { pocket } = usePocket(input)
  const [isSheetOpen, setSheetOpen] = useState(false)
  useTrackView(events.settingsViewed)

  const trackAction = (ACTION: string) => track(events.settingsAction, { ACTION, ...pocketParams(pocket) })
  const openForm = (action: string, route: 'pockets/personalization_edit' | 'pockets/edit_goal') => () => {
    trackAction(action)
    page.open(route, { argument: pocket, transition: 'right' })
  }
  const deletePocket = () => {
    trackAction('DELETE_POCKET')
    page.open('pockets/delete_pocket', { transition: 'right' })
  }

  return (
    <Screen title={copy.title} fullWidth>
      <Row icon="idCard" text={copy.customize} onPress={openForm('EDIT_NAME_TYPE', 'pockets/personalization_edit')} />
      <Row icon="moneyIco" text={copy.goal} onPress={openForm('EDIT_GOAL', 'pockets/edit_goal')} />
      <Row icon="trash" text={copy.delete} divider={false} onPress={() => setSheetOpen(true)} />
      <ConfirmationSheet
        floating
        destructive
        open={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        label={copy.delete}
        confirmLabel={copy.deletePocketModal}
        onConfirm={deletePocket}
        cancelLabel={copy.closeModal}
      >
        <p className={styles.question}>
          <TaggedRichText
            text={copy.modalTitle.replace('__POCKET__', () => escapeTags(pocket.additionalData?.name ?? ''))}
          />
        </p>
      </ConfirmationSheet>
    </Screen>
  )
}

/** Inserts an invisible character after each "<", so that a name such as "<b>" isn't parsed as markup. */
const escapeTags = (name: string) => name.replaceAll('<', '<\u2060')

interface RowProps {
  icon: IconName
  text: string
  divider?: boolean
  onPress: () => void
}

const Row = ({ icon, text, divider, onPress }: RowProps) => (
  <ListItem leading={<DsIcon name={icon} size={24} />} divider={divider} paddingBlock="20px" chevron onPress={onPress}>
    <ListItemText>{text}</ListItemText>
  </ListItem>
)
