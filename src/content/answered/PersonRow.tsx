import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import type { Person } from './useAnswers';

interface PersonRowProps {
  person: Person;
  /** What stands for a name that the member may not see. */
  hidden: string;
  /** The picture is kept back although the name isn't. */
  masked?: boolean;
  /** Below the name. */
  children?: ReactNode;
  /** At the right end. */
  right?: ReactNode;
}

/** Somebody who answered or looked, on the blue ground of this page. */
export function PersonRow({ person, hidden, masked, children, right }: PersonRowProps) {
  const known = person.pseudo !== '';
  return (
    <Ground
      label={person.pseudo || hidden}
      onPress={known ? () => pushScreen('Profile', { id: person.id_user }) : undefined}
      style={styles.row}
    >
      <Face picture={masked ? '' : person.profile_img} size={50} />
      <Box style={styles.words}>
        <Words lines={1} style={styles.name}>
          {person.pseudo || hidden}
        </Words>
        {children}
      </Box>
      {right}
    </Ground>
  );
}

const styles = StyleSheet.create({
  row: {
    ...inRow(12),
    minHeight: 66,
    marginHorizontal: 10,
    marginBottom: 8,
    padding: 8,
    borderRadius: 15,
    backgroundColor: 'rgba(0, 40, 70, .3)',
  },
  words: { flex: 1, flexShrink: 1 },
  name: { ...sizes.button, ...fonts.semi, color: 'white' },
});
