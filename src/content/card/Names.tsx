import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Box, Words } from '../../shared/ui/Light';
import type { Colors } from '../../shared/ui/theme';
import { legible } from '../../shared/ui/legible';
import { cardLook } from './styles';

interface NamesProps {
  name: string;
  /** Members who post without a name have none. */
  username?: string;
  date: ReactNode;
  /** A colour that the member chose for their name. */
  color?: string | null;
  colors: Colors;
  onPress?: () => void;
  children?: ReactNode;
}

/** Who wrote it, and when. In want of room the username shortens first, then the name. */
export function Names({ name, username, date, color, colors, onPress, children }: NamesProps) {
  const look = cardLook(colors);
  return (
    <Box style={look.names}>
      <Words
        lines={1}
        style={[
          look.name,
          onPress && styles.reach,
          color ? { color: legible(color, colors.backgroundContent) } : null,
        ]}
        onPress={onPress}
      >
        {name || username}
        {username ? (
          <Words within style={look.username}>
            {`\u00a0 @${username}`}
          </Words>
        ) : null}
      </Words>
      {typeof date === 'string' ? <Words style={look.date}>{date}</Words> : date}
      {children}
    </Box>
  );
}

const styles = StyleSheet.create({
  // A finger also hits what lies above a name, and the upper edge of the text below.
  reach: { marginTop: -16, paddingTop: 16, marginBottom: -8, paddingBottom: 8 },
});
