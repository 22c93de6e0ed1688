import { DsIconButton } from './ds-icon-button'

export const Pressable = () => (
  <>
    <DsIconButton icon="search" label="Buscar" onPress={() => {}} />
    <DsIconButton
      icon="filledClose"
      label="Cerrar"
      iconSize={16}
      size={24}
      background="transparent"
      onPress={() => {}}
    />
    <DsIconButton icon="share2" label="Compartir" disabled onPress={() => {}} />
  </>
)

export const Decorative = () => <DsIconButton icon="info" iconSize={20} size={40} />
