import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ConfirmationSheet } from '../../../design-system/sheet/confirmation-sheet'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import type { AutoRedeemConfirmationArgs, AutoRedeemModalModel } from './records'
import styles from './rule-sheet.module.css'
import { useSubmitRule } from './use-submit-rule'

export interface RuleChange {
  readonly texts: AutoRedeemModalModel
  readonly args: AutoRedeemConfirmationArgs
}

interface Props {
  /** Undefined closes the sheet. */
  readonly change: RuleChange | undefined
  readonly onClose: () => void
}

/** Asks the user for confirmation before a rule is changed or removed. */
export function RuleSheet({ change, onClose }: Props) {
  const submitRule = useSubmitRule()
  const texts = change?.texts

  return (
    <ConfirmationSheet
      floating
      horizontal
      open={change !== undefined}
      title={texts?.title}
      headerIcon={<DsIcon name="thunder" />}
      onClose={onClose}
      confirmLabel={texts?.primaryButton}
      onConfirm={() => change && submitRule(change.args)}
      cancelLabel={texts?.secondaryButton}
    >
      {texts?.subtitle && <p className={styles.text}>{texts.subtitle}</p>}
      {texts?.disclaimer && (
        <p className={styles.disclaimer}>
          <DsIcon name="info" />
          <span>
            <TaggedRichText text={texts.disclaimer} />
          </span>
        </p>
      )}
    </ConfirmationSheet>
  )
}
