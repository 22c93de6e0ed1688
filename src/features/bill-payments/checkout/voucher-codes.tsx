import { useQuery } from '@tanstack/react-query'
import { translate } from '../../../copies/host-translations'
import { PageTexts, useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIconButton } from '../../../design-system/icon-button/ds-icon-button'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { copyToClipboard } from '../../../host-bridge/device'
import { useEdition } from '../edition'
import { GiftCardsTransactionConfirmationModuleCopies } from '../gift-cards-copies'
import type { CheckoutProduct, GiftCardResult } from './records'
import styles from './voucher-codes.module.css'

interface Props {
  readonly product: CheckoutProduct
  readonly result: GiftCardResult
}

/** The codes that the user has bought. */
export function VoucherCodes({ product, result }: Props) {
  if (!result.giftCardCode && !result.activationCode) return null
  return product === 'giftCards' ? <Codes result={result} /> : <CodesOfOtherProduct result={result} />
}

/** Now and then a recharge brings a code, too. Its page hasn't loaded the texts for that. */
function CodesOfOtherProduct({ result }: Pick<Props, 'result'>) {
  const { tables, copies } = useEdition().copies.transactionConfirmation.giftCards
  const { data: texts } = useQuery({ queryKey: ['texts of codes'], queryFn: () => translate(tables, copies) })
  return (
    texts && (
      <PageTexts value={texts}>
        <Codes result={result} />
      </PageTexts>
    )
  )
}

function Codes({ result: { giftCardCode, activationCode } }: Pick<Props, 'result'>) {
  const copy = useCopy(GiftCardsTransactionConfirmationModuleCopies)
  return (
    <div className={styles.codes}>
      <NotificationBanner icon="info">{copy.giftCardCodeMessage}</NotificationBanner>
      <DsCard borderColor="var(--coreBordersBorderTransparent)">
        {giftCardCode && <Code label={copy.giftCardCode} code={giftCardCode} divider={activationCode !== ''} />}
        {activationCode && <Code label={copy.giftCardPin} code={activationCode} divider={false} />}
      </DsCard>
    </div>
  )
}

function Code({ label, code, divider }: { label: string; code: string; divider: boolean }) {
  const { giftCardCopiedCode } = useCopy(GiftCardsTransactionConfirmationModuleCopies)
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
            label={`${label}: ${code}`}
            onPress={() => copyToClipboard(code, giftCardCopiedCode)}
          />
        </span>
      }
    >
      <ListItemText maxLines={4}>{label}</ListItemText>
    </ListItem>
  )
}
