import { useEffect, useRef } from 'react'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { Chip } from '../../../design-system/chip/chip'
import { SkeletonBox, SkeletonPanel } from '../../../design-system/skeleton/skeleton'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { usePage } from '../../../screen-kit/navigation/use-page'
import type { LoanInstallmentDetail, LoanInstallmentsContainer, LoanInterestRateDetail } from '../records'
import styles from './installments-area.module.css'
import type { LoanChoice } from './use-loan-choice'

interface InstallmentsAreaProps {
  readonly choice: LoanChoice
  readonly copy: RetryTexts
}

/** In how many installments the loan is paid back, and what that costs. */
export function InstallmentsArea({ choice, copy }: InstallmentsAreaProps) {
  const { container, awaitsPrice, installment, retry } = choice
  if (awaitsPrice) return <InstallmentsSkeleton />
  if (!container || !installment) return <SimulationRetryView copy={copy} onRetry={retry} />
  return <InstallmentsSection container={container} choice={choice} />
}

function InstallmentsSection({ container, choice }: { container: LoanInstallmentsContainer; choice: LoanChoice }) {
  const { fault, installment, isPriced, pick } = choice
  const row = useScrollHint()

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
                {String(each.number).padStart(2, '0')}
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
    {[detail.description, detail.monthlyInterestRate, detail.anualInterestRate].map(
      text =>
        text && (
          <p key={text}>
            <TaggedRichText text={text} />
          </p>
        ),
    )}
  </div>
)

interface RetryTexts {
  readonly errorSimulationTitle: string
  readonly errorSimulationSubtitle: string
  readonly errorSimulationPrimaryActionText: string
}

const SimulationRetryView = ({ copy, onRetry }: { copy: RetryTexts; onRetry: () => void }) => (
  <div className={styles.retry} role="alert">
    <h2>{copy.errorSimulationTitle}</h2>
    <p>{copy.errorSimulationSubtitle}</p>
    <DsButton variant="secondary" size="small" onPress={onRetry}>
      {copy.errorSimulationPrimaryActionText}
    </DsButton>
  </div>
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

/** Shows once a visit that a row goes on beyond the edge of the screen. */
function useScrollHint() {
  const { page } = usePage()
  const row = useRef<HTMLDivElement>(null)
  useEffect(() =>
    page.once('scroll hint', () => {
      const content = row.current
      if (!content?.parentElement || content.scrollWidth <= content.parentElement.clientWidth) return
      if (matchMedia('(prefers-reduced-motion: reduce)').matches) return
      const places = [
        { translate: 0 },
        { translate: '-50px', offset: 0.46 },
        { translate: '-50px', offset: 0.62 },
        { translate: 0 },
      ]
      content.animate(
        places.map(place => ({ ...place, easing: 'ease-out' })),
        650,
      )
    }),
  )
  return row
}
