import { WebView } from '@expo/dom-webview';
import { Modal, Pressable, StyleSheet } from 'react-native';
import type { CaptchaProps } from './captcha.types';
import { settings } from './settings';

export const hasCaptcha = settings.captchaSiteKey !== '';

export function Captcha({ serverURL, onDone }: CaptchaProps) {
  const giveUp = () => onDone(null);
  return (
    <Modal transparent animationType="fade" onRequestClose={giveUp}>
      {/* The way out also when the page can't be had. */}
      <Pressable accessible={false} style={styles.ground} onPress={giveUp} />
      <WebView
        // The captcha only works on the service's own pages: it takes the place of a light one.
        source={{ uri: `${serverURL}/legal/policy.html` }}
        containerStyle={styles.page}
        style={styles.clear}
        injectedJavaScript={drawCaptcha}
        onMessage={({ nativeEvent }) => onDone(nativeEvent.data || null)}
      />
    </Modal>
  );
}

const drawCaptcha = `(() => {
  if (window !== top || window.drawn) return;
  window.drawn = true;
  const tell = (token) => window.ReactNativeWebView.postMessage(token || '');
  document.head.innerHTML = '<meta name="viewport" content="width=device-width">';
  document.body.innerHTML = '<div id="captcha"></div>';
  document.body.style = 'display: grid; place-items: center; height: 100vh; margin: 0; background: none';
  document.body.onclick = () => tell();
  window.draw = () => grecaptcha.render('captcha', {
    sitekey: ${JSON.stringify(settings.captchaSiteKey)},
    size: 'compact',
    callback: tell,
    'error-callback': () => tell(),
  });
  const script = document.createElement('script');
  script.src = 'https://www.google.com/recaptcha/api.js?hl=fr&render=explicit&onload=draw';
  script.onerror = () => tell();
  document.head.append(script);
})()`;

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.53)' },
  page: { marginVertical: 56 },
  clear: { backgroundColor: 'transparent' },
});
