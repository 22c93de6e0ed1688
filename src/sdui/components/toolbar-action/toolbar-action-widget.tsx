import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { actionLabel } from '../parts/action-label'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import type { ToolbarActionComponent } from './toolbar-action-component'
import styles from './toolbar-action-widget.module.css'

/** A round button in a toolbar. */
export function SduiToolbarActionView({ id, attributes, events, style }: WidgetProps<ToolbarActionComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  return (
    <span className={styles.action} data-palette="light">
      <DsIconButton
        icon={<CachedUrlImage url={attributes.image_url} width={24} height={24} />}
        label={actionLabel(id)}
        background={sduiColor(attributes.background_color || 'primaryA')}
        className={getSduiStyle(styleVariants, style)}
        onPress={press}
      />
    </span>
  )
}

const styleVariants = { shadowActionStyle: styles.shadow, plainActionStyle: '' }
