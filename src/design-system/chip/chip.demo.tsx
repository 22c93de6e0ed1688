import { useState } from 'react'
import { DsIcon } from '../icons/ds-icon'
import { Chip } from './chip'

const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const
const sizes = ['xsmall', 'small', 'medium', 'large', 'xlarge'] as const

export function Labels() {
  const [size, setSize] = useState<string>('medium')
  return (
    <div style={row}>
      {sizes.map(each => (
        <Chip key={each} size={each} selected={each === size} onPress={() => setSize(each)}>
          12 meses
        </Chip>
      ))}
      <Chip>Cashback</Chip>
      <Chip size="large" secondaryText="Sin intereses" onPress={() => {}}>
        03
      </Chip>
      <Chip size="large" selected appearance={{ gradient: 'var(--gradientPay)', textColor: 'var(--inkStrong)' }}>
        Recomendado
      </Chip>
    </div>
  )
}

export function Colored() {
  return (
    <div style={row}>
      {sizes.map((size, index) => (
        <Chip
          key={size}
          variant="colored"
          size={size}
          selected={index === 2}
          iconAtEnd={index % 2 === 1}
          icon={<DsIcon name="gift" size={12} />}
          iconBackground="var(--brandWeak)"
          onPress={() => {}}
        >
          Recargas
        </Chip>
      ))}
    </div>
  )
}

export function Options() {
  const [amount, setAmount] = useState('$100')
  return (
    <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 16 }}>
      {['$50', '$100', '$200', 'Un monto con un nombre muy largo'].map(option => (
        <Chip key={option} variant="option" selected={option === amount} onPress={() => setAmount(option)}>
          {option}
        </Chip>
      ))}
      <Chip variant="option" disabled onPress={() => {}}>
        $500
      </Chip>
      <Chip variant="option" skeleton>
        {' '}
      </Chip>
    </div>
  )
}

export function Disabled() {
  return (
    <div style={row}>
      <Chip size="medium" disabled onPress={() => {}}>
        6 meses
      </Chip>
      <Chip size="medium" disabled selected onPress={() => {}}>
        12 meses
      </Chip>
    </div>
  )
}
