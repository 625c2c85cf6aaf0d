export interface DeviceFacts {
  maker: string;
  model: string;
  /** Version of its system. */
  system: string;
  /** How its system was built, such as "release-keys"; only Android tells. */
  buildTags: string;
  platform: 'android' | 'ios';
}

export interface Locale {
  /** Such as "fr". */
  language: string;
  /** Such as "FR"; empty where the device doesn't say. */
  country: string;
}
