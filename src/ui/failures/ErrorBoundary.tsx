import { Component, type ErrorInfo, type ReactNode } from 'react'
import { reportDrawingError } from '@/core/crashReports'

type ErrorBoundaryProps = {
  /** For the crash report: a route's name, a section's key. */
  place: string
  /** Shown in place of the children, such as `PageFailed` or `SectionFailed`. Without it nothing is shown. */
  fallback?: (retry: () => void) => ReactNode
  /** The data that the children draw. When it changes, they are drawn again. */
  resetKey?: unknown
  children: ReactNode
}

type State = { hasFailed: boolean }

/**
 * If a child throws while it is drawn, or in an effect, only this part of the screen fails. `retry` draws the children
 * again.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  state = { hasFailed: false }

  static getDerivedStateFromError = (): State => ({ hasFailed: true })

  // Crash reporting doesn't hear of errors that are caught.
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
