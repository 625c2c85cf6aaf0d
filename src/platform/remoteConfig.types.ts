export interface RemoteConfig {
  /** The service's address; empty while it is the one that the app was built with. */
  hostname: string;
  /** What to tell members while the service is closed. */
  errorMessage: string;
}
