import { DsIcon } from '../icons/ds-icon'
import { ImageSelectorButton } from './image-selector-button'

export const States = () => (
  <div style={{ display: 'grid', gap: 12 }}>
    <ImageSelectorButton title="Elige una tarjeta" image={<DsIcon name="creditCard" />} onPress={() => {}} />
    <ImageSelectorButton
      title="Pagas con"
      subtitle="Tarjeta de crédito •••• 4821"
      image={<DsIcon name="creditCard" />}
      onPress={() => {}}
      onInfo={() => {}}
    />
  </div>
)
