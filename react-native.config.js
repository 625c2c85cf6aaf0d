/**
 * The native half of an outside service only becomes part of the app where the service's settings
 * are present: some of them stop an app at its start that has none.
 */
const { existsSync } = require('fs');
const { join } = require('path');

for (const file of ['.env.local', '.env']) {
  const path = join(__dirname, file);
  if (existsSync(path)) process.loadEnvFile(path);
}

const needs = {
  'react-native-onesignal': { android: 'ONESIGNAL_APP_ID', ios: 'ONESIGNAL_APP_ID' },
  '@shakebugs/react-native-shake': { android: 'SHAKE_KEY', ios: 'SHAKE_KEY' },
  'react-native-google-mobile-ads': { android: 'ADS_ANDROID_APP_ID', ios: 'ADS_IOS_APP_ID' },
  '@react-native-google-signin/google-signin': {
    android: 'GOOGLE_CLIENT_ID',
    ios: 'GOOGLE_IOS_CLIENT_ID',
  },
  '@react-native-firebase/app': { android: 'FIREBASE', ios: 'FIREBASE' },
  '@react-native-firebase/analytics': { android: 'FIREBASE', ios: 'FIREBASE' },
  '@react-native-firebase/crashlytics': { android: 'FIREBASE', ios: 'FIREBASE' },
  '@react-native-firebase/remote-config': { android: 'FIREBASE', ios: 'FIREBASE' },
};

const dependencies = {
  // Modern Android refuses it every view with a photo in it: modules/view-picture is there instead.
  'react-native-view-shot': { platforms: { android: null } },
};
for (const [name, systems] of Object.entries(needs)) {
  const off = Object.entries(systems).filter(
    ([, setting]) => !process.env[`EXPO_PUBLIC_${setting}`],
  );
  dependencies[name] = { platforms: Object.fromEntries(off.map(([system]) => [system, null])) };
}

module.exports = { dependencies };
