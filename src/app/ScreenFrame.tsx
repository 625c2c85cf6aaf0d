import type { ReactElement, ReactNode } from 'react';
import { Component, Suspense } from 'react';
import { crashReports } from '../platform/crashReports';
import { Main } from './texts';
import { Spinner } from './ui/Spinner';
import { StateView } from './ui/StateView';
import { useTexts } from './ui/texts';

/** Around every screen: something to see while its code comes, and a way on when it breaks. */
export function ScreenFrame({ children }: { children: ReactNode }): ReactElement {
  return (
    <Boundary>
      <Suspense fallback={<Spinner />}>{children}</Suspense>
    </Boundary>
  );
}

class Boundary extends Component<{ children: ReactNode }, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidCatch(error: Error) {
    crashReports.record(error);
  }

  override render() {
    if (!this.state.broken) return this.props.children;
    return <Broken onRetry={() => this.setState({ broken: false })} />;
  }
}

function Broken({ onRetry }: { onRetry: () => void }) {
  const texts = useTexts(Main);
  return (
    <StateView
      kind="failed"
      title={texts.unableToShow}
      text={texts.errorOccured}
      action={{ label: texts.retry, onPress: onRetry }}
    />
  );
}
