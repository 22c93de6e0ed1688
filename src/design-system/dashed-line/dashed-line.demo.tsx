import { DashedLine } from './dashed-line'

export const Widths = () => (
  <div style={{ display: 'grid', gap: 16 }}>
    {[328, 200, 100].map(width => (
      <div key={width} style={{ inlineSize: width }}>
        <DashedLine color="var(--coreGraysContentD)" />
      </div>
    ))}
  </div>
)
