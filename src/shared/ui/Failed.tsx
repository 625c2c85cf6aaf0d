import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { StateView } from './StateView';

export interface FailedProps {
  onRetry: () => void;
  /** What couldn't be shown, and why, where there is more to say than the app always says. */
  title?: string;
  error?: string;
  /** What the button says. */
  retry?: string;
}

/** Stands where something couldn't be loaded, and tries again. */
export function Failed({ onRetry, title, error, retry }: FailedProps) {
  const texts = useTexts(Main);
  return (
    <StateView
      kind="failed"
      title={title ?? texts.unableToShow}
      text={error || (title ? undefined : texts.errorOccured)}
      action={{ label: retry ?? texts.retry, onPress: onRetry }}
    />
  );
}
