import type { ReactNode } from 'react'
import { loadInPlace, type RetryHandler } from './tap-tracker'
import { usePress } from './use-press'

interface Props {
  readonly className?: string
  readonly retry: RetryHandler
  readonly children: ReactNode
}

/** A retry button without styles. If the user taps it twice, the second tap doesn't press the content that has replaced it. */
export const RetryButton = ({ retry, ...button }: Props) => (
  <button type="button" onClick={usePress(() => loadInPlace(retry))} {...button} />
)
