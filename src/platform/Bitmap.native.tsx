import { requireNativeView } from 'expo';
import { Image, PixelRatio } from 'react-native';
import type { BitmapProps } from './Bitmap.types';
import { isReadAlone } from './readAlone';

/** What `Image` of expo-image draws, without all that it weighs at every draw: a feed holds hundreds. */
export function Bitmap({
  source,
  label = '',
  fit = 'cover',
  blur,
  onSize,
  onStill,
  onMissing,
  style,
}: BitmapProps) {
  return (
    <NativeImage
      source={sourcesOf(source)}
      recyclingKey={source === undefined ? null : String(source)}
      cachePolicy={fleeting.test(String(source)) ? 'memory' : 'disk'}
      placeholder={none}
      contentFit={fit}
      contentPosition={middle}
      {...(blur && blurred(blur))}
      accessible={isReadAlone && label !== ''}
      accessibilityLabel={label}
      onLoad={
        (onSize || onStill) &&
        (({ nativeEvent: { source: came } }) => {
          onSize?.({ width: came.width, height: came.height });
          if (!came.isAnimated) onStill?.();
        })
      }
      onError={onMissing && (({ nativeEvent: { error } }) => onMissing(refused.test(error)))}
      style={style}
    />
  );
}

/**
 * An iPhone blurs a picture in the size in which it came, and by half of what it is told: once made
 * small, a hidden face could still be recognised. So it is made small first.
 */
function blurred(radius: number) {
  if (process.env.EXPO_OS !== 'ios') return { blurRadius: radius };
  return { blurRadius: 2 * PixelRatio.get() * radius, enforceEarlyResizing: true };
}

/** Photos that are seen once and those of identity checks lie on no phone's disk. */
const fleeting = /\/(?:msg_media_live|identity_\w+)\//;

/** By how both systems tell that the service has answered, but not with a picture. */
const refused = /status code\W*4/;

interface Loaded {
  nativeEvent: { source: { width: number; height: number; isAnimated: boolean } };
}

const NativeImage = requireNativeView<
  {
    onLoad?: (event: Loaded) => void;
    onError?: (event: { nativeEvent: { error: string } }) => void;
  } & Record<string, unknown>
>('ExpoImage');
const none: object[] = [];
const middle = { top: '50%', left: '50%' };

function sourcesOf(source: BitmapProps['source']): object[] {
  if (source === undefined) return none;
  return [typeof source === 'string' ? { uri: source } : Image.resolveAssetSource(source)];
}
