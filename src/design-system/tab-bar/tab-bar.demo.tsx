import { useState } from 'react'
import { TabBar } from './tab-bar'

const variants = ['segmented', 'pill', 'underline'] as const

function Tabs({ names }: { names: string[] }) {
  const [selected, select] = useState(0)
  return (
    <div style={{ display: 'grid', gap: 32, paddingBlock: 16 }}>
      {variants.map(variant => (
        <TabBar key={variant} variant={variant} label="Movimientos" selected={selected} onSelect={select}>
          {names.map(name => (
            <span key={name} style={{ paddingInline: 8 }}>
              {name}
            </span>
          ))}
        </TabBar>
      ))}
    </div>
  )
}

export const Three = () => <Tabs names={['Todos', 'Ingresos', 'Gastos']} />
export const Six = () => <Tabs names={['Todos', 'Comida', 'Restaurantes', 'Viajes', 'Súper', 'Farmacia']} />
