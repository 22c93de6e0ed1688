import { color } from '../tokens/colors'
import { DashedLine } from './dashed-line'

export const Widths = () => (
  <div style={{ display: 'grid', gap: 16 }}>
    {[328, 200, 100].map(width => (
      <div key={width} style={{ inlineSize: width }}>
        <DashedLine color={color('coreGraysContentD')} />
      </div>
    ))}
  </div>
)
