import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { cardStyles } from '../container/card-styles'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor, sduiColorOrHex } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import type { CollapsableContainerComponent } from './collapsable-container-component'
import styles from './collapsable-container-widget.module.css'

/** A card with a second card that slides out from behind it. */
export function CollapsableContainerWidget({ attributes, content, collapsable_content, style }: Props) {
  const cardStyle = getSduiStyle(cardStyles, style)
  const { content_background_color: color, collapsable_background_color: collapsableColor } = attributes

  return (
    <div className={styles.container} data-style={cardStyle.name} style={spacingStyle('margin', {}, cardStyle.margin)}>
      <div
        className={styles.card}
        style={{ ...spacingStyle('padding', {}, cardStyle.padding), background: color && sduiColor(color) }}
      >
        <SduiComponents components={content} />
      </div>
      <div className={styles.behind}>
        <div
          className={styles.collapsable}
          style={{
            background:
              cardStyle.name === 'rounded'
                ? undefined
                : (sduiColorOrHex(collapsableColor) ?? sduiColor(collapsableColor)),
          }}
        >
          <SduiComponents components={collapsable_content} />
        </div>
      </div>
    </div>
  )
}

type Props = WidgetProps<CollapsableContainerComponent>
