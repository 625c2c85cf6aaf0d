import { View } from 'react-native';

export type MarkedColor = 'yellow' | 'blue' | 'red' | 'green';

/** Each colour has a shape, for those who can't tell the colours apart. */
export function ColorMark({
  of,
  size,
  color = 'white',
}: {
  of: MarkedColor;
  size: number;
  color?: string;
}) {
  if (of === 'green') {
    const side = { borderLeftWidth: size / 2, borderRightWidth: size / 2 };
    const clear = { borderLeftColor: 'transparent', borderRightColor: 'transparent' };
    return (
      <View
        style={{ ...side, ...clear, borderBottomWidth: size * 0.87, borderBottomColor: color }}
      />
    );
  }
  const edge = of === 'blue' ? size : size * 0.8;
  return (
    <View
      style={{
        width: edge,
        height: edge,
        borderRadius: of === 'blue' ? size / 2 : size / 8,
        backgroundColor: color,
        transform: of === 'red' ? [{ rotate: '45deg' }] : [],
      }}
    />
  );
}
