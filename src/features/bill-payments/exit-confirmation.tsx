import { useEffect, useState } from 'react'
import { ConfirmationSheet } from '../../design-system/sheet/confirmation-sheet'
import { useBackHandler, usePage } from '../../screen-kit/navigation/use-page'

interface Props {
  readonly texts: {
    readonly exitAlertTitle: string
    readonly exitAlertDescription: string
    readonly exitAlertButtonLabel: string
  }
}

/** Asks the user to confirm before the page closes. */
export function ExitConfirmation({ texts }: Props) {
  const { page } = usePage()
  const [isOpen, setOpen] = useState(false)
  useBackHandler(() => setOpen(true))
  // Closes the sheet when the user leaves the page.
  useEffect(() => () => setOpen(false), [])

  return (
    <ConfirmationSheet
      open={isOpen}
      onClose={() => setOpen(false)}
      title={texts.exitAlertTitle}
      confirmLabel={texts.exitAlertButtonLabel}
      onConfirm={() => page.close()}
    >
      <p style={{ color: 'var(--inkStandard)' }}>{texts.exitAlertDescription}</p>
    </ConfirmationSheet>
  )
}
