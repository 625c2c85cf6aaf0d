import { StyleSheet } from 'react-native';
import type { Colors } from './theme';

/** Styles in the colours of the theme, made once for each theme and not for each row of a list. */
export function themed<Styles extends StyleSheet.NamedStyles<Styles>>(
  make: (colors: Colors) => Styles & StyleSheet.NamedStyles<Styles>,
): (colors: Colors) => Styles {
  const made = new Map<Colors, Styles>();
  return (colors) => {
    const known = made.get(colors);
    if (known) return known;
    const styles = StyleSheet.create(make(colors));
    made.set(colors, styles);
    return styles;
  };
}
