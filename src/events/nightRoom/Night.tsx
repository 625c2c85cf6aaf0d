import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { ColorsContext, getThemeColor } from '../../shared/ui/theme';

/** It is night on every theme: all is black, and only what is alive shines. */
export const night = {
  ...getThemeColor('black'),
  backgroundColor: 'rgb(0,0,0)',
  backgroundColorModal: 'rgb(25,25,25)',
  borderColor: 'rgb(22,22,22)',
  backgroundColorBtn: 'white',
  colorTextBtn: 'rgb(60,0,70)',
  raisedShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.09)',
  quiet: 'lightgrey',
};

export function OnNight({ children }: { children: ReactNode }) {
  return <ColorsContext value={night}>{children}</ColorsContext>;
}

export const duelColors = ['rgb(249,0,102)', 'rgb(64,0,93)'] as const;
export const priceColors = ['rgb(255,53,78)', 'rgb(255,190,0)'] as const;
export const priceInk = 'rgb(255,89,58)';

interface NightFaceProps {
  picture: string;
  /** Nobody is to know who it is. */
  hidden: boolean;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export function NightFace({ picture, hidden, size, style }: NightFaceProps) {
  return (
    <View style={[{ borderRadius: size / 2 }, style]}>
      {hidden ? (
        <View style={[styles.hidden, disc(size)]}>
          <Icon name="incognito" size={size * 0.6} color="lightgrey" />
        </View>
      ) : (
        <Face picture={picture} size={size} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { backgroundColor: 'rgb(38,38,46)' },
});
