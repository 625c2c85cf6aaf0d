import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pushScreen } from '../open/navigation';
import { Face } from '../ui/Face';
import { Box, Tap, Words } from '../ui/Light';
import { Motion } from '../ui/Motion';
import { useColors } from '../ui/theme';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { chatLooks } from './looks';

export interface ChatRowProps {
  own: boolean;
  /** Who has written it, and stands beside it; a touch leads to their profile, unless told otherwise. */
  writer?: { id: string; pseudo: string; picture: string; onPress?: () => void };
  /** Over the message, where several members write. */
  name?: string;
  /** It has just been written. */
  enters?: boolean;
  /** Below: when it was written, or that it was seen. */
  label?: ReactNode;
  children: ReactNode;
}

/** One message of a chat: the member's own at the right, the others' at the left. */
export function ChatRow({ own, writer, name, enters = false, label, children }: ChatRowProps) {
  const looks = chatLooks(useColors());
  const { seeProfile } = useTexts(Main);
  // Decided once, so that it never moves again.
  const [isNew] = useState(enters);
  const Frame = isNew ? Motion : Box;
  return (
    <Frame motion="rise" style={[styles.row, own && styles.own]}>
      {writer && (
        <Tap
          label={writer.pseudo || seeProfile}
          onPress={writer.onPress ?? (() => pushScreen('Profile', { id: writer.id }))}
        >
          <Face picture={writer.picture} size={48} />
        </Tap>
      )}
      <Box style={[styles.column, own && styles.ownColumn]}>
        {name && (
          // The face beside it says it.
          <Words lines={1} label={writer && null} style={looks.name}>
            {name}
          </Words>
        )}
        {children}
        {label}
      </Box>
    </Frame>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '84%',
    marginLeft: 12,
    marginRight: 17,
    marginBottom: 17,
  },
  own: { flexDirection: 'row-reverse', alignSelf: 'flex-end', marginLeft: 17 },
  column: { flexShrink: 1, alignItems: 'flex-start' },
  ownColumn: { alignItems: 'flex-end' },
});
