import { ActionCard } from './action-card'

const press = () => {}
const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'start', gap: 8 } as const

export const Sizes = () => (
  <div style={row}>
    <ActionCard size="small" caption="Cashback" icon="cashback" onPress={press}>
      $250.00
    </ActionCard>
    <ActionCard size="compact" caption="Tu código" icon="friends2" onPress={press}>
      Comparte y gana con tus amigos cada vez que pidan
    </ActionCard>
    <ActionCard size="horizontal" caption="Convierte" icon="moneyCircle" onPress={press}>
      Créditos
    </ActionCard>
    <ActionCard size="big" caption="Beneficios" icon="gift" onPress={press}>
      Elige tus favoritos
    </ActionCard>
  </div>
)

export const States = () => (
  <div style={row}>
    <ActionCard size="small" caption="Cashback" icon="cashback">
      Pronto
    </ActionCard>
    <ActionCard size="small" skeleton>
      Pronto
    </ActionCard>
    <ActionCard size="horizontal" onPress={press} padding={16}>
      <strong>LUCIA25</strong>
      Toca para compartir
    </ActionCard>
  </div>
)
