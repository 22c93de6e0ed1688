import { LifecycleEvents } from '../../engine/lifecycle-events'
import { SduiComponent } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { PageBody } from '../container/page-body'
import styles from '../container/page-container.module.css'
import { useRegisterContainer } from '../container/use-page-container'
import { sduiColor } from '../tokens/sdui-color'
import type { FormContainerComponent } from './form-container-component'

/** A full-page form. */
export function FormContainerWidget({ id, attributes, content, events, toolbar }: WidgetProps<FormContainerComponent>) {
  const { form_id, use_theme, background_color } = attributes
  useRegisterContainer(form_id || id)

  return (
    <div
      className={styles.page}
      data-palette={use_theme === 'dark' ? 'dark' : 'light'}
      style={{ background: sduiColor(background_color, 'transparent') }}
    >
      <LifecycleEvents events={events} id={id} formId={form_id} />
      {toolbar && <SduiComponent component={toolbar} />}
      <PageBody content={content} />
    </div>
  )
}
