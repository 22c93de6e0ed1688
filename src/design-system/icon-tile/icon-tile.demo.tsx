import { DsIcon } from '../icons/ds-icon'
import { IconTile } from './icon-tile'

const press = () => {}
const row = { display: 'grid', gridTemplateColumns: 'repeat(4, 1fr)', gap: 8, alignItems: 'start' }

export const States = () => (
  <div style={row}>
    <IconTile image={<DsIcon name="transfer" size={20} />} onPress={press}>
      Transferir
    </IconTile>
    <IconTile active image={<DsIcon name="wallet" size={20} color="var(--inkContrast)" />} onPress={press}>
      Bolsillos
    </IconTile>
    <IconTile disabled image={<DsIcon name="withdraw" size={20} color="var(--quietText)" />} onPress={press}>
      Retirar efectivo en cajeros
    </IconTile>
    <IconTile showBadge image={<DsIcon name="gift" size={20} />} onPress={press}>
      Tarjetas de regalo
    </IconTile>
  </div>
)

export const Horizontal = () => (
  <div style={{ ...row, gridTemplateColumns: '1fr 1fr', justifyItems: 'start' }}>
    <IconTile horizontal image={<DsIcon name="lightGas" size={20} />} onPress={press}>
      Luz y gas
    </IconTile>
    <IconTile horizontal skeleton image={null}>
      Luz y gas
    </IconTile>
  </div>
)

export const Skeleton = () => (
  <div style={row}>
    <IconTile skeleton image={null}>
      Transferir
    </IconTile>
  </div>
)
