import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import type { AutoRedeemModalModel } from './records'
import styles from './rule-sheet.module.css'

interface Props {
  /** What is asked; with nothing to ask, the sheet is closed. */
  readonly question: AutoRedeemModalModel | undefined
  readonly onYes: () => void
  readonly onClose: () => void
}

/** Asks once more before a rule is changed or removed. */
export const RuleSheet = ({ question, onYes, onClose }: Props) => (
  <SheetContainer
    floating
    open={question !== undefined}
    title={question?.title}
    headerIcon={<DsIcon name="thunder" />}
    onClose={onClose}
  >
    {question?.subtitle && <p className={styles.text}>{question.subtitle}</p>}
    {question?.disclaimer && (
      <p className={styles.disclaimer}>
        <DsIcon name="info" />
        <span>
          <TaggedRichText text={question.disclaimer} />
        </span>
      </p>
    )}
    <SheetButtons beside>
      <DsButton variant="secondary" onPress={onClose}>
        {question?.secondaryButton}
      </DsButton>
      <DsButton onPress={onYes}>{question?.primaryButton}</DsButton>
    </SheetButtons>
  </SheetContainer>
)
