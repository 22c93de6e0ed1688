import { useCopy } from '../../copies/use-copy'
import { DsButton } from '../../design-system/button/ds-button'
import { SheetButtons } from '../../design-system/sheet/sheet-buttons'
import { SheetContainer } from '../../design-system/sheet/sheet-container'
import { track } from '../../host-bridge/tracking'
import { usePage, useTrackChange } from '../../screen-kit/navigation/use-page'
import { DeliveryHomeModuleCopies } from './copies'

interface Props {
  readonly card: 'CREDIT' | 'DEBIT'
  readonly open: boolean
  readonly onClose: () => void
}

/** Asks for confirmation if the user leaves without requesting the delivery. */
export function ExitSheet({ card, open, onClose }: Props) {
  const copy = useCopy(DeliveryHomeModuleCopies)
  const { page } = usePage()
  useTrackChange(open || undefined, () => track(`ZELP_${card}_CARD_DELIVERY_EXIT_VIEWED`, { TYPE_OF_CARD: card }))
  const leave = () => {
    onClose()
    track(`ZELP_${card}_CARD_DELIVERY_EXIT_CONFIRMED`, { TYPE_OF_CARD: card })
    return page.endVisit({ message: 'goToWallet' })
  }

  return (
    <SheetContainer
      open={open}
      onClose={onClose}
      floating
      overline={copy.warnningLeaveTitle}
      title={copy.warnningLeaveSubTitle}
      closeButton
    >
      <p>{copy.warnningLeaveDescription}</p>
      <SheetButtons>
        <DsButton onPress={leave}>{copy.warnningLeaveMainButton}</DsButton>
        <DsButton variant="label" onPress={onClose}>
          {copy.warnningLeaveSecondaryButton}
        </DsButton>
      </SheetButtons>
    </SheetContainer>
  )
}
