/** A notification as it arrives or is tapped. */
export interface PushNotification {
  /** What the service sent along; whoever uses it reads it by a shape. */
  data: unknown;
  /** Shows it all the same: while the app is in front, nothing shows by itself. */
  show(): void;
}

type Unwatch = () => void;

export interface Push {
  /** Ties this phone to the member, and asks them once whether notifications may show. */
  signIn(idUser: string): Promise<void>;
  /** Nothing for that member reaches this phone any more. */
  signOut(): Promise<void>;
  /** By which the service reaches this phone; null while it can't. */
  address(): Promise<string | null>;
  watchAddress(listener: (address: string) => void): Unwatch;
  /** Whether the phone lets notifications show. */
  isAllowed(): Promise<boolean>;
  /** Tells when it begins to. */
  watchAllowed(listener: () => void): Unwatch;
  /** Asks the member again, in the phone's settings if need be. */
  askAgain(): Promise<void>;
  /** Arrives while the app is in front. */
  watchReceived(listener: (notification: PushNotification) => void): Unwatch;
  /** The member taps it, which may be what opened the app. */
  watchOpened(listener: (notification: PushNotification) => void): Unwatch;
}
