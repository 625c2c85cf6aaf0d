import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable } from '../../shared/ui/Touchable';

interface ShareLinkProps {
  title: string;
  text: string;
  /** Over its corner. */
  children?: ReactNode;
}

/** Leads to the sharing of the link by which anybody may ask the member something. */
export function ShareLink({ title, text, children }: ShareLinkProps) {
  const colors = useColors();
  return (
    <View style={styles.place}>
      <Touchable
        style={[
          styles.card,
          { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
        ]}
        onPress={() => pushScreen('QuestionsReceived', { openModalShare: true })}
      >
        <View style={styles.words}>
          <Text size="name" color="mainTextColor">
            {title}
          </Text>
          <Text size="username" color="quiet">
            {text}
          </Text>
        </View>
        <Picture name="instagram" />
        <Picture name="snapchat" />
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 10, marginVertical: 8 },
  card: {
    flex: 1,
    ...inRow(12),
    minHeight: 64,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 15,
  },
  words: { flex: 1 },
});
