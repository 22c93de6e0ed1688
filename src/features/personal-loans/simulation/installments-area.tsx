import { useEffect, useLayoutEffect, useRef } from 'react'
import type { CopyTexts } from '../../../copies/define-copies'
import { announce } from '../../../design-system/announcement/announce'
import { DsCard } from '../../../design-system/card/ds-card'
import { Chip } from '../../../design-system/chip/chip'
import { twoDigits } from '../../../design-system/dates/two-digits'
import { SkeletonBox, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { fitOneLine } from '../../../design-system/text/fit-one-line'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { usePage, useTrackChange } from '../../../screen-kit/navigation/use-page'
import type { LoansMarket } from '../market'
import type { LoanInstallmentDetail, LoanInstallmentsContainer, LoanInterestRateDetail } from '../records'
import styles from './installments-area.module.css'
import type { LoanCalculator } from './use-loan-calculator'

interface InstallmentsAreaProps {
  readonly calculator: LoanCalculator
  readonly copy: CopyTexts<LoansMarket['copies']['simulation']>
}

/** The available numbers of installments, and the cost of the selected one. */
export function InstallmentsArea({ calculator, copy }: InstallmentsAreaProps) {
  const { container, isCostLoading, installment, retry } = calculator
  if (isCostLoading) return <InstallmentsSkeleton />
  if (!container || !installment) {
    const texts = {
      title: copy.errorSimulationTitle,
      subtitle: copy.errorSimulationSubtitle,
      retry: copy.errorSimulationPrimaryActionText,
    }
    return <InlineErrorMessage texts={texts} retry={retry} />
  }
  return <InstallmentsSection container={container} calculator={calculator} />
}

function InstallmentsSection({
  container,
  calculator,
}: {
  container: LoanInstallmentsContainer
  calculator: LoanCalculator
}) {
  const { amountError, installment, hasCurrentCost, hasChanged, selectInstallment } = calculator
  const row = useScrollToSelected()
  const cost = useRef<HTMLDivElement>(null)
  const hasCost = hasCurrentCost || installment?.interestRateDetail !== undefined
  useTrackChange(hasCost && hasChanged ? installment : undefined, () => {
    const lines = Array.from(cost.current?.querySelectorAll('h2, p') ?? [], ({ textContent }) => textContent)
    announce(lines.filter(Boolean).join(', '))
  })

  return (
    <section className={styles.section}>
      <h2>{container.title}</h2>
      <div className={styles.scroll}>
        <div ref={row} className={styles.row}>
          {container.installments.map(option => {
            const selected = !amountError && option === installment
            return (
              <Chip
                key={option.number}
                size="xlarge"
                disabled={amountError !== undefined}
                selected={selected}
                appearance={selected ? { gradient: 'var(--gradientBrand)' } : undefined}
                onPress={() => selectInstallment(option)}
              >
                {twoDigits(option.number)}
              </Chip>
            )
          })}
        </div>
      </div>
      <div ref={cost}>
        {installment?.interestRateDetail ? (
          <InterestRateDetailCard detail={installment.interestRateDetail} />
        ) : (
          hasCurrentCost && (
            <InstallmentDetailCard subtitle={container.subtitle} detail={installment?.installmentDetail} />
          )
        )}
      </div>
    </section>
  )
}

interface InstallmentDetailCardProps {
  readonly subtitle: string | undefined
  readonly detail: LoanInstallmentDetail | undefined
}

/** The cost of each installment and of the whole loan. Renders nothing if the data is incomplete. */
function InstallmentDetailCard({ subtitle, detail }: InstallmentDetailCardProps) {
  if (detail?.interestRate === undefined || detail.amount === undefined || detail.totalAmount === undefined) return null
  return (
    <>
      <h2 className={styles.subtitle}>{subtitle}</h2>
      <DsCard shadow="soft" padding={24} className={styles.cost}>
        <p>
          <TaggedRichText text={detail.interestRate} />
        </p>
        <p className={styles.amount} style={fitOneLine(detail.amount)}>
          {detail.amount}
        </p>
        <p>{detail.amountDescription}</p>
        <p className={styles.amount} style={fitOneLine(detail.totalAmount)}>
          {detail.totalAmount}
        </p>
        <p>{detail.totalAmountDescription}</p>
      </DsCard>
    </>
  )
}

const InterestRateDetailCard = ({ detail }: { detail: LoanInterestRateDetail }) => (
  <div className={styles.rates}>
    <RateLine text={detail.description} />
    <RateLine text={detail.monthlyInterestRate} />
    <RateLine text={detail.anualInterestRate} />
  </div>
)

const RateLine = ({ text }: { text: string | undefined }) =>
  text && (
    <p>
      <TaggedRichText text={text} />
    </p>
  )

const InstallmentsSkeleton = () => (
  <SkeletonPanel className={styles.skeleton}>
    <SkeletonBox height={32} />
    <div className={styles.chips}>
      {[1, 2, 3, 4].map(chip => (
        <SkeletonBox key={chip} width={64} height={64} radius={64} />
      ))}
    </div>
    <SkeletonBox height={32} />
    <DsCard shadow="soft" padding="24px 0 24px 24px" className={styles.lines}>
      {[1, 2, 3, 4, 5].map(line => (
        <SkeletonBox key={line} height={16} />
      ))}
    </DsCard>
  </SkeletonPanel>
)

/** Returns a ref for a row of chips. The row scrolls to the selected chip. */
function useScrollToSelected() {
  const { page } = usePage()
  const row = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const selected = row.current?.querySelector<HTMLElement>('[aria-pressed="true"]')
    const container = row.current?.parentElement
    if (selected && container)
      container.scrollLeft = selected.offsetLeft + selected.offsetWidth + 16 - container.clientWidth
  }, [])

  useEffect(() =>
    page.runOnce('scroll hint', () => {
      const container = row.current?.parentElement
      if (!container || container.scrollLeft + container.clientWidth >= container.scrollWidth - 1) return
      if (matchMedia('(prefers-reduced-motion: reduce)').matches) return
      const positions = ['0', '-50px', '-50px', '0']
      const times = [0, 300 / 650, 400 / 650, 1]
      // The delay lets the user see the page first. During its opening animation, the hint would look like a glitch.
      row.current?.animate({ translate: positions, offset: times, easing: 'ease-out' }, { duration: 650, delay: 700 })
    }),
  )
  return row
}
