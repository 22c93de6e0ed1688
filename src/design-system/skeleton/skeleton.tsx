import { Fragment, type ReactNode } from 'react'
import { DsDivider } from '../divider/ds-divider'
import styles from './skeleton.module.css'

interface SkeletonBoxProps {
  /** Defaults to the available width. */
  width?: number | string
  height: number | string
  radius?: number
  className?: string
}

/** A gray placeholder for content that is loading. */
export function SkeletonBox({ width, height, radius = 16, className = '' }: SkeletonBoxProps) {
  return (
    <div
      aria-hidden="true"
      aria-busy="true"
      className={`${styles.box} ${className}`}
      style={{ inlineSize: width, blockSize: height, borderRadius: radius }}
    />
  )
}

/** Animates a single shimmer across all placeholders inside. */
export function SkeletonPanel({ children, className = '' }: { children: ReactNode; className?: string }) {
  return (
    <div aria-hidden="true" aria-busy="true" className={`${styles.panel} ${className}`}>
      {children}
    </div>
  )
}

/** Repeats a placeholder row, with an optional separator between the rows. */
export function SkeletonList({
  children,
  count = 3,
  separator,
}: {
  children: ReactNode
  count?: number
  separator?: ReactNode
}) {
  return (
    <SkeletonPanel>
      {Array.from(Array(count).keys(), index => (
        <Fragment key={index}>
          {index > 0 && separator}
          {children}
        </Fragment>
      ))}
    </SkeletonPanel>
  )
}

interface SkeletonBoxListProps extends SkeletonBoxProps {
  count: number
  spacing: number
  horizontal?: boolean
}

export function SkeletonBoxList({ count, spacing, horizontal = false, className = '', ...box }: SkeletonBoxListProps) {
  return (
    <SkeletonPanel className={className}>
      <div className={styles.boxes} data-horizontal={horizontal || undefined} style={{ gap: spacing }}>
        {Array.from(Array(count).keys(), index => (
          <SkeletonBox key={index} {...box} />
        ))}
      </div>
    </SkeletonPanel>
  )
}

export function HeadingSkeleton() {
  return (
    <div className={styles.heading}>
      <SkeletonBox height={16} radius={4} />
      <DsDivider />
    </div>
  )
}
