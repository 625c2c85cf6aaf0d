import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownLook } from '../../shared/state/ownLook';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';

interface AuthorProps {
  anonymous?: boolean;
  /** Under the name: the text, as on a card. */
  children: ReactNode;
}

/** The member at the head of what they write, as others will see them. */
export function Author({ anonymous = false, children }: AuthorProps) {
  const texts = useTexts(Main);
  const user = ownLook(useStore((state) => state.profileUpdate));

  return (
    <View style={styles.row}>
      <Avatar user={user} id={user.id} size={49} anonymous={anonymous} style={styles.face} />
      <View style={styles.column}>
        <View style={styles.name}>
          <Text size="name" numberOfLines={1} style={styles.short}>
            {anonymous ? texts.anonymous : user.nom || user.pseudo}
          </Text>
          {!anonymous && (
            <Text size="username" color="quiet" numberOfLines={1} style={styles.shorter}>
              {`@${user.pseudo}`}
            </Text>
          )}
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: 15 },
  face: { marginLeft: 13, marginRight: 8, marginTop: 5 },
  column: { flex: 1 },
  name: { ...inRow(5), minHeight: 22 },
  short: { flexShrink: 1 },
  // Where there is no room for both, the name stays.
  shorter: { flexShrink: 20 },
});
