import { useQuery } from '@tanstack/react-query'
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { countryConfigFor } from '../../../host-bridge/country'
import { addBackHandler } from '../../../host-bridge/system-back'
import { track } from '../../../host-bridge/tracking'
import { AsyncView } from '../../../screen-kit/async-view'
import { useCountry, useTrackChange, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BankStatementHomeModuleCopies } from '../copies'
import { downloadPdf } from '../download-pdf'
import { StatementErrorView } from '../statement-error-view'
import { trackedQuery } from '../tracked-requests'
import { Certificates } from './certificates'
import { type Selection, trackMonth, type YearDocumentConfig } from './document-configs'
import { PickerCell } from './picker-cell'
import type { DocumentYear } from './records'
import styles from './year-document-screen.module.css'

/** Lets the user download bank statements, cost reports or tax certificates of a year. */
export default function YearDocumentScreen({ input: config }: { input: YearDocumentConfig }) {
  const { events, years, errorCopies } = config
  const query = useQuery(trackedQuery(years, events.failed))
  useTrackView(events.opened)

  return (
    <AsyncView
      query={query}
      loading={<YearDocumentsSkeleton config={config} />}
      renderError={retry => (
        <StatementErrorView
          copies={errorCopies}
          retry={() => {
            if (events.beforeReload) track(events.beforeReload)
            const refetched = retry()
            if (events.afterReload) track(events.afterReload)
            return refetched
          }}
        />
      )}
    >
      {years => <YearDocuments config={config} years={years} />}
    </AsyncView>
  )
}

interface LayoutProps {
  readonly config: YearDocumentConfig
  readonly hasSubtitle?: boolean
  readonly pickers: ReactNode
  readonly button: ReactNode
  readonly children?: ReactNode
}

function DocumentPageLayout({ config, hasSubtitle = true, pickers, button, children }: LayoutProps) {
  const copy = useCopy(config.copies)
  const country = useCountry()
  return (
    <Screen
      title={copy.navBarTitle}
      subtitle={hasSubtitle && copy.navBarSubtitle}
      footer={
        <>
          {countryConfigFor(config.withPasswordNote, country.code) && (
            <NotificationBanner
              icon="checkProtection"
              font="var(--text12Regular)"
              backgroundColor={config.pdfParams ? undefined : 'transparent'}
            >
              {copy.securityNotice}
            </NotificationBanner>
          )}
          {config.pdfParams && button}
        </>
      }
    >
      <DsCard className={styles.pickers} shadow="soft" padding="8px 0">
        {pickers}
      </DsCard>
      {children}
    </Screen>
  )
}

const YearDocumentsSkeleton = ({ config }: { config: YearDocumentConfig }) => (
  <DocumentPageLayout
    config={config}
    pickers={Array.from(Array(config.pickerCount).keys(), index => (
      <SkeletonListItem key={index} leading padding="4px 16px" />
    ))}
    button={<SkeletonBox height={56} radius={28} />}
  />
)

function YearDocuments({ config, years }: { config: YearDocumentConfig; years: readonly DocumentYear[] }) {
  const copy = useCopy(config.copies)
  const { events, pdfParams } = config
  const initialYear = years.at(config.initialYearIndex)
  const [selection, setSelection] = useState(initialYear && selectionFor(initialYear))
  useBlockedSystemBack(config.blockSystemBack)
  useTrackChange(years, () => {
    const event = selection ? events.viewed : events.empty
    if (event) track(event)
    if (selection) events.onSelect(selection, true)
  })

  if (!selection)
    return (
      <Screen title={copy.navBarTitle}>
        <div className={styles.empty}>
          <EmptyView text={copy.emptyTitle} imageKey="ZELPY-CARD-STATEMENT-WITHOUT-DATA" imageSize={144} />
        </div>
      </Screen>
    )

  const { year, month } = selection
  const pdf = pdfParams?.(selection)
  const select = (year: DocumentYear) => {
    setSelection(selectionFor(year))
    events.onSelect(selectionFor(year), false)
  }
  const picker = {
    sheet: { title: copy.bottomSheetTitle, overline: copy.navBarTitle },
    icon: config.cellIcon,
    opensWithOneOption: config.opensWithOneOption,
  }

  return (
    <DocumentPageLayout
      config={config}
      hasSubtitle={pdfParams !== undefined || Boolean(year.certificates?.length)}
      pickers={
        <>
          <PickerCell
            {...picker}
            label={copy.cellYearTitle}
            options={years.map(formatYear)}
            selectedIndex={years.indexOf(year)}
            onSelect={index => years[index] && select(years[index])}
            divider={year.months !== undefined}
          />
          {year.months && (
            <MonthCell
              {...picker}
              options={year.months.map(({ name }) => name)}
              selectedIndex={month ? year.months.indexOf(month) : -1}
              onSelect={index => {
                const month = year.months?.[index]
                if (!month) return
                setSelection({ year, month })
                trackMonth(month)
              }}
            />
          )}
        </>
      }
      button={<DsButton onPress={pdf ? () => downloadPdf(pdf) : undefined}>{copy.buttonDownloadPdfTitle}</DsButton>}
    >
      {!pdfParams && <Certificates year={year} />}
    </DocumentPageLayout>
  )
}

const MonthCell = (cell: Omit<ComponentProps<typeof PickerCell>, 'label'>) => (
  <PickerCell {...cell} label={useCopy(BankStatementHomeModuleCopies).cellMonthTitle} />
)

/** Selects a year and its last month. */
const selectionFor = (year: DocumentYear): Selection => ({ year, month: year.months?.at(-1) })

const formatYear = ({ year }: DocumentYear) => String(year ?? '–')

/** Ignores the system back button and back gesture while `isBlocked` is true. */
function useBlockedSystemBack(isBlocked: boolean) {
  useEffect(() => (isBlocked ? addBackHandler(() => {}) : undefined), [isBlocked])
}
