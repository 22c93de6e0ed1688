import type { ReactNode } from 'react'
import { DsButton } from '../button/ds-button'
import { ListItem, ListItemText } from '../list-item/list-item'
import { CollapsibleHeader } from './collapsible-header'
import { CollapsingImageHeader } from './collapsing-image-header'

const services = ['Luz', 'Agua', 'Gas', 'Internet', 'Teléfono', 'Televisión', 'Peaje', 'Predial', 'Escuela', 'Seguro']

const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="12" fill="seagreen"/><path fill="white" d="M13 4 7 13h4l-1 7 7-10h-5z"/></svg>`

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
        logoUrl={`data:image/svg+xml,${encodeURIComponent(logo)}`}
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
