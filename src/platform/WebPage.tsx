import { unstable_createElement as createElement } from 'react-native-web';
import type { WebPageProps } from './WebPage.types';

/** A page of the web inside a screen. It can't reach the app. */
export function WebPage({ address, label, style }: WebPageProps) {
  const sandbox = 'allow-scripts allow-forms allow-popups';
  return createElement('iframe', {
    src: address,
    title: label,
    sandbox,
    style: [{ borderWidth: 0 }, style],
  });
}
