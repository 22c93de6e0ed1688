import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { SheetButtons } from '../../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import type { AutoRedeemConfirmationArgs, AutoRedeemModalModel } from './records'
import styles from './rule-sheet.module.css'
import { useSubmitRule } from './use-submit-rule'

/** What is asked, with what a yes to it means: the page's own data may change while it stands open. */
export interface RuleChange {
  readonly texts: AutoRedeemModalModel
  readonly args: AutoRedeemConfirmationArgs
}

interface Props {
  /** With nothing to ask, the sheet is closed. */
  readonly change: RuleChange | undefined
  readonly onClose: () => void
}

/** Asks once more before a rule is changed or removed. */
export function RuleSheet({ change: question, onClose }: Props) {
  const confirm = useSubmitRule()
  const words = question?.texts
  const agree = () => {
    onClose()
    if (question) confirm(question.args)
  }

  return (
    <SheetContainer
      floating
      open={question !== undefined}
      title={words?.title}
      headerIcon={<DsIcon name="thunder" />}
      onClose={onClose}
    >
      {words?.subtitle && <p className={styles.text}>{words.subtitle}</p>}
      {words?.disclaimer && (
        <p className={styles.disclaimer}>
          <DsIcon name="info" />
          <span>
            <TaggedRichText text={words.disclaimer} />
          </span>
        </p>
      )}
      <SheetButtons beside>
        <DsButton variant="secondary" onPress={onClose}>
          {words?.secondaryButton}
        </DsButton>
        <DsButton onPress={agree}>{words?.primaryButton}</DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}
