import { Suspense, useLayoutEffect } from 'react'
import { PageLoader } from '../../design-system/loader/page-loader'
import type { ComponentConfig } from '../component-config'
import { SduiComponent } from '../sdui-components'
import { CurrentSduiPage } from '../use-sdui'
import styles from './sdui-content.module.css'
import { SduiModalSheet } from './sdui-modal-sheet'
import type { SduiPageController } from './sdui-page-controller'

interface Props {
  readonly page: SduiPageController
  readonly root: ComponentConfig
}

/** A server-driven page as it is seen: its components, and its sheet over them. */
export function SduiContent({ page, root }: Props) {
  useLayoutEffect(() => {
    page.root = root
  }, [page, root])

  return (
    <CurrentSduiPage value={page}>
      <div className={styles.page}>
        <Suspense fallback={<PageLoader />}>
          <SduiComponent of={root} />
          <SduiModalSheet />
        </Suspense>
      </div>
    </CurrentSduiPage>
  )
}
