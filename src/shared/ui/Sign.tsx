import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Words } from './Light';
import type { IconName } from './pictures/glyphs';
import { glyphs } from './pictures/glyphs';

interface SignProps {
  name: IconName;
  /** Size (20 by itself) and colour. */
  style?: StyleProp<TextStyle>;
  label?: string;
}

/** An icon in a row of a long list: as `Icon`, but the row brings the colour. */
export function Sign({ name, style, label }: SignProps) {
  return (
    <Words label={label ?? null} style={[styles.sign, style]}>
      {glyphs[name]}
    </Words>
  );
}

const styles = StyleSheet.create({
  sign: { flexShrink: 0, fontFamily: 'RoziderIcons', fontSize: 20, lineHeight: 20 },
});
