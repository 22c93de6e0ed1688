import type { ReactNode } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import type { PressHandler } from '../../../design-system/press/use-press'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import styles from './instruction-screen.module.css'

interface InstructionScreenProps {
  readonly title: string
  readonly subtitle?: string
  readonly compact?: boolean
  readonly steps: readonly InstructionStep[]
  readonly continueLabel: string
  /** Called when the user presses the button. By default, the page closes. */
  readonly onContinue?: PressHandler
  /** Rendered above the steps, such as an account number. */
  readonly children?: ReactNode
}

type InstructionStep = readonly [title: string, description: string]

/** Step-by-step instructions for a payment that the user makes outside of the module. */
export function InstructionScreen({
  steps,
  continueLabel,
  onContinue,
  children,
  ...screenProps
}: InstructionScreenProps) {
  const { page } = usePage()

  return (
    <Screen {...screenProps} footer={<DsButton onPress={onContinue ?? (() => page.exit())}>{continueLabel}</DsButton>}>
      {children}
      <ol className={styles.steps}>
        {steps.map((step, index) => (
          <InstructionStepRow key={step[0]} number={index + 1} step={step} />
        ))}
      </ol>
    </Screen>
  )
}

const InstructionStepRow = ({ number, step: [title, description] }: { number: number; step: InstructionStep }) => (
  <li className={styles.step}>
    <span className={styles.number}>{number}.</span>
    <div className={styles.text}>
      <h2>{title}</h2>
      <p>{description}</p>
    </div>
  </li>
)
