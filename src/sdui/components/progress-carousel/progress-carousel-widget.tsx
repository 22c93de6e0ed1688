import { useState } from 'react'
import { currentCopyLanguage } from '../../../copies/language'
import { ScaledPageCarousel } from '../../../design-system/carousel/scaled-page-carousel'
import { SduiComponent } from '../../sdui-components'
import { sduiStyleOf } from '../../tokens/sdui-style-of'
import type { WidgetProps } from '../../widget-props'
import { keysOf } from '../component'
import { BarsPageIndicator } from './bars-page-indicator'
import type { ProgressCarouselComponent } from './progress-carousel-component'
import styles from './progress-carousel-widget.module.css'

/** Components as pages that are swiped, or come one after the other by themselves. */
export function ProgressCarouselWidget({ attributes, content, style }: WidgetProps<ProgressCarouselComponent>) {
  const [page, setPage] = useState(0)
  const { hasBars } = sduiStyleOf(looks, style, 'barsProgressCarousel')
  const isAlone = content.length < 2
  const keys = keysOf(content)

  return (
    <div className={styles.carousel}>
      <ScaledPageCarousel
        label={names[currentCopyLanguage]}
        pageWidth={isAlone ? 1 : 0.85}
        flat
        slideDuration={Math.trunc(attributes?.transition_time ?? 0)}
        onPage={setPage}
      >
        {content.map((component, place) => (
          <div key={keys[place]} className={isAlone ? styles.only : styles.page}>
            <SduiComponent of={component} />
          </div>
        ))}
      </ScaledPageCarousel>
      {hasBars && !isAlone && <BarsPageIndicator current={page} count={content.length} />}
    </div>
  )
}

const looks = { barsProgressCarousel: { hasBars: true }, swipeProgressCarousel: { hasBars: false } }

const names = { es: 'Carrusel', en: 'Carousel', pt: 'Carrossel' }
