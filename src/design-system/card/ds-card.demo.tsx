import { DsCard } from './ds-card'

const shadows = ['raised', 'soft', 'light', 'hairline', 'bar'] as const

export const Shadows = () => (
  <div style={{ display: 'grid', gap: 24 }}>
    {shadows.map(shadow => (
      <DsCard key={shadow} shadow={shadow} padding={16}>
        Saldo disponible
      </DsCard>
    ))}
  </div>
)

export const Pressable = () => (
  <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 16 }}>
    <DsCard padding={16} radius={20} borderColor="var(--borderDefault)" onPress={() => {}}>
      <p>Vacaciones</p>
    </DsCard>
    <DsCard padding={16} radius={20} borderColor="var(--borderDefault)" borderWidth={2} onPress={() => {}}>
      <p>Ahorro para el viaje de fin de año con toda la familia</p>
    </DsCard>
  </div>
)
