import { useCopy } from '../../../copies/use-copy'
import { ConfirmationSheet } from '../../../design-system/sheet/confirmation-sheet'
import { AccumulatedCashbackInfoCopies } from '../copies'
import { AccumulatedCashbackInfoCopiesMx } from '../copies-mx'
import { useMarket } from '../market'

const copies = { otherMarkets: AccumulatedCashbackInfoCopies, mexico: AccumulatedCashbackInfoCopiesMx }

/** Explains which cashback is included in the accumulated amount. */
export function AccumulatedInfoSheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const copy = useCopy(copies[useMarket().name])
  return (
    <ConfirmationSheet
      floating
      open={open}
      onClose={onClose}
      overline={copy.title}
      title={copy.subtitle}
      confirmLabel={copy.understood}
    >
      {copy.content}
    </ConfirmationSheet>
  )
}
