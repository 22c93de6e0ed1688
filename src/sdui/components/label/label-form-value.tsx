import { DsDivider } from '../../../design-system/divider/ds-divider'
import { ListItem } from '../../../design-system/list-item/list-item'
import { isZeroAmount } from '../../../design-system/money/is-zero-amount'
import { leftIcon } from '../parts/left-icon'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { textClass } from '../tokens/text-class'
import type { LabelComponentAttributes, LabelFooterCellAttributes } from './label-component'
import styles from './label-widget.module.css'

interface Props {
  readonly attributes: LabelComponentAttributes
  readonly value: string
}

/** A calculated amount in a form, such as a total. While it is zero, the title tells the user what to enter. */
export function LabelFormValue({ attributes, value }: Props) {
  const { text, text_style, text_color, text_align, value_style, value_color, value_overflow } = attributes
  const { confirmation_title_text, disclaimer_text, disclaimer_text_style, label_footer_cell } = attributes
  const isZero = isZeroAmount(value)
  const hasFooter = attributes.label_type === 'footer_cell'

  return (
    <div
      className={styles.formValue}
      data-align={text_align}
      data-ellipsis={value_overflow !== 'visible' || undefined}
      data-footer-hidden={(hasFooter && isZero) || undefined}
    >
      <span className={textClass(text_style, text_color, 'caption2')}>{isZero ? text : confirmation_title_text}</span>
      <span className={textClass(value_style, value_color, 'caption2')}>{value}</span>
      {!isZero && !hasFooter && (
        <span className={textClass(disclaimer_text_style, text_color, 'label2')}>{disclaimer_text}</span>
      )}
      {!isZero && hasFooter && label_footer_cell && <LabelFormFooter cell={label_footer_cell} />}
    </div>
  )
}

function LabelFormFooter({ cell }: { cell: LabelFooterCellAttributes }) {
  return (
    <>
      <DsDivider className={styles.divider} color={sduiColor(cell.text_color)} />
      <ListItem
        size="xSmall"
        background="transparent"
        divider={cell.has_divider}
        paddingInline="4px"
        paddingBlock="4px 16px"
        leading={leftIcon(cell)}
      >
        {footerText(cell, { html: true })}
      </ListItem>
    </>
  )
}

const footerText = textLine('text', { style: 'caption2' })
