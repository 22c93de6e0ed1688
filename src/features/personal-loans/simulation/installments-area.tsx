import { useEffect, useLayoutEffect, useRef } from 'react'
import type { CopyTexts } from '../../../copies/define-copies'
import { DsCard } from '../../../design-system/card/ds-card'
import { Chip } from '../../../design-system/chip/chip'
import { twoDigits } from '../../../design-system/dates/two-digits'
import { SkeletonBox, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import type { LoansEdition } from '../edition'
import type { LoanInstallmentDetail, LoanInstallmentsContainer, LoanInterestRateDetail } from '../records'
import styles from './installments-area.module.css'
import type { LoanChoice } from './use-loan-choice'

interface InstallmentsAreaProps {
  readonly choice: LoanChoice
  readonly copy: CopyTexts<LoansEdition['copies']['simulation']>
}

/** In how many installments the loan is paid back, and what that costs. */
export function InstallmentsArea({ choice, copy }: InstallmentsAreaProps) {
  const { container, awaitsPrice, installment, retry } = choice
  if (awaitsPrice) return <InstallmentsSkeleton />
  if (!container || !installment) {
    const texts = {
      title: copy.errorSimulationTitle,
      subtitle: copy.errorSimulationSubtitle,
      retry: copy.errorSimulationPrimaryActionText,
    }
    return <InlineErrorMessage texts={texts} retry={retry} />
  }
  return <InstallmentsSection container={container} choice={choice} />
}

function InstallmentsSection({ container, choice }: { container: LoanInstallmentsContainer; choice: LoanChoice }) {
  const { fault, installment, isPriced, pick } = choice
  const row = useRowInView()

  return (
    <section className={styles.section}>
      <h2>{container.title}</h2>
      <div className={styles.scroll}>
        <div ref={row} className={styles.row}>
          {container.installments.map(each => {
            const selected = !fault && each === installment
            return (
              <Chip
                key={each.number}
                size="xlarge"
                disabled={fault !== undefined}
                selected={selected}
                look={selected ? { gradient: 'var(--gradientBrand)' } : undefined}
                onPress={() => pick(each)}
              >
                {twoDigits(each.number)}
              </Chip>
            )
          })}
        </div>
      </div>
      {installment?.interestRateDetail ? (
        <InterestRateDetailCard detail={installment.interestRateDetail} />
      ) : (
        isPriced && <InstallmentDetailCard subtitle={container.subtitle} detail={installment?.installmentDetail} />
      )}
    </section>
  )
}

interface InstallmentDetailCardProps {
  readonly subtitle: string | undefined
  readonly detail: LoanInstallmentDetail | undefined
}

/** What each installment and the whole loan cost. Half of it says nothing. */
function InstallmentDetailCard({ subtitle, detail }: InstallmentDetailCardProps) {
  if (detail?.interestRate === undefined || detail.amount === undefined || detail.totalAmount === undefined) return null
  return (
    <>
      <h2 className={styles.subtitle}>{subtitle}</h2>
      <DsCard shadow="soft" padding={24} className={styles.cost}>
        <p>
          <TaggedRichText text={detail.interestRate} />
        </p>
        <p className={styles.sum}>{detail.amount}</p>
        <p>{detail.amountDescription}</p>
        <p className={styles.sum}>{detail.totalAmount}</p>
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

/** The chosen number is in view, and once a page the row shows that it goes on beyond the edge of the screen. */
function useRowInView() {
  const { page } = usePage()
  const row = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const chosen = row.current?.querySelector<HTMLElement>('[aria-pressed="true"]')
    const window = row.current?.parentElement
    if (chosen && window) window.scrollLeft = chosen.offsetLeft + chosen.offsetWidth + 16 - window.clientWidth
  }, [])

  useEffect(() =>
    page.runOnce('scroll hint', () => {
      const window = row.current?.parentElement
      if (!window || window.scrollLeft + window.clientWidth >= window.scrollWidth - 1) return
      if (matchMedia('(prefers-reduced-motion: reduce)').matches) return
      const places = ['0', '-50px', '-50px', '0']
      const times = [0, 300 / 650, 400 / 650, 1]
      row.current?.animate({ translate: places, offset: times, easing: 'ease-out' }, 650)
    }),
  )
  return row
}
