import { PageLoader } from './page-loader'
import { ProgressRing } from './progress-ring'

export const Page = () => (
  <div style={{ blockSize: 300 }}>
    <PageLoader />
  </div>
)

export const Ring = () => (
  <div style={{ paddingInline: 16 }}>
    <ProgressRing size={24} stroke={2.5} />
  </div>
)
