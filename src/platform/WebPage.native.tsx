import { WebView } from '@expo/dom-webview';
import type { WebPageProps } from './WebPage.types';

export function WebPage({ address, label, style, wide }: WebPageProps) {
  return (
    <WebView
      source={{ uri: address }}
      accessibilityLabel={label}
      containerStyle={style}
      injectedJavaScript={wide ? layOutWide : undefined}
    />
  );
}

const layOutWide = `(() => {
  if (window !== top) return;
  const view = document.querySelector('meta[name=viewport]') || document.createElement('meta');
  view.name = 'viewport';
  view.content = 'width=1100';
  document.head.append(view);
})()`;
