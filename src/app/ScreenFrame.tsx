import type { ComponentType, ReactElement, ReactNode } from 'react';
import { Component, Suspense } from 'react';
import { crashReports } from '../platform/crashReports';
import { fetchLostAgain, useArrivals } from './lazyScreen';
import { Main } from './texts';
import { Spinner } from './ui/Spinner';
import { StateView } from './ui/StateView';
import { useTexts } from './ui/texts';

interface FrameProps {
  children: ReactNode;
  /** What stands in the place of a broken screen. */
  failed?: ComponentType<{ onPress: () => void }>;
}

/** Around every screen: something to see while its code comes, and a way on when it breaks. */
export function ScreenFrame({ children, failed = Broken }: FrameProps): ReactElement {
  return (
    <Boundary failed={failed}>
      <Coming>{children}</Coming>
    </Boundary>
  );
}

function Coming({ children }: { children: ReactNode }) {
  const arrivals = useArrivals();
  return <Suspense fallback={<Spinner key={arrivals} />}>{children}</Suspense>;
}

/** Catches what breaks below, and offers to try again. */
export class Boundary extends Component<Required<FrameProps>, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidCatch(error: Error) {
    crashReports.record(error);
  }

  retry = () => {
    fetchLostAgain();
    this.setState({ broken: false });
  };

  override render() {
    const { children, failed: Failed } = this.props;
    return this.state.broken ? <Failed onPress={this.retry} /> : children;
  }
}

function Broken({ onPress }: { onPress: () => void }) {
  const texts = useTexts(Main);
  return (
    <StateView
      kind="failed"
      title={texts.unableToShow}
      text={texts.errorOccured}
      action={{ label: texts.retry, onPress }}
    />
  );
}
