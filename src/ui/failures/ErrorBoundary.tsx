import { Component, type ErrorInfo, type ReactNode } from 'react'
import { reportDrawingError } from '@/core/crashReports'

type ErrorBoundaryProps = {
  /** For the crash report: a route's name, a section's key. */
  place: string
  /** Stands in for the children, such as `PageFailed` or `SectionFailed`. Without it they just stay away. */
  fallback?: (retry: () => void) => ReactNode
  /** What the children are drawn from. With another value they get another try. */
  resetKey?: unknown
  children: ReactNode
}

type State = { hasFailed: boolean }

/** Lets what throws while it is drawn, or in an effect, fail alone. Another try starts it afresh. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  state = { hasFailed: false }

  static getDerivedStateFromError = (): State => ({ hasFailed: true })

  // Crash reporting listens only for what nobody catches.
  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reportDrawingError(error, this.props.place, componentStack ?? '')
  }

  componentDidUpdate({ resetKey }: ErrorBoundaryProps, before: State) {
    if (before.hasFailed && !Object.is(resetKey, this.props.resetKey)) this.retry()
  }

  retry = () => this.setState({ hasFailed: false })

  render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children
  }
}
