import { DsIcon } from '../../../design-system/icons/ds-icon'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { PressableCard } from '../parts/pressable'
import { textLine } from '../parts/text-line'
import { getSduiStyle } from '../tokens/get-sdui-style'
import type { CardBalanceComponent } from './card-balance-component'
import styles from './card-balance-widget.module.css'
import { CardImagePart } from './card-image-part'

/** The user's payment card with its balance. */
export function CardBalanceWidget({ id, attributes, events, style }: WidgetProps<CardBalanceComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { card_title, tags = [], content_header, content_text, content_footer, is_blocked, image_size } = attributes
  const hasTexts = Boolean(content_header || content_text || content_footer)

  return (
    <PressableCard
      onPress={press}
      className={styles.card}
      data-palette={getSduiStyle(palettes, style, 'lightCardBalance')}
    >
      <div className={styles.main}>
        <div className={styles.title}>
          {card_title}
          <DsIcon name="filledChevronRight" size={24} />
        </div>
        {tags.length > 0 && <div className={styles.tags}>{tags.map(renderTag)}</div>}
        {hasTexts && (
          <div
            className={styles.texts}
            data-blocked={is_blocked || undefined}
            style={{ '--letters': content_text?.length }}
          >
            {header(attributes, { maxLines: 2 })}
            <span className={styles.amount}>{amount(attributes)}</span>
            {footer(attributes, { maxLines: 2 })}
          </div>
        )}
      </div>
      <CardImagePart
        attributes={attributes}
        size={hasTexts ? 'imageLarge' : image_size ? 'imageWithText' : 'imageSmall'}
      />
    </PressableCard>
  )
}

const renderTag = (text: string, index: number) => <span key={index}>{text}</span>

const palettes = { darkCardBalance: 'dark', lightCardBalance: 'light' }

const header = textLine('content_header', { style: 'caption2', color: 'grayContentB' })
const amount = textLine('content_text', { style: 'title6' })
const footer = textLine('content_footer', { style: 'caption2', color: 'grayContentB' })
