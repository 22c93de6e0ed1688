import type { ComponentProps } from 'react'
import { CollapsibleHeader } from '../../design-system/shrinking-header/collapsible-header'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'

interface Props extends Omit<ComponentProps<typeof Screen>, 'header' | 'title' | 'subtitle'> {
  readonly title: string
  readonly description?: string
  /** What the arrow does, where that isn't the page's exit. */
  readonly onBack?: () => void
}

/** How the pages of bills, gift cards and recharges are laid out: their large title shrinks into the bar. */
export function TitledListPage({ title, description, onBack, ...screen }: Props) {
  const { exit } = usePage()
  return (
    <Screen
      header={<CollapsibleHeader title={title} subtitle={description} onBack={onBack ?? (() => exit())} />}
      {...screen}
    />
  )
}
