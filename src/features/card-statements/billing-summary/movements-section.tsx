import { type ComponentProps, useCallback } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { Chip } from '../../../design-system/chip/chip'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { ListItem, ListItemText, SkeletonListItem } from '../../../design-system/list-item/list-item'
import { ValueRow } from '../../../design-system/value-row/value-row'
import { track } from '../../../host-bridge/tracking'
import { type ErrorTexts, InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { useTrackChange } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import type { StatementProps } from './billing-summary-screen'
import styles from './movements-section.module.css'
import type { MovementDetail, MovementSection } from './records'

/** The transactions of a billing period, with a chip for each type. */
export function MovementsSection({ market, statement, isLocked }: StatementProps & { isLocked: boolean }) {
  const copy = useCopy(market.copies)
  // Shows only a skeleton until the summary has loaded, to avoid a layout shift.
  if (!statement.summary) return skeleton
  return (
    <section className={styles.section}>
      <h2 className={styles.title}>{copy.movementsSectionTitle}</h2>
      <Movements market={market} statement={statement} isLocked={isLocked} />
    </section>
  )
}

function Movements({ market, statement, isLocked }: StatementProps & { isLocked: boolean }) {
  const copy = useCopy(market.copies)
  const { movements, reloadMovements, section, sectionPages, sectionIndex, selectSection } = statement
  const emptyView = (
    <EmptyView text={copy.emptyPeriodMovementsTitle} imageKey="ZELPY-CARD-STATEMENT-WITHOUT-MOVEMENTS" imageSize={80} />
  )

  const errorTexts = { subtitle: copy.movementsErrorTitle, retry: copy.buttonRechargeTitle }

  if (!movements.data)
    return movements.isError ? <InlineErrorMessage texts={errorTexts} retry={reloadMovements} /> : skeleton
  if (!movements.data.featureActive)
    return (
      <EmptyView text={copy.disableMovementsTitle} imageKey="ZELPY-CARD-STATEMENT-WAITING-MOVEMENTS" imageSize={80} />
    )
  if (!section) return emptyView

  const { sections = [] } = movements.data
  return (
    <>
      {sections.length > 1 && (
        <div className={styles.tags}>
          {Array.from(sections.entries(), ([index, section]) => (
            <Chip
              key={index}
              size="small"
              selected={index === sectionIndex}
              disabled={isLocked}
              onPress={() => selectSection(index, section)}
            >
              {section.title}
            </Chip>
          ))}
        </div>
      )}
      {sectionPages.items.length > 0 ? (
        <MovementList market={market} statement={statement} section={section} errorTexts={errorTexts} />
      ) : (
        emptyView
      )}
    </>
  )
}

function MovementList({
  market: { events, withThirdLine },
  statement: { summary, sectionPages },
  section: { labelTotal, value },
  errorTexts,
}: StatementProps & { section: MovementSection; errorTexts: ErrorTexts }) {
  useTrackChange(summary?.periods, ({ actual: { year, month } }) => {
    if (events.movementsShown) track(events.movementsShown, { YEAR: String(year), MONTH: String(month) })
  })
  const renderMovement = useCallback(
    (movement: MovementDetail) => <MovementRow movement={movement} withThirdLine={withThirdLine} />,
    [withThirdLine],
  )
  return (
    <>
      {labelTotal && (
        <dl className={styles.total}>
          <ValueRow label={labelTotal}>{value}</ValueRow>
        </dl>
      )}
      <PaginatedList query={sectionPages} renderItem={renderMovement} loading={skeleton} errorTexts={errorTexts} />
    </>
  )
}

const skeleton = <SkeletonListItem count={4} />

interface MovementRowProps {
  readonly movement: MovementDetail
  readonly withThirdLine: boolean
}

/** A transaction, with a second row for details such as the installment. */
const MovementRow = ({ movement: { topInfo, bottomInfo }, withThirdLine }: MovementRowProps) => (
  <>
    <ListItem
      divider={!bottomInfo}
      value={<Lines texts={[topInfo.titleValue, topInfo.subtitleValue]} font="var(--text14Bold)" align="end" />}
    >
      <Lines texts={[topInfo.title]} />
      <Lines texts={[topInfo.subtitle]} kind="lineTwo" />
    </ListItem>
    {bottomInfo && (
      <ListItem
        size="xSmall"
        paddingBlock="0 12px"
        value={
          <Lines
            texts={[bottomInfo.titleValue, bottomInfo.subtitleValue, withThirdLine && bottomInfo.fieldValue]}
            kind="lineTwo"
            align="end"
          />
        }
      >
        <Lines texts={[bottomInfo.title, bottomInfo.subtitle, withThirdLine && bottomInfo.field]} kind="lineTwo" />
      </ListItem>
    )}
  </>
)

interface LinesProps extends Omit<ComponentProps<typeof ListItemText>, 'children' | 'maxLines'> {
  readonly texts: readonly (string | false | undefined)[]
}

const Lines = ({ texts, ...textProps }: LinesProps) =>
  texts.map(
    (text, index) =>
      text && (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change their order
        <ListItemText key={index} maxLines={4} {...textProps}>
          {text}
        </ListItemText>
      ),
  )
