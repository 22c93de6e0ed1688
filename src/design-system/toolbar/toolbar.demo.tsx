import { DsIconButton } from '../icon-button/ds-icon-button'
import { TitleSubtitleHeader } from './title-subtitle-header'
import { Toolbar } from './toolbar'

const back = () => {}
const help = <DsIconButton icon="question" label="Ayuda" background="transparent" onPress={() => {}} />

export const Regular = () => (
  <Toolbar title="Tus bolsillos" description="Separa tu dinero para lo que quieras" onBack={back} trailing={help} />
)

export const Loading = () => <Toolbar skeleton onBack={back} />

export const Compact = () => <Toolbar compact title="Movimientos de la tarjeta de crédito" onBack={back} divider />

export const Steps = () => (
  <>
    <Toolbar title="Ponle nombre" step={1} onBack={back} trailing={help} />
    <Toolbar title="Elige tu meta" step={2} onBack={back} trailing={help} />
  </>
)

export const PartOfAPage = () => (
  <div style={{ paddingInline: 16 }}>
    <TitleSubtitleHeader title="Tus beneficios" subtitle="Elige los que más te gustan" />
  </div>
)

export const TitleAlone = () => <Toolbar title="Paga tus servicios sin comisiones desde tu celular" />
