import { useCopy } from '../../../copies/use-copy'
import { ServipagModuleCopies } from '../copies'
import styles from './checkout-servipag-screen.module.css'
import { InstructionScreen } from './instruction-screen'
import { openInHost } from './open-in-host'

export default function CheckoutServipagScreen() {
  const copy = useCopy(ServipagModuleCopies)
  return (
    <InstructionScreen
      compact
      title={copy.screentitle}
      steps={[
        [copy.stepOneTitle, copy.stepOneSubTitle],
        [copy.stepTwoTitle, copy.stepTwoSubTitle],
        [copy.stepThreeTitle, copy.stepThreeSubTitle],
        [copy.stepFourTitle, copy.stepFourSubTitle],
      ]}
      continueLabel={copy.continueButton}
      onContinue={() => openInHost('openBrowser')}
    >
      <div className={styles.heading}>
        <h2>{copy.title}</h2>
        <p>{copy.subtitle}</p>
      </div>
    </InstructionScreen>
  )
}
