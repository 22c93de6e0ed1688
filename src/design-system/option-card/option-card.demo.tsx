import { DsIcon } from '../icons/ds-icon'
import { OptionCard, OptionCardSkeleton } from './option-card'

const press = () => {}

export const States = () => (
  <div style={{ display: 'flex', gap: 8, paddingBlockStart: 18, overflow: 'auto' }}>
    <OptionCard title="Luz de la casa" image={<DsIcon name="lightGas" />} onPress={press}>
      $1,250.00
    </OptionCard>
    <OptionCard
      locked
      title="Restaurantes y cafés de especialidad"
      image={<DsIcon name="restaurant" />}
      onPress={press}
    >
      Hasta 10% de cashback en cada pedido
    </OptionCard>
    <OptionCardSkeleton />
  </div>
)
