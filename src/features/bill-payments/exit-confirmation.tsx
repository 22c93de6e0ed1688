import { useState } from 'react'
import { useBackHandler, usePage } from '../../screen-kit/navigation/use-page'
import { AlertSheet } from './alert-sheet'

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

  return (
    <AlertSheet
      open={isOpen}
      title={texts.exitAlertTitle}
      description={texts.exitAlertDescription}
      buttonLabel={texts.exitAlertButtonLabel}
      onPress={() => page.close()}
      onClose={() => setOpen(false)}
    />
  )
}
