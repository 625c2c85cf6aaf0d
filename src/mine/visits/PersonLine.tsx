import { StyleSheet, View } from 'react-native';
import { FollowButton } from '../../shared/people/FollowButton';
import { PersonRow } from '../../shared/people/PersonRow';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Person } from './records';
import * as texts from './texts';

/** Somebody, and when it was; of those who can be followed, a button. */
export function PersonLine({ person }: { person: Person }) {
  const words = useTexts(texts.Analytics);
  const { idUser, pseudo, name, picture, date, isNew, isFollowing } = person;
  return (
    <PersonRow id={idUser} pseudo={pseudo} name={name} picture={picture}>
      {isNew && (
        <View style={styles.new}>
          <Text size="date" weight="bold">
            {words.new}
          </Text>
        </View>
      )}
      {isFollowing === null ? (
        <Text size="username">{date}</Text>
      ) : (
        <FollowButton
          ground="loggedOut"
          from="Analytics"
          user={{ id: idUser, pseudo, isPrivate: null }}
        />
      )}
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  new: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,.25)',
  },
});
