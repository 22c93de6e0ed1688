import { useState } from 'react'
import { TabBar } from './tab-bar'
import { TabPages } from './tab-pages'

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

export const WithPages = () => {
  const [selected, select] = useState(0)
  const days = ['Hoy', 'Mañana', 'Viernes']
  return (
    <>
      <TabBar selected={selected} onSelect={select}>
        {days.map(day => (
          <span key={day}>{day}</span>
        ))}
      </TabBar>
      <TabPages selected={selected} onSelect={select}>
        {days.map(day => (
          <p key={day} style={{ padding: 24 }}>
            {day}, de 10 a 12
          </p>
        ))}
      </TabPages>
    </>
  )
}
