import { Component, type ReactNode } from 'react';
import { logError } from '@/app/log';
import { reportError } from '@/platform/crashReporter';

type Props = {
  children: ReactNode;
  /** What stands in their place once they have failed; `retry` draws them anew. */
  renderFailure?: (retry: () => void) => ReactNode;
  onFailure?: () => void;
};

/** An error in what this draws is reported, and takes nothing around it along. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    logError(error, false);
    reportError(error);
    this.props.onFailure?.();
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.renderFailure?.(() => this.setState({ hasFailed: false }));
  }
}
