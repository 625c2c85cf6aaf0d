import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Touchable } from './Touchable';
import { useColors } from './theme';

export interface CardProps {
  children: ReactNode;
  onPress?: () => void;
  onLongPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The surface of a content in a list. */
export function Card({ style, ...rest }: CardProps) {
  const colors = useColors();
  const look = [
    styles.card,
    {
      backgroundColor: colors.backgroundContent,
      borderColor: colors.borderColor,
      boxShadow: colors.cardShadow,
    },
    style,
  ];
  if (!rest.onPress && !rest.onLongPress) return <View {...rest} style={look} />;
  return <Touchable activeOpacity={0.9} delayLongPress={250} {...rest} style={look} />;
}

const styles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    marginBottom: 12,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 15,
  },
});
