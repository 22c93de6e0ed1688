import { useQuery } from '@tanstack/react-query'
import type { CopyTexts } from '../../../copies/define-copies'
import { loadTranslations } from '../../../copies/host-translations'
import { TranslationsContext, useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { withTimeout } from '../../../host-bridge/call-host'
import { copyToClipboard } from '../../../screen-kit/share'
import { GiftCardsTransactionConfirmationModuleCopies, VoucherCodeCopies } from '../gift-cards-copies'
import { useMarket } from '../market'
import type { CheckoutProduct, GiftCardResult } from './records'
import styles from './voucher-codes.module.css'

interface Props {
  readonly product: CheckoutProduct
  readonly result: GiftCardResult
}

/** The purchased codes, if the payment includes any. */
export function VoucherCodes({ product, result }: Props) {
  if (!result.hasCode) return null
  return (
    <div className={styles.onVoucher}>
      {product === 'giftCards' ? <GiftCardCodes result={result} /> : <CodesOfOtherProduct result={result} />}
    </div>
  )
}

const GiftCardCodes = ({ result }: Pick<Props, 'result'>) => (
  <Codes copy={useCopy(GiftCardsTransactionConfirmationModuleCopies)} result={result} />
)

/**
 * Shows the code that some phone top-ups include. The texts for codes belong to gift cards and have to load first. If this takes longer
 * than a second, default texts are shown.
 */
function CodesOfOtherProduct({ result }: Pick<Props, 'result'>) {
  const { tables, copies } = useMarket().copies.transactionConfirmation.giftCards
  const defaultTexts = useCopy(VoucherCodeCopies)
  const texts = useQuery({
    queryKey: ['texts of codes'],
    queryFn: () => withTimeout(1000, loadTranslations(tables, copies)),
  })
  if (texts.isPending) return <div data-missing /> // blocks screenshots until the texts have loaded
  if (!texts.data) return <Codes copy={defaultTexts} result={result} />
  return (
    <TranslationsContext value={texts.data}>
      <GiftCardCodes result={result} />
    </TranslationsContext>
  )
}

interface CodesProps extends Pick<Props, 'result'> {
  readonly copy: CopyTexts<typeof VoucherCodeCopies>
}

export function Codes({ copy, result: { giftCardCode, activationCode } }: CodesProps) {
  return (
    <div className={styles.codes}>
      <NotificationBanner icon="info">{copy.giftCardCodeMessage}</NotificationBanner>
      <DsCard borderColor="var(--coreBordersBorderTransparent)">
        {giftCardCode && (
          <Code
            label={copy.giftCardCode}
            code={giftCardCode}
            copiedMessage={copy.giftCardCopiedCode}
            divider={activationCode !== ''}
          />
        )}
        {activationCode && (
          <Code
            label={copy.giftCardPin}
            code={activationCode}
            copiedMessage={copy.giftCardCopiedCode}
            divider={false}
          />
        )}
      </DsCard>
    </div>
  )
}

interface CodeProps {
  readonly label: string
  readonly code: string
  /** Shown after the user has copied the code. */
  readonly copiedMessage: string
  readonly divider: boolean
}

function Code({ label, code, copiedMessage, divider }: CodeProps) {
  return (
    <ListItem
      divider={divider}
      trailing={
        <span className={styles.code}>
          <ListItemText align="end" maxLines={4} font="var(--text14Bold)">
            {code}
          </ListItemText>
          <DsIconButton icon="copy" label={`${label}: ${code}`} onPress={() => copyToClipboard(code, copiedMessage)} />
        </span>
      }
    >
      <ListItemText maxLines={4}>{label}</ListItemText>
    </ListItem>
  )
}
