import { DsButton } from '../../../design-system/button/ds-button'
import { LinkButton } from '../../../design-system/button/link-button'
import { CloseButton } from '../../../design-system/icon-button/close-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { SkeletonBox, SkeletonBoxList } from '../../../design-system/skeleton/skeleton'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { launchDeeplink, openInternalUrl, refetchOnReturn } from '../../../host-bridge/device'
import type { NumericId } from '../../../records'
import { AsyncView } from '../../../screen-kit/async-view'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import styles from './promotion-sheet.module.css'
import type { PromotionDetail } from './records'
import { promotion } from './requests'

interface Props {
  /** Undefined closes the sheet. */
  readonly id: NumericId | undefined
  readonly onClose: () => void
}

export const PromotionSheet = ({ id, onClose }: Props) => (
  <SheetContainer open={id !== undefined} onClose={onClose}>
    {id !== undefined && <PromotionLoader id={id} onClose={onClose} />}
  </SheetContainer>
)

const PromotionLoader = ({ id, onClose }: { id: NumericId; onClose: () => void }) => (
  <AsyncView
    // A failed request is sent again the next time the sheet opens.
    query={useBackendQuery(promotion(id), { retryOnMount: true })}
    loading={
      <div className={styles.promotion}>
        <SkeletonListItem leading padding="16px 0" />
        <SkeletonBoxList count={4} spacing={12} height={16} />
        <SkeletonBox height={56} radius={100} />
      </div>
    }
    renderError={retry => <InlineErrorMessage retry={retry} />}
  >
    {detail => <Promotion detail={detail} onClose={onClose} />}
  </AsyncView>
)

function Promotion({ detail, onClose }: { detail: PromotionDetail; onClose: () => void }) {
  const { logo, companyName, shortDescription, text, termsText, termsUrl, ...button } = detail
  const openOffer = () => {
    onClose()
    if (button.buttonDeeplink) return refetchOnReturn(launchDeeplink(button.buttonDeeplink))
    return button.buttonUrl && refetchOnReturn(openInternalUrl(button.buttonUrl))
  }
  return (
    <div className={styles.promotion}>
      <ListItem
        divider={false}
        paddingInline="0px"
        leadingSize={48}
        leading={<CachedUrlImage url={logo} width={48} height={48} />}
        trailing={<CloseButton onPress={onClose} />}
      >
        <ListItemText font="var(--text20ExtraBold)" maxLines={1}>
          {companyName}
        </ListItemText>
        <ListItemText kind="lineTwo">
          <TaggedRichText text={shortDescription} />
        </ListItemText>
      </ListItem>
      <p className={styles.text}>
        <TaggedRichText text={text} boldStyle={{ font: 'var(--text16Bold)' }} />
      </p>
      <LinkButton
        className={styles.terms}
        icon="filledChevronRight"
        onPress={() => refetchOnReturn(openInternalUrl(termsUrl))}
      >
        {termsText}
      </LinkButton>
      <DsButton onPress={openOffer}>{button.buttonText}</DsButton>
    </div>
  )
}
