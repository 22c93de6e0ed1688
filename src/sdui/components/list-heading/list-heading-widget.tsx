import { DsButton } from '../../../design-system/button/ds-button'
import { ListItem } from '../../../design-system/list-item/list-item'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import type { ListHeadingComponent } from './list-heading-component'
import styles from './list-heading-widget.module.css'

/** The heading of a list, often with a button that opens the complete list. */
export function SduiListHeadingView({ id, attributes, events }: WidgetProps<ListHeadingComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { title, subtitle, button_text, list_heading_style } = attributes

  return (
    <ListItem
      size="xSmall"
      divider={false}
      paddingInline="24px"
      trailing={
        button_text && (
          <DsButton
            variant="label"
            size="small"
            fitContent
            textColor="var(--brandText)"
            onPress={press}
            className={styles.button}
          >
            {button_text}
          </DsButton>
        )
      }
    >
      <h2 className={styles.title}>{title}</h2>
      {list_heading_style === 'TWO_LINES' && <span className={styles.subtitle}>{subtitle}</span>}
    </ListItem>
  )
}
