import { Component, type ReactNode } from 'react'
import type { RetryHandler } from '../design-system/press/tap-tracker'
import { logError } from '../host-bridge/logger'

interface Props {
  /** The name of this error boundary in the log. */
  readonly name: string
  readonly fallback: (retry: RetryHandler) => ReactNode
  /** Clears the error when this value changes. */
  readonly resetKey?: unknown
  readonly children: ReactNode
}

/** Renders a fallback if a child component throws an error, and logs the error. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false }

  static getDerivedStateFromError = () => ({ failed: true })

  override componentDidCatch(error: unknown) {
    logError(this.props.name, error)
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.failed && resetKey !== this.props.resetKey) this.setState({ failed: false })
  }

  override render() {
    return this.state.failed ? this.props.fallback(async () => this.setState({ failed: false })) : this.props.children
  }
}
