import { DsDivider } from './ds-divider'

export const Horizontal = () => (
  <>
    <DsDivider />
    <DsDivider thickness={1} color="var(--inkBrand)" />
  </>
)

export const Vertical = () => (
  <div style={{ display: 'flex', gap: 16, blockSize: 24 }}>
    Ingresos
    <DsDivider vertical thickness={1} />
    Gastos
  </div>
)
