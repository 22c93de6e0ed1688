import { ValueRow } from './value-row'

export const Values = () => (
  <dl style={{ display: 'grid', gap: 12 }}>
    <ValueRow label="Pago mínimo">$250.00</ValueRow>
    <ValueRow label="Pago para no generar intereses" valueColor="var(--positiveText)">
      $1,980.40
    </ValueRow>
    <ValueRow label="Te quedan" tone="critical">
      3 días
    </ValueRow>
  </dl>
)
