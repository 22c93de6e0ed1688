import { Component, type ReactNode } from 'react'
import { logError } from '../host-bridge/logger'

interface Props {
  /** For the log: what failed. */
  readonly name: string
  readonly fallback: (retry: () => void) => ReactNode
  /** What is drawn. Something new is tried anew. */
  readonly resetKey?: unknown
  readonly children: ReactNode
}

/** A part that throws takes down itself alone. */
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
    return this.state.failed ? this.props.fallback(() => this.setState({ failed: false })) : this.props.children
  }
}
