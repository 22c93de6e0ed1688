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
import {
  CodeButtonCopies,
  GiftCardsTransactionConfirmationModuleCopies,
  PurchasedCodeCopies,
} from '../gift-cards-copies'
import { useMarket } from '../market'
import { productCopies, transactionConfirmationTexts } from './product-texts'
import styles from './purchased-codes.module.css'
import type { CheckoutProduct, GiftCardResult } from './records'

interface Props {
  readonly product: CheckoutProduct
  readonly result: GiftCardResult
}

/** The purchased codes, for example the PIN of a gift card. */
export function PurchasedCodes({ product, result }: Props) {
  if (!result.hasCode) return null
  return (
    <div className={styles.inResult}>
      {product === 'giftCards' ? <GiftCardCodes result={result} /> : <TopUpCode result={result} />}
    </div>
  )
}

const GiftCardCodes = ({ result }: Pick<Props, 'result'>) => (
  <Codes copy={useCopy(GiftCardsTransactionConfirmationModuleCopies)} result={result} />
)

/** Shows the purchased code of a phone top-up, with default texts if the translations load too slowly. */
function TopUpCode({ result }: Pick<Props, 'result'>) {
  const { localize } = useMarket()
  const { tables, copies } = localize(productCopies(transactionConfirmationTexts, 'giftCards'))
  const defaultTexts = useCopy(PurchasedCodeCopies)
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
  readonly copy: CopyTexts<typeof PurchasedCodeCopies>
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
  readonly copiedMessage: string
  readonly divider: boolean
}

function Code({ label, code, copiedMessage, divider }: CodeProps) {
  const { copy } = useCopy(CodeButtonCopies)
  return (
    <ListItem
      divider={divider}
      trailing={
        <span className={styles.code}>
          <ListItemText align="end" maxLines={4} font="var(--text14Bold)">
            {code}
          </ListItemText>
          <DsIconButton
            icon="copy"
            label={`${label}: ${code}, ${copy}`}
            onPress={() => copyToClipboard(code, copiedMessage)}
          />
        </span>
      }
    >
      <ListItemText maxLines={4}>{label}</ListItemText>
    </ListItem>
  )
}
