import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import type { IconName } from '../../../design-system/icons/icon-names'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { track } from '../../../host-bridge/tracking'
import { navigate } from '../../../screen-kit/navigation/navigator'
import { useViewed } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { SettingsPocketsModuleCopies } from '../copies'
import { events, nameAndCode } from '../events'
import { useOpenPocket } from '../open-pocket'
import { DeletionSheet } from './deletion-sheet'

/** What can be changed about the open pocket. */
export default function SettingsScreen() {
  const copy = useCopy(SettingsPocketsModuleCopies)
  const pocket = useOpenPocket()
  const [isDeleting, setDeleting] = useState(false)
  useViewed(events.settingsViewed)

  const open = (ACTION: string, route: string) => () => {
    track(events.settingsAction, { ACTION, ...nameAndCode(pocket) })
    navigate(route, { argument: pocket, transition: 'right' })
  }
  const remove = () => {
    setDeleting(false)
    open('DELETE_POCKET', 'pockets/delete_pocket')()
  }

  return (
    <Screen title={copy.title} wide>
      <Row icon="idCard" text={copy.customize} onPress={open('EDIT_NAME_TYPE', 'pockets/personalization_edit')} />
      <Row icon="moneyIco" text={copy.goal} onPress={open('EDIT_GOAL', 'pockets/edit_goal')} />
      <Row icon="trash" text={copy.delete} divider={false} onPress={() => setDeleting(true)} />
      <DeletionSheet
        open={isDeleting}
        pocketName={pocket?.additionalData?.name ?? ''}
        onDelete={remove}
        onClose={() => setDeleting(false)}
      />
    </Screen>
  )
}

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
