import { StyleSheet, View } from 'react-native';
import { session } from '../../../shared/net/session';
import { useContactFriends } from '../../../shared/people/useContactFriends';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { Photo } from '../../../shared/ui/Photo';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Friends } from './Friends';
import { Halo } from './Halo';

interface ReadyProps {
  /** The picture that the member has just chosen. */
  photo: string | null;
  onFinish: () => void;
}

export function Ready({ photo, onFinish }: ReadyProps) {
  const words = useTexts(UserNew);
  const contacts = useContactFriends();
  if (contacts.friends) return <Friends friends={contacts.friends} onFinish={onFinish} />;

  return (
    <View style={styles.page}>
      <Halo scale={0.6}>
        {photo ? (
          <Photo source={photo} style={styles.photo} />
        ) : (
          <Face picture="default.png" size={150} />
        )}
      </Halo>
      <Text size="screen" center role="heading" style={styles.white}>
        {words.welcomeRozider} {session.pseudoUserSession},{'\n'}
        {words.wontRegret}
      </Text>
      <Text size="message" center style={styles.white}>
        {words.goodVibes} 😎
      </Text>
      <View style={styles.buttons}>
        {!contacts.asked && (
          <Button
            full
            ground="loggedOut"
            kind="second"
            icon="account-search-outline"
            label={words.findContacts}
            busy={contacts.busy}
            onPress={contacts.find}
          />
        )}
        <Button
          full
          ground="loggedOut"
          label={words.go}
          disabled={contacts.busy}
          onPress={onFinish}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  photo: { width: 150, height: 150, borderRadius: 75 },
  white: { color: 'white', maxWidth: 340 },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 32 },
});
