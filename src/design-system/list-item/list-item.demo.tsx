import { useState } from 'react'
import { DsIconButton } from '../icon-button/ds-icon-button'
import { DsIcon } from '../icons/ds-icon'
import { ListItem, ListItemText } from './list-item'
import { SelectableListItem } from './selectable-list-item'

export const Sizes = () =>
  (['large', 'regular', 'small', 'xSmall'] as const).map(size => (
    <ListItem
      key={size}
      size={size}
      leading={<DsIcon name="creditCard" size={16} />}
      leadingBackground="var(--brandWeak)"
      trailing="$1,250.00"
      chevron
    >
      <ListItemText>Pago de tarjeta</ListItemText>
      <ListItemText kind="lineTwo">12 de mayo, 10:24</ListItemText>
    </ListItem>
  ))

export const Pressable = () => (
  <>
    <ListItem leading={<DsIcon name="settings" />} chevron onPress={() => {}}>
      <ListItemText>Configuración del bolsillo</ListItemText>
    </ListItem>
    <ListItem
      divider={false}
      trailing={<DsIconButton icon="copy" label="Copiar la CLABE" onPress={() => {}} />}
      onPress={() => {}}
    >
      <ListItemText>CLABE interbancaria</ListItemText>
      <ListItemText kind="lineTwo">646 180 1234 5678 9012</ListItemText>
    </ListItem>
  </>
)

export const LongText = () => (
  <ListItem size="large" leading={<DsIcon name="home" />} trailing="$1,000,250,000.00" chevron>
    <ListItemText maxLines={2}>
      Comisión Federal de Electricidad, suministro básico de la casa de mis papás en Guadalajara
    </ListItemText>
    <ListItemText kind="lineTwo">Vence el 30 de septiembre de 2025, no olvides pagar a tiempo</ListItemText>
  </ListItem>
)

export const Skeleton = () => (
  <ListItem skeleton leading={<DsIcon name="home" />}>
    <ListItemText>Luz</ListItemText>
    <ListItemText kind="lineTwo">Casa</ListItemText>
  </ListItem>
)

export function Selectable() {
  const [chosen, choose] = useState('Semanal')
  return ['Semanal', 'Quincenal', 'Mensual'].map(frequency => (
    <SelectableListItem
      key={frequency}
      name="frequency"
      checked={frequency === chosen}
      onSelect={() => choose(frequency)}
    >
      <ListItemText>{frequency}</ListItemText>
    </SelectableListItem>
  ))
}
