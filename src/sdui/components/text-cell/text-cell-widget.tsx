import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem } from '../../../design-system/list-item/list-item'
import { SduiIcon } from '../../sdui-icon'
import { ShowAndAbandon } from '../../show-and-abandon'
import { textLine } from '../../text-line'
import { sduiColor } from '../../tokens/sdui-color'
import { sduiStyleOf } from '../../tokens/sdui-style-of'
import { textClass } from '../../tokens/text-class'
import { useSdui } from '../../use-sdui'
import type { WidgetProps } from '../../widget-props'
import type { TextCellComponent, TextCellComponentAttributes } from './text-cell-component'
import { type TextCellStyle, textCellStyles } from './text-cell-styles'
import styles from './text-cell-widget.module.css'

/** A row whose look has a name. */
export function TextCellWidget({ id, attributes, events, style }: WidgetProps<TextCellComponent>) {
  const press = useSdui().handlerOf(events, undefined, 'click', id)
  const look = sduiStyleOf(textCellStyles, style, 'twoLinesLeftIconTwoLabels')
  const { left_icon, left_icon_tint_color, start_icon_size_mode, header_text, header_text_color } = attributes
  const showsPicture = left_icon && start_icon_size_mode
  const shown = events.filter(({ type }) => type === 'show')

  return (
    <>
      {shown.length > 0 && <ShowAndAbandon events={shown} />}
      <ListItem
        size={look.size}
        divider={false}
        background="transparent"
        paddingBlock={look.size === 'large' ? '12px' : '16px'}
        leading={
          showsPicture ? (
            <CachedUrlImage url={left_icon} width={120} height={120} />
          ) : (
            left_icon && <SduiIcon url={left_icon} size={20} tint={sduiColor(left_icon_tint_color || look.icon)} />
          )
        }
        leadingSize={showsPicture ? 120 : undefined}
        leadingRadius={showsPicture ? 0 : undefined}
        trailing={
          (attributes.right_header_text || attributes.right_icon) && <End attributes={attributes} look={look} />
        }
        onPress={press}
      >
        {header_text && (
          <span
            className={`${styles.header} ${textClass(look.header.style, header_text_color || look.header.color)}`}
            data-centered={look.centered}
            data-upper-case={look.upperCase}
          >
            {header_text}
          </span>
        )}
        {middle(attributes, { maxLines: attributes.middle_text_max_lines })}
      </ListItem>
    </>
  )
}

const middle = textLine('middle_text', { style: 'label2' })

function End({ attributes, look: { right } }: { attributes: TextCellComponentAttributes; look: TextCellStyle }) {
  const { right_header_text, right_header_text_color, right_icon } = attributes
  const { right_middle_text, right_middle_text_style, right_middle_text_color } = attributes

  return (
    <span className={styles.end}>
      {right_header_text && (
        <span className={styles.texts}>
          <span className={textClass('caption2', right_header_text_color || right.color)}>{right_header_text}</span>
          {right_middle_text && (
            <span className={textClass(right_middle_text_style, right_middle_text_color || right.color, right.style)}>
              {right_middle_text}
            </span>
          )}
        </span>
      )}
      {right_icon && <SduiIcon url={right_icon} size={right_header_text ? 16 : 24} />}
    </span>
  )
}
