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
import { reportedQuery } from '../reported'
import { StatementFailure } from '../statement-failure'
import { Certificates } from './certificates'
import { type Choice, reportMonth, type YearDocumentForm } from './forms'
import { PickerCell } from './picker-cell'
import type { DocumentYear } from './records'
import styles from './year-document-screen.module.css'

/** Documents that the host downloads: bank statements, cost reports or tax certificates, chosen by their year. */
export default function YearDocumentScreen({ input: form }: { input: YearDocumentForm }) {
  const { report, years, errorCopies } = form
  const loaded = useQuery(reportedQuery(years, report.refused))
  useTrackView(report.opened)

  return (
    <AsyncView
      query={loaded}
      loading={<YearDocumentsSkeleton form={form} />}
      renderError={retry => (
        <StatementFailure
          copies={errorCopies}
          retry={() => {
            if (report.reload) track(report.reload)
            const loaded = retry()
            if (report.reloaded) track(report.reloaded)
            return loaded
          }}
        />
      )}
    >
      {years => <YearDocuments form={form} years={years} />}
    </AsyncView>
  )
}

interface FrameProps {
  readonly form: YearDocumentForm
  readonly hasSubtitle?: boolean
  readonly choices: ReactNode
  readonly button: ReactNode
  readonly children?: ReactNode
}

function Frame({ form, hasSubtitle = true, choices, button, children }: FrameProps) {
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
              backgroundColor={form.pdfOf ? undefined : 'transparent'}
            >
              {copy.securityNotice}
            </NotificationBanner>
          )}
          {form.pdfOf && button}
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

const YearDocumentsSkeleton = ({ form }: { form: YearDocumentForm }) => (
  <Frame
    form={form}
    choices={Array.from(Array(form.choices).keys(), place => (
      <SkeletonListItem key={place} leading padding="4px 16px" />
    ))}
    button={<SkeletonBox height={56} radius={28} />}
  />
)

function YearDocuments({ form, years }: { form: YearDocumentForm; years: readonly DocumentYear[] }) {
  const copy = useCopy(form.copies)
  const { report, pdfOf } = form
  const first = years.at(form.firstChoice)
  const [chosen, choose] = useState(first && choiceOf(first))
  useHeldBack(form.holdsSystemBack)
  useTrackChange(years, () => {
    const event = chosen ? report.viewed : report.empty
    if (event) track(event)
    if (chosen) report.chosen(chosen, true)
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
    choose(choiceOf(year))
    report.chosen(choiceOf(year), false)
  }
  const picker = {
    sheet: { title: copy.bottomSheetTitle, overline: copy.navBarTitle },
    icon: form.cellIcon,
    picksFromOne: form.picksFromOne,
  }

  return (
    <Frame
      form={form}
      hasSubtitle={pdfOf !== undefined || Boolean(year.certificates?.length)}
      choices={
        <>
          <PickerCell
            {...picker}
            label={copy.cellYearTitle}
            options={years.map(nameOf)}
            chosen={years.indexOf(year)}
            onPick={index => years[index] && select(years[index])}
            divider={year.months !== undefined}
          />
          {year.months && (
            <MonthCell
              {...picker}
              options={year.months.map(({ name }) => name)}
              chosen={month ? year.months.indexOf(month) : -1}
              onPick={index => {
                const month = year.months?.[index]
                if (!month) return
                choose({ year, month })
                reportMonth(month)
              }}
            />
          )}
        </>
      }
      button={<DsButton onPress={pdf ? () => downloadPdf(pdf) : undefined}>{copy.buttonDownloadPdfTitle}</DsButton>}
    >
      {!pdfOf && <Certificates year={year} />}
    </Frame>
  )
}

const MonthCell = (cell: Omit<ComponentProps<typeof PickerCell>, 'label'>) => (
  <PickerCell {...cell} label={useCopy(BankStatementHomeModuleCopies).cellMonthTitle} />
)

/** A year begins with its last month. */
const choiceOf = (year: DocumentYear): Choice => ({ year, month: year.months?.at(-1) })

const nameOf = ({ year }: DocumentYear) => String(year ?? '–')

/** The system's back does nothing. */
function useHeldBack(isHeld: boolean) {
  useEffect(() => (isHeld ? addBackHandler(() => {}) : undefined), [isHeld])
}
