import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { PressableCard } from '../parts/pressable'
import { getSduiStyle } from '../tokens/get-sdui-style'
import type { PromotionComponent } from './promotion-component'
import styles from './promotion-widget.module.css'

/** A promotional card with a background image. Either it contains a button, or the whole card is clickable. */
export function SduiPromotionView({ id, attributes, events, style }: WidgetProps<PromotionComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const variant = getSduiStyle(styleVariants, style)
  const { image_url, button_image_url, title = '', description, action_text, show_progress } = attributes

  return (
    <PressableCard onPress={action_text ? undefined : press} className={`${styles.promotion} ${variant.card}`}>
      {image_url && <CachedUrlImage url={image_url} position="right" backdrop />}
      <p className={styles.title}>{title.split('**').map(highlightOddParts)}</p>
      {description && <p className={styles.description}>{description}</p>}
      {show_progress ? (
        <ProgressRing size={32} trackColor="var(--coreGraysContentD)" />
      ) : (
        action_text && (
          <DsButton
            size="small"
            icon={
              button_image_url ? (
                <CachedUrlImage url={button_image_url} width={20} height={20} color={variant.icon} />
              ) : undefined
            }
            iconFirst
            textColor={variant.label}
            onPress={press}
          >
            {action_text}
          </DsButton>
        )
      )}
    </PressableCard>
  )
}

/** Highlights the text between asterisks, such as the percentage in "Gana **5 %** en todo". */
const highlightOddParts = (part: string, index: number) =>
  index % 2 === 0 ? part : <em key={index}>{part.replaceAll('*', '')}</em>

const white = 'var(--inkOnColor)'
const black = 'var(--surfaceBlack)'
const styleVariants = {
  slateBlueLightAccentPromotionStyle: { card: styles.light, label: 'var(--coreGraysContentE)', icon: white },
  slateBlueAccentPromotionStyle: { card: styles.dark, label: white, icon: white },
  shortcutPromotionStyle: { card: styles.shortcut, label: black, icon: black },
}
