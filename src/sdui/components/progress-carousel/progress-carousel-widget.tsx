import { useState } from 'react'
import { currentCopyLanguage } from '../../../copies/language'
import { ScaledPageCarousel } from '../../../design-system/carousel/scaled-page-carousel'
import { getReactKeys } from '../../engine/component'
import { SduiComponent } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { BarsPageIndicator } from './bars-page-indicator'
import type { ProgressCarouselComponent } from './progress-carousel-component'
import styles from './progress-carousel-widget.module.css'

/** A carousel with one component per page. It can advance automatically. */
export function ProgressCarouselWidget({ attributes, content, style }: WidgetProps<ProgressCarouselComponent>) {
  const [page, setPage] = useState(0)
  const { hasBars } = getSduiStyle(styleVariants, style, 'barsProgressCarousel')
  const hasSinglePage = content.length < 2
  const keys = getReactKeys(content)

  return (
    <div className={styles.carousel}>
      <ScaledPageCarousel
        label={labels[currentCopyLanguage]}
        pageWidth={hasSinglePage ? 1 : 0.85}
        flat
        slideDuration={Math.trunc(attributes?.transition_time ?? 0)}
        onPageChange={setPage}
      >
        {content.map((component, index) => (
          <div key={keys[index]} className={hasSinglePage ? styles.singlePage : styles.page}>
            <SduiComponent component={component} />
          </div>
        ))}
      </ScaledPageCarousel>
      {hasBars && !hasSinglePage && <BarsPageIndicator current={page} count={content.length} />}
    </div>
  )
}

const styleVariants = { barsProgressCarousel: { hasBars: true }, swipeProgressCarousel: { hasBars: false } }

const labels = { es: 'Carrusel', en: 'Carousel', pt: 'Carrossel' }
