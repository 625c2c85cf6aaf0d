import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { UserShow } from '../../shared/people/texts';
import { useFollow } from '../../shared/people/useFollow';
import { pushScreen } from '../../shared/open/navigation';
import { useTogether } from '../../shared/state/apart';
import type { DataUser, UserSuggest } from '../../shared/state/records';
import { Face } from '../../shared/ui/Face';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { cardLook } from './styles';
import { Card } from './texts';

/** Members that this one may like to follow. */
export function SuggestedMembers({ item }: { item: UserSuggest }) {
  const colors = useColors();
  const texts = useTexts(Card);
  const { seeMore } = useTexts(Main);
  const users = useTogether(item.dataUsers);
  return (
    <Box style={cardLook(colors).card}>
      <Box style={styles.heading}>
        <Words style={[styles.title, { color: colors.secondTextColor }]}>{texts.suggestions}</Words>
        <Tap style={styles.more} onPress={() => pushScreen('UserFriendsAdd')}>
          <Words style={[styles.moreWord, { color: colors.link }]}>{seeMore}</Words>
        </Tap>
      </Box>
      <ScrollView
        // The next ones in this place begin with the first.
        key={item.id}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.members}
      >
        {users.map((user) => (
          <Suggestion key={user.id} user={user} />
        ))}
      </ScrollView>
    </Box>
  );
}

function Suggestion({ user }: { user: DataUser }) {
  const colors = useColors();
  const texts = useTexts(Card);
  const words = useTexts(UserShow);
  const [state, press] = useFollow(user, 'contentSuggest');
  return (
    <Ground
      label={user.pseudo}
      style={[styles.member, { backgroundColor: colors.tint }]}
      onPress={() => pushScreen('Profile', { id: user.id })}
    >
      <Face picture={user.profile_img} size={60} />
      <Words lines={1} style={[styles.name, { color: colors.secondTextColor }]}>
        {user.pseudo}
      </Words>
      <Words lines={1} style={[styles.reason, { color: colors.quiet }]}>
        {user.typeMSG || texts.suggestions}
      </Words>
      <Tap
        selected={state !== 0}
        style={[
          styles.follow,
          { backgroundColor: state ? colors.backgroundColor : 'rgb(152, 0, 122)' },
        ]}
        onPress={press}
      >
        <Words style={[styles.followWord, { color: state ? colors.secondTextColor : 'white' }]}>
          {[words.follow, words.following, words.requested][state]}
        </Words>
      </Tap>
    </Ground>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', paddingLeft: 14, height: 32 },
  title: { ...sizes.heading, flex: 1 },
  more: { height: 44, paddingHorizontal: 14, justifyContent: 'center' },
  moreWord: { ...sizes.username, ...fonts.semi },
  members: { gap: 8, padding: 12 },
  member: { width: 130, alignItems: 'center', padding: 12, borderRadius: 15 },
  name: { ...sizes.option, marginTop: 8, maxWidth: 106 },
  reason: { ...sizes.date, maxWidth: 106 },
  follow: {
    alignSelf: 'stretch',
    height: 40,
    marginTop: 10,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  followWord: sizes.name,
});
