import { StepProgress } from './step-progress'

export const Steps = () => [0, 1, 2].map(step => <StepProgress key={step} current={step} total={2} />)
