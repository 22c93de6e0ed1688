import type { CSSProperties } from 'react'
import { LifecycleEvents } from '../../engine/lifecycle-events'
import { SduiComponents } from '../../engine/sdui-components'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { Pressable } from '../parts/pressable'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import { cardStyles } from './card-styles'
import styles from './container-box-widget.module.css'
import type { ContainerComponent } from './container-component'

/** A card that contains other components in a column or a row. */
export function ContainerBoxWidget({ id, attributes, content, events, style }: WidgetProps<ContainerComponent>) {
  const press = useSdui().getHandler({ events }, { key: id })
  const cardStyle = getSduiStyle(cardStyles, style)
  const { background_color, box_border_color, card_corner_radius, has_shadow, orientation, shadow_type } = attributes
  const components = <SduiComponents components={content} />

  return (
    <div
      className={`${styles.box} ${styles[cardStyle.name]}`}
      // If the user touches the texts, a screen reader reads the only button of the group.
      role={press && 'group'}
      data-shadow={has_shadow ? shadow_type : undefined}
      style={
        {
          ...spacingStyle('margin', attributes, cardStyle.margin),
          ...spacingStyle('padding', attributes, cardStyle.padding),
          background: background_color && sduiColor(background_color),
          borderColor: box_border_color && sduiColor(box_border_color),
          borderRadius: card_corner_radius,
        } satisfies CSSProperties
      }
    >
      <LifecycleEvents events={events} />
      <Pressable onPress={press}>
        {orientation === 'vertical' ? components : <div className={styles.row}>{components}</div>}
      </Pressable>
    </div>
  )
}
