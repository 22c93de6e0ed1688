import { useQuery } from '@tanstack/react-query'
import type { CSSProperties } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { CloseButton } from '../../../design-system/icon-button/close-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { hexColor } from '../../../design-system/tokens/hex-color'
import { openSupport } from '../../../host-bridge/device'
import { AsyncView } from '../../../screen-kit/async-view'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketsMovementDetailsModuleCopies } from '../copies'
import type { PocketMovementItem } from '../records'
import {
  type MovementDetailInfoRow,
  type MovementInfoText,
  movementDetail,
  type PocketMovementDetail,
} from './movement-detail'
import styles from './movement-details-screen.module.css'

export default function MovementDetailsScreen({ input: movement }: { input: PocketMovementItem }) {
  const detail = useQuery({ queryKey: ['detail'], queryFn: () => movementDetail(movement) })
  return <AsyncView query={detail}>{detail => <MovementVoucher detail={detail} />}</AsyncView>
}

function MovementVoucher({
  detail: { image, title, styles: detailStyles, info, buttons },
}: {
  detail: PocketMovementDetail
}) {
  const copy = useCopy(PocketsMovementDetailsModuleCopies)
  const { page } = usePage()
  const voucher = useScreenshotRef<HTMLElement>()
  // The second row only repeats the heading.
  const rows = info.filter((_, index) => index !== 1)
  const bottomButtons = buttons.filter(({ position }) => position === 'down')

  return (
    <Screen
      header={<CloseButton className={styles.close} onPress={() => page.goBack()} />}
      footer={
        <DsButton icon="transactionReport3" iconFirst onPress={openSupport}>
          {copy.pocketHelp}
        </DsButton>
      }
    >
      <article ref={voucher} className={styles.voucher}>
        <CachedUrlImage
          url={image}
          width={96}
          height={96}
          opacity={detailStyles?.image?.opacity}
          placeholderIcon="moneyCircle"
          placeholderColor="var(--inkWeak)"
        />
        <h1 style={{ opacity: detailStyles?.title?.opacity }}>{title}</h1>
        <DsCard className={styles.card} borderColor="var(--coreBordersBorderTransparent)">
          <dl>
            {Array.from(rows.entries(), ([index, row]) => (
              <InfoRow key={index} row={row} divider={index < rows.length - 1 || bottomButtons.length > 0} />
            ))}
          </dl>
          {bottomButtons.map(({ id, text }) => (
            <ListItem
              key={id}
              chevron
              divider={false}
              onPress={() => shareScreenshot(voucher.current, copy.screenShared)}
            >
              <ListItemText>{text}</ListItemText>
            </ListItem>
          ))}
        </DsCard>
      </article>
    </Screen>
  )
}

function InfoRow({ row: { title, subtitle, cell }, divider }: { row: MovementDetailInfoRow; divider: boolean }) {
  const { color, size = 0.5 } = cell?.separator ?? {}
  return (
    <div
      className={styles.row}
      style={{
        background: hexColor(cell?.background),
        borderBlockEndWidth: divider ? size : 0,
        borderColor: hexColor(color),
      }}
    >
      <dt style={textStyle(title)}>{title.text}</dt>
      {subtitle && <dd style={textStyle(subtitle)}>{subtitle.text}</dd>}
    </div>
  )
}

/** Converts the font size from pixels to rem, so that it scales with the user's text size. */
const textStyle = ({ fontSize, fontWeight, textColor }: MovementInfoText): CSSProperties => ({
  fontSize: Number(fontSize) > 0 ? `calc(${Number(fontSize) / 16}rem / var(--textZoom))` : undefined,
  fontWeight,
  color: hexColor(textColor),
})
