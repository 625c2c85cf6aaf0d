import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';

export interface CardProps {
  code: string;
  width?: number;
  style?: StyleProp<ViewStyle>;
  /** What it says, where the card is no button with a label of its own. */
  label?: string;
}

interface CardFrameProps extends Omit<CardProps, 'code'> {
  width: number;
  color: string;
  children: React.ReactNode;
}

/** The paper of a playing card, ten high for seven wide. */
export function CardFrame({ width, color, style, label, children }: CardFrameProps) {
  return (
    <View
      accessible={!!label}
      accessibilityRole={label ? 'image' : undefined}
      accessibilityLabel={label}
      style={[
        styles.card,
        {
          width,
          height: width / 0.7,
          borderRadius: width * 0.13,
          borderWidth: width * 0.06,
          backgroundColor: color,
        },
        style,
      ]}
    >
      {children}
    </View>
  );
}

/** The back, the same for both card games. */
export function CardBack({ width = 70, ...rest }: Omit<CardProps, 'code'>) {
  return (
    <CardFrame width={width} color="rgb(174, 5, 136)" {...rest}>
      <View
        style={[styles.orb, { width, height: width, borderRadius: width, left: width * 0.3 }]}
      />
      <View
        style={[
          styles.orb,
          { width: width * 0.5, height: width * 0.5, borderRadius: width, top: width * 0.75 },
        ]}
      />
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderColor: 'white',
    boxShadow: '0px 1px 4px rgba(20,0,40,.35)',
  },
  orb: { position: 'absolute', backgroundColor: 'rgba(255,255,255,.14)' },
});
