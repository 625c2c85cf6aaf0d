import type { OSNotification, OneSignal } from 'react-native-onesignal';
import { openSettings } from './permissions';
import type { Push, PushNotification } from './push.types';
import { settings } from './settings';

export const opensApp = true;

type Service = typeof OneSignal;
type OptedIn = { optedIn: boolean };
let started: Promise<Service> | undefined;
let isSignedIn = false;

/** The service, started by the first who needs it; null where the app has no id there. */
async function service(): Promise<Service | null> {
  if (!settings.pushAppId) return null;
  return (started ??= import('react-native-onesignal').then(({ OneSignal }) => {
    OneSignal.initialize(settings.pushAppId);
    // Whoever signed out here has closed it to notifications. It opens once the phone lets them show.
    OneSignal.Notifications.addEventListener('permissionChange', (granted: boolean) => {
      if (granted && isSignedIn) OneSignal.User.pushSubscription.optIn();
    });
    return OneSignal;
  }));
}

export const push: Push = {
  async signIn(idUser) {
    isSignedIn = true;
    const signal = await service();
    signal?.User.addAlias('idUser', idUser);
    const allowed = await signal?.Notifications.requestPermission(false).catch(() => false);
    if (allowed) signal?.User.pushSubscription.optIn();
  },
  async signOut() {
    isSignedIn = false;
    const signal = await service();
    signal?.User.removeAlias('idUser');
    signal?.logout();
    signal?.User.pushSubscription.optOut();
    // They quote what others have written, and lead there.
    signal?.Notifications.clearAll();
  },
  async address() {
    const signal = await service();
    return signal?.User.pushSubscription.getIdAsync().catch(() => null) ?? null;
  },
  watchAddress: (listener) =>
    watch(({ User: { pushSubscription } }) => {
      const hear = ({ current }: { current: { id?: string } }) =>
        current.id && listener(current.id);
      pushSubscription.addEventListener('change', hear);
      return () => pushSubscription.removeEventListener('change', hear);
    }),
  async isAllowed() {
    const signal = await service();
    return signal?.Notifications.getPermissionAsync() ?? true;
  },
  watchAllowed: (listener) =>
    watch(({ Notifications, User: { pushSubscription } }) => {
      const hearPermission = (granted: boolean) => granted && listener();
      const hearSubscription = ({ previous, current }: Record<'previous' | 'current', OptedIn>) =>
        !previous.optedIn && current.optedIn && listener();
      Notifications.addEventListener('permissionChange', hearPermission);
      pushSubscription.addEventListener('change', hearSubscription);
      return () => {
        Notifications.removeEventListener('permissionChange', hearPermission);
        pushSubscription.removeEventListener('change', hearSubscription);
      };
    }),
  async askAgain() {
    const signal = await service();
    const allowed = await signal?.Notifications.requestPermission(false).catch(() => false);
    // The push service would ask first whether to open them, in English alone.
    if (!allowed) openSettings?.();
  },
  watchReceived: (listener) =>
    watch(({ Notifications }) => {
      const hear = (event: { preventDefault(): void; getNotification(): OSNotification }) => {
        event.preventDefault();
        listener(read(event.getNotification()));
      };
      Notifications.addEventListener('foregroundWillDisplay', hear);
      return () => Notifications.removeEventListener('foregroundWillDisplay', hear);
    }),
  watchOpened: (listener) =>
    watch(({ Notifications }) => {
      const hear = (event: { notification: OSNotification }) => listener(read(event.notification));
      Notifications.addEventListener('click', hear);
      return () => Notifications.removeEventListener('click', hear);
    }),
};

function read(notification: OSNotification): PushNotification {
  return { data: notification.additionalData, show: () => notification.display() };
}

/** Listens once the service has started, unless the listener has gone by then. */
function watch(listen: (signal: Service) => () => void): () => void {
  let stop: (() => void) | undefined;
  let watching = true;
  void service().then((signal) => {
    if (signal && watching) stop = listen(signal);
  });
  return () => {
    watching = false;
    stop?.();
  };
}
