import type { ReactNode } from 'react'
import { DsButton } from '../button/ds-button'
import { ListItem, ListItemText } from '../list-item/list-item'
import { CollapsibleHeader } from './collapsible-header'
import { CollapsingImageHeader } from './collapsing-image-header'

const services = ['Luz', 'Agua', 'Gas', 'Internet', 'Teléfono', 'Televisión', 'Peaje', 'Predial', 'Escuela', 'Seguro']

const Page = ({ header }: { header: ReactNode }) => (
  <div style={{ blockSize: 480, overflow: 'auto' }}>
    {header}
    {[...services, ...services.map(service => `${service} de la oficina`)].map(service => (
      <ListItem key={service}>
        <ListItemText>{service}</ListItemText>
      </ListItem>
    ))}
  </div>
)

export const Title = () => (
  <Page
    header={
      <CollapsibleHeader
        title="Paga tus servicios"
        subtitle="Elige el servicio que quieres pagar y ten tu recibo a la mano"
        onBack={() => {}}
      />
    }
  />
)

export const LongTitle = () => (
  <Page header={<CollapsibleHeader title="Servicios guardados de todas tus casas y oficinas" onBack={() => {}} />} />
)

export const Logo = () => (
  <Page
    header={
      <CollapsingImageHeader
        logoUrl=""
        title="$1,250.00"
        subtitle="Comisión Federal de Electricidad"
        onClose={() => {}}
      >
        <DsButton size="small" variant="terciary" onPress={() => {}}>
          Ver recibo
        </DsButton>
      </CollapsingImageHeader>
    }
  />
)
