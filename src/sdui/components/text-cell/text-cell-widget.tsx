import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem } from '../../../design-system/list-item/list-item'
import { LifecycleEvents } from '../../engine/lifecycle-events'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { SduiIcon } from '../parts/sdui-icon'
import { textLine } from '../parts/text-line'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import { textClass } from '../tokens/text-class'
import type { TextCellComponent, TextCellComponentAttributes } from './text-cell-component'
import { type TextCellStyle, textCellStyles } from './text-cell-styles'
import styles from './text-cell-widget.module.css'

/** A list row. The backend selects one of its style variants by name. */
export function TextCellWidget({ id, attributes, events, style }: WidgetProps<TextCellComponent>) {
  const press = useSdui().getHandler({ attributes, events }, { key: id })
  const variant = getSduiStyle(textCellStyles, style, 'twoLinesLeftIconTwoLabels')
  const { left_icon, left_icon_tint_color, start_icon_size_mode, header_text, header_text_color } = attributes
  const hasLargeImage = left_icon && start_icon_size_mode
  const showEvents = events.filter(({ type }) => type === 'show')

  return (
    <>
      {showEvents.length > 0 && <LifecycleEvents events={showEvents} />}
      <ListItem
        size={variant.size}
        divider={false}
        background="transparent"
        paddingBlock={variant.size === 'large' ? '12px' : '16px'}
        leading={
          hasLargeImage ? (
            <CachedUrlImage url={left_icon} width={120} height={120} />
          ) : (
            left_icon && <SduiIcon url={left_icon} size={20} tint={sduiColor(left_icon_tint_color || variant.icon)} />
          )
        }
        leadingSize={hasLargeImage ? 120 : undefined}
        leadingRadius={hasLargeImage ? 0 : undefined}
        value={
          (attributes.right_header_text || attributes.right_icon) && (
            <Trailing attributes={attributes} variant={variant} />
          )
        }
        onPress={press}
      >
        {header_text && (
          <span
            className={`${styles.header} ${textClass(variant.header.style, header_text_color || variant.header.color)}`}
            data-centered={variant.centered}
            data-upper-case={variant.upperCase}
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

function Trailing({
  attributes,
  variant: { right },
}: {
  attributes: TextCellComponentAttributes
  variant: TextCellStyle
}) {
  const { right_header_text, right_header_text_color, right_icon } = attributes
  const { right_middle_text, right_middle_text_style, right_middle_text_color } = attributes

  return (
    <span className={styles.trailing}>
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
