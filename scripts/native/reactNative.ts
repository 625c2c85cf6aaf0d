import type { Device, Part } from './device';
import type { System } from './linked';
import { layout, window } from './size';

type Tell = (...said: unknown[]) => void;
const nothing = () => {};
const no = (tell: Tell) => tell(false);
const ears = { addListener: nothing, removeListeners: nothing };

/** The native half of React Native itself, as far as the app asks for it. */
export function reactNative(device: Device, system: System): Record<string, object> {
  return {
    // Where they say nothing React Native takes its own defaults, which are the phones', too.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { has: () => true, get: () => nothing }),
    NativePerformanceCxx: {
      now: () => performance.now(),
      reportMark: nothing,
      reportMeasure: nothing,
      getMarkTime: nothing,
      clearMarks: nothing,
      clearMeasures: nothing,
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: elements(device),
    NativeAnimatedModule: motion,
    NativeAnimatedTurboModule: motion,
    WebSocketModule: sockets(device),
    ExceptionsManager: {
      reportException({
        message,
        extraData,
      }: {
        message: string;
        extraData?: { rawStack?: string };
      }) {
        device.fail(message, extraData?.rawStack);
      },
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///index.js' }) },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window, screen: window } }) },
    PlatformConstants: {
      forceTouchAvailable: false,
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 0, patch: 0 },
        ...(system === 'ios'
          ? { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }
          : { Version: 35, Release: '15', Model: 'Phone', uiMode: 'normal' }),
      }),
    },
    AppState: {
      ...ears,
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: Tell) => tell({ app_state: 'active' }),
    },
    Appearance: { ...ears, getColorScheme: () => 'light', setColorScheme: nothing },
    I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
    AccessibilityInfo: {
      isReduceMotionEnabled: no,
      isTouchExplorationEnabled: no,
      announceForAccessibility: nothing,
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: no,
      getCurrentVoiceOverState: no,
      announceForAccessibilityWithOptions: nothing,
    },
    StatusBarManager: {
      ...ears,
      getConstants: () => ({ HEIGHT: 24 }),
      setStyle(style: string) {
        device.signs = style;
      },
      setColor: nothing,
      setTranslucent: nothing,
      setHidden: nothing,
      setNetworkActivityIndicatorVisible: nothing,
    },
    KeyboardObserver: ears,
    LinkingManager: { ...ears, getInitialURL: async () => null },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
      addNetworkingHandler: nothing,
      createFromParts: nothing,
      release: nothing,
    },
    PermissionsAndroid: { requestPermission: async () => 'granted' },
    DialogManagerAndroid: { getConstants: () => ({ buttonPositive: -1 }) },
    DeviceEventManager: { invokeDefaultBackPressHandler: nothing },
    IntentAndroid: { getInitialURL: async () => null },
    SoundManager: { playTouchSound: nothing },
    Networking: ears,
    Vibration: { vibrate: nothing, vibrateByPattern: nothing, cancel: nothing },
  };
}

/** Whatever moves by the phone's own hand is there at once. */
const motion = {
  ...Object.fromEntries(
    `createAnimatedNode updateAnimatedNodeConfig connectAnimatedNodes disconnectAnimatedNodes
    startListeningToAnimatedNodeValue stopListeningToAnimatedNodeValue stopAnimation dropAnimatedNode
    setAnimatedNodeValue setAnimatedNodeOffset flattenAnimatedNodeOffset extractAnimatedNodeOffset
    connectAnimatedNodeToView disconnectAnimatedNodeFromView restoreDefaultValues addListener
    addAnimatedEventToView removeAnimatedEventFromView removeListeners startOperationBatch
    finishOperationBatch queueAndExecuteBatchedOperations`
      .split(/\s+/)
      .map((name) => [name, nothing]),
  ),
  getValue: (_: number, tell: Tell) => tell(0),
  startAnimatingNode(_: number, __: number, { toValue = 0 }: { toValue?: number }, end: Tell) {
    setTimeout(() => end({ finished: true, value: toValue, offset: 0 }), 20);
  },
};

function elements(device: Device) {
  const now = (part: Part | null) => device.parts().filter(({ tag }) => tag === part?.tag);
  return {
    ...device.measure,
    linkRootNode: () => ({}),
    getChildNodes: (part: Part) => now(part)[0]?.children.map(({ note }) => note) ?? [],
    getParentNode: () => null,
    isConnected: (part: Part) => now(part).length > 0,
    getTagName: ({ name }: Part) => `RN:${name}`,
    getBoundingClientRect: () => Object.values(layout),
    getTextContent: (part: Part) => device.textOf(now(part)),
    setNativeProps: nothing,
  };
}

function sockets(device: Device) {
  const open = new Map<number, WebSocket>();
  return {
    ...ears,
    connect(address: string, protocols: string[] | null, _: object, id: number) {
      const socket = new WebSocket(
        address.replace(/^.*?(?=\/socket)/, device.service),
        protocols ?? [],
      );
      open.set(id, socket);
      socket.onopen = () => device.emit('websocketOpen', { id, protocol: socket.protocol });
      socket.onmessage = ({ data }) => device.emit('websocketMessage', { id, type: 'text', data });
      socket.onclose = ({ code, reason }) => device.emit('websocketClosed', { id, code, reason });
      socket.onerror = () => device.emit('websocketFailed', { id, message: 'No connection' });
    },
    send: (text: string, id: number) => open.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
  };
}
