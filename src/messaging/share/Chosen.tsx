import { StyleSheet, View } from 'react-native';
import { partName } from '../../platform/partName';
import { ScrollView } from '../../shared/ui/Scroll';
import type { DataUser } from '../../shared/state/records';
import { Chip } from '../../shared/ui/Chip';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { ContentShare } from './texts';

interface ChosenProps {
  users: readonly DataUser[];
  /** Takes one out again. */
  onPress: (user: DataUser) => void;
}

/** Who will get it, whatever the list shows now. */
export function Chosen({ users, onPress }: ChosenProps) {
  const { selectedUsers } = useTexts(ContentShare);
  if (users.length === 0) return null;
  return (
    <View role="group" aria-label={partName(selectedUsers)}>
      <Text size="option" style={styles.title}>
        {selectedUsers}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {users.map((user) => (
          <Chip key={user.id} icon="close" label={user.pseudo} onPress={() => onPress(user)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: 6, paddingHorizontal: 16 },
  chips: { gap: 8, paddingVertical: 8, paddingHorizontal: 16 },
});
