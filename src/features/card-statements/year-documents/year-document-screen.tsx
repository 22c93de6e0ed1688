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

/** Documents that the host downloads: bank statements, cost reports or tax certificates, chosen by their year. */
export default function YearDocumentScreen({ input: form }: { input: YearDocumentConfig }) {
  const { events: report, years, errorCopies } = form
  const loaded = useQuery(trackedQuery(years, report.failed))
  useTrackView(report.opened)

  return (
    <AsyncView
      query={loaded}
      loading={<YearDocumentsSkeleton form={form} />}
      renderError={retry => (
        <StatementErrorView
          copies={errorCopies}
          retry={() => {
            if (report.beforeReload) track(report.beforeReload)
            const loaded = retry()
            if (report.afterReload) track(report.afterReload)
            return loaded
          }}
        />
      )}
    >
      {years => <YearDocuments form={form} years={years} />}
    </AsyncView>
  )
}

interface LayoutProps {
  readonly form: YearDocumentConfig
  readonly hasSubtitle?: boolean
  readonly pickers: ReactNode
  readonly button: ReactNode
  readonly children?: ReactNode
}

function DocumentPageLayout({ form, hasSubtitle = true, pickers: choices, button, children }: LayoutProps) {
  const copy = useCopy(form.copies)
  const country = useCountry()
  return (
    <Screen
      title={copy.navBarTitle}
      subtitle={hasSubtitle && copy.navBarSubtitle}
      footer={
        <>
          {countryConfigFor(form.withSecurityNotice, country.code) && (
            <NotificationBanner
              icon="checkProtection"
              font="var(--text12Regular)"
              backgroundColor={form.pdfParams ? undefined : 'transparent'}
            >
              {copy.securityNotice}
            </NotificationBanner>
          )}
          {form.pdfParams && button}
        </>
      }
    >
      <DsCard className={styles.choices} shadow="soft" padding="8px 0">
        {choices}
      </DsCard>
      {children}
    </Screen>
  )
}

const YearDocumentsSkeleton = ({ form }: { form: YearDocumentConfig }) => (
  <DocumentPageLayout
    form={form}
    pickers={Array.from(Array(form.pickerCount).keys(), place => (
      <SkeletonListItem key={place} leading padding="4px 16px" />
    ))}
    button={<SkeletonBox height={56} radius={28} />}
  />
)

function YearDocuments({ form, years }: { form: YearDocumentConfig; years: readonly DocumentYear[] }) {
  const copy = useCopy(form.copies)
  const { events: report, pdfParams: pdfOf } = form
  const first = years.at(form.initialYearIndex)
  const [chosen, choose] = useState(first && latestMonthOf(first))
  useBlockedSystemBack(form.blockSystemBack)
  useTrackChange(years, () => {
    const event = chosen ? report.viewed : report.empty
    if (event) track(event)
    if (chosen) report.onSelect(chosen, true)
  })

  if (!chosen)
    return (
      <Screen title={copy.navBarTitle}>
        <div className={styles.empty}>
          <EmptyView text={copy.emptyTitle} imageKey="ZELPY-CARD-STATEMENT-WITHOUT-DATA" imageSize={144} />
        </div>
      </Screen>
    )

  const { year, month } = chosen
  const pdf = pdfOf?.(chosen)
  const select = (year: DocumentYear) => {
    choose(latestMonthOf(year))
    report.onSelect(latestMonthOf(year), false)
  }
  const picker = {
    sheet: { title: copy.bottomSheetTitle, overline: copy.navBarTitle },
    icon: form.cellIcon,
    opensWithOneOption: form.opensWithOneOption,
  }

  return (
    <DocumentPageLayout
      form={form}
      hasSubtitle={pdfOf !== undefined || Boolean(year.certificates?.length)}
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
                choose({ year, month })
                trackMonth(month)
              }}
            />
          )}
        </>
      }
      button={<DsButton onPress={pdf ? () => downloadPdf(pdf) : undefined}>{copy.buttonDownloadPdfTitle}</DsButton>}
    >
      {!pdfOf && <Certificates year={year} />}
    </DocumentPageLayout>
  )
}

const MonthCell = (cell: Omit<ComponentProps<typeof PickerCell>, 'label'>) => (
  <PickerCell {...cell} label={useCopy(BankStatementHomeModuleCopies).cellMonthTitle} />
)

/** A year begins with its last month. */
const latestMonthOf = (year: DocumentYear): Selection => ({ year, month: year.months?.at(-1) })

const formatYear = ({ year }: DocumentYear) => String(year ?? '–')

/** The system's back does nothing. */
function useBlockedSystemBack(isHeld: boolean) {
  useEffect(() => (isHeld ? addBackHandler(() => {}) : undefined), [isHeld])
}
