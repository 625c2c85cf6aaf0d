import { StyleSheet, View } from 'react-native';
import { session } from '../../../shared/net/session';
import { useContactFriends } from '../../../shared/people/useContactFriends';
import { useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { Photo } from '../../../shared/ui/Photo';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Friends } from './Friends';
import { Greeting } from './Greeting';

interface ReadyProps {
  /** The picture that the member has just chosen. */
  photo: string | null;
  onFinish: () => void;
}

export function Ready({ photo, onFinish }: ReadyProps) {
  const words = useTexts(UserNew);
  const contacts = useContactFriends();
  // Who left the app in between sent theirs before.
  const known = useStore((state) => state.profileUpdate.userInfos.profile_img);
  if (contacts.friends) return <Friends friends={contacts.friends} onFinish={onFinish} />;

  return (
    <Greeting
      picture={
        photo ? <Photo source={photo} style={styles.photo} /> : <Face picture={known} size={150} />
      }
      scale={0.6}
      title={`${words.welcomeRozider} ${session.pseudoUserSession},\n${words.wontRegret}`}
      text={`${words.goodVibes} 😎`}
    >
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
    </Greeting>
  );
}

const styles = StyleSheet.create({
  photo: { width: 150, height: 150, borderRadius: 75 },
  buttons: { gap: 12, marginTop: 8 },
});
