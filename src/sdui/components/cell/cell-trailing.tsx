import { SduiComponents } from '../../engine/sdui-components'
import { textLine } from '../parts/text-line'
import type { CellComponent, CellComponentAttributes } from './cell-component'
import styles from './cell-widget.module.css'

/** Renders the text and the buttons at the end of a list row. */
export function cellTrailing(attributes: CellComponentAttributes, actions: CellComponent['actions']) {
  const renderText = actions.length > 0 ? textBesideButtons : textWithoutButtons
  const text = renderText(attributes, { html: attributes.use_right_header_html_text })
  if (actions.length === 0) return text
  return (
    <span className={styles.actions}>
      {text}
      <SduiComponents components={actions} />
    </span>
  )
}

const textBesideButtons = textLine('right_header_text', { style: 'caption2' })
const textWithoutButtons = textLine('right_header_text', { style: 'caption4' })
