import { Suspense } from 'react'
import { PageLoader } from '../../design-system/loader/page-loader'
import { SduiComponent } from '../sdui-components'
import { CurrentSduiPage } from '../use-sdui'
import styles from './sdui-content.module.css'
import { SduiModalSheet } from './sdui-modal-sheet'
import type { SduiPageController } from './sdui-page-controller'

/** A server-driven page as it is seen: its components, and its sheet over them. */
export function SduiContent({ page }: { page: SduiPageController }) {
  return (
    <CurrentSduiPage value={page}>
      <div className={styles.page}>
        <Suspense fallback={<PageLoader />}>
          <SduiComponent of={page.root} />
          <SduiModalSheet />
        </Suspense>
      </div>
    </CurrentSduiPage>
  )
}
