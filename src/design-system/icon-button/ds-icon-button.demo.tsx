import { DsIconButton } from './ds-icon-button'

export const Pressable = () => (
  <>
    <DsIconButton icon="search" label="Buscar" onPress={() => {}} />
    <DsIconButton icon="filledClose" label="Cerrar" size={16} radius={12} background="transparent" onPress={() => {}} />
    <DsIconButton icon="share2" label="Compartir" disabled onPress={() => {}} />
  </>
)

export const Decorative = () => <DsIconButton icon="info" size={20} radius={20} />
