import { StyleSheet } from 'react-native';

/**
 * A style that depends on a size or a colour, made once for all that look the same: a browser keeps a
 * class for it, and needn't set each of its values on each row that scrolls into sight. Not for what
 * takes many values, as a share: the classes stay.
 */
export function sameLook<Given extends unknown[], Style extends object>(
  make: (...given: Given) => Style,
): (...given: Given) => Style {
  const made = new Map<string, Style>();
  return (...given) => {
    const key = JSON.stringify(given);
    const known = made.get(key);
    if (known) return known;
    const { look } = StyleSheet.create({ look: make(...given) });
    made.set(key, look);
    return look;
  };
}

/** As wide as it is high. */
export const square = sameLook((size: number) => ({ width: size, height: size }));
