import { useState } from 'react'
import { useExitHandler, usePage } from '../../screen-kit/navigation/use-page'
import { AlertSheet } from './alert-sheet'

interface Props {
  readonly texts: {
    readonly exitAlertTitle: string
    readonly exitAlertDescription: string
    readonly exitAlertButtonLabel: string
  }
}

/** While it stands, the page isn't left before the user has said so once more. */
export function ExitConfirmation({ texts }: Props) {
  const { page } = usePage()
  const [isAsking, setAsking] = useState(false)
  useExitHandler(() => setAsking(true))

  return (
    <AlertSheet
      open={isAsking}
      title={texts.exitAlertTitle}
      description={texts.exitAlertDescription}
      buttonLabel={texts.exitAlertButtonLabel}
      onPress={() => page.close()}
      onClose={() => setAsking(false)}
    />
  )
}
