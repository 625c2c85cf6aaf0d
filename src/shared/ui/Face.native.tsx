import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../net/medias';
import type { FaceProps } from './Face.types';
import { measure } from './Face.types';
import { useColors } from './theme';

export function Face({ picture, size, ring, dashes, label, veiled, style }: FaceProps) {
  const { backgroundColor, borderColor } = useColors();
  const source = getMediaURL('users/avatars/', picture || 'default.png');
  const width = measure(size);
  const room = ring ? width.ring : 0;
  const box = size + 2 * room;
  const around = { position: 'absolute', width: box, height: box, borderRadius: box / 2 } as const;

  const face = (
    <Image
      source={source}
      recyclingKey={source}
      alt={label ?? ''}
      blurRadius={veiled ? size / 4 : undefined}
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: ring ? width.gap : 0,
          borderColor: ring === 'none' ? 'transparent' : backgroundColor,
          backgroundColor: borderColor,
        },
        !ring && !dashes && style,
      ]}
    />
  );
  if (!ring && !dashes) return face;

  return (
    <View style={[styles.place, { width: size, height: size }, style]}>
      {dashes && (
        <View
          style={[
            around,
            {
              outlineColor: dashes,
              outlineStyle: 'dashed',
              outlineWidth: width.dash,
              outlineOffset: ring ? 2 : 1,
            },
          ]}
        />
      )}
      {ring && ring !== 'none' && 'moving' in ring && <Image source={ring.moving} style={around} />}
      {ring && ring !== 'none' && !('moving' in ring) && <Gradient colors={ring} style={around} />}
      {face}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
});
