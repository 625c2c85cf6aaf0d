import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { manufacturer, modelName, osBuildFingerprint, osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import type { DeviceFacts, Locale } from './device.types';
import version from './version.json';

export const appBuild = version.build;
export const platform: DeviceFacts['platform'] = process.env.EXPO_OS === 'ios' ? 'ios' : 'android';

export async function deviceId(): Promise<string> {
  return platform === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId();
}

export function deviceFacts(): DeviceFacts {
  return {
    maker: manufacturer ?? '',
    model: modelName ?? '',
    system: osVersion ?? '',
    buildTags: osBuildFingerprint?.split('/').pop() ?? '',
    platform,
  };
}

export function locale(): Locale {
  const [{ languageCode, regionCode }] = getLocales();
  return { language: languageCode ?? '', country: regionCode ?? '' };
}
