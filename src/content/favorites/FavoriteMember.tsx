import { inRow } from '../../shared/ui/inRow';
import { dropUser, keptUsers } from './kept';
import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { sendRequest } from '../../shared/ask/useRequest';
import { putBack } from '../../shared/basics/putBack';
import { setFavorite } from '../../shared/people/bonds';
import type { FavoriteUser } from '../../shared/state/records';
import { Main } from '../../shared/words/common';
import { useStore } from '../../shared/state/store';
import { Avatar, hidesPresence } from '../../shared/ui/Avatar';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { fonts, sizes } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import type { Colors } from '../../shared/ui/theme';
import { useColors } from '../../shared/ui/theme';
import { counted } from '../../shared/words/counts';
import { textsNow, useLanguage, useTexts } from '../../shared/words/texts';
import { Favorites } from './texts';

/** What the service says of a member who is there, in any language. */
const there = 'En ligne';

/** A favourite member, and what they did today. */
export function FavoriteMember({ user }: { user: FavoriteUser }) {
  const colors = useColors();
  const { online } = useTexts(Main);
  const texts = useTexts(Favorites);
  const lastOnline = useStore((state) => (hidesPresence(state, user.id) ? '' : user.lastOnline));
  const isThere = lastOnline === there;

  return (
    <Ground
      label={user.pseudo}
      onPress={() => pushScreen('Profile', { id: user.id })}
      style={styles.row}
    >
      <Avatar user={user} id={user.id} size={50} />
      <Box style={styles.words}>
        <Words lines={1} style={[styles.name, { color: colors.secondTextColor }]}>
          {user.pseudo}
        </Words>
        <Box style={styles.presence}>
          {isThere && <Box style={styles.dot} />}
          <Words lines={1} style={[styles.when, { color: isThere ? green : colors.quiet }]}>
            {isThere ? online : lastOnline}
          </Words>
        </Box>
      </Box>
      <Today
        icon="comment-question-outline"
        label={texts.answeredToday}
        count={user.countAnsweredQuestionToday}
        colors={colors}
      />
      <Today
        icon="plus-circle-outline"
        label={texts.createdToday}
        count={user.countContentsCreatedToday}
        colors={colors}
      />
      <Tap
        label={`${texts.deleteFav} ${user.pseudo}`}
        onPress={() => takeOut(user)}
        style={styles.star}
      >
        <Icon name="star" size={24} color="rgb(255, 199, 0)" />
      </Tap>
    </Ground>
  );
}

interface TodayProps {
  icon: IconName;
  label: string;
  count: number;
  colors: Colors;
}

function Today({ icon, label, count, colors }: TodayProps) {
  const language = useLanguage();
  if (count <= 0) return null;
  return (
    <Box style={styles.today}>
      <Icon name={icon} size={20} color={colors.quiet} />
      <Words
        label={counted(count, label, language)}
        style={[styles.count, { color: colors.quiet }]}
      >
        {count}
      </Words>
    </Box>
  );
}

/** Out of the list at once, and back to their place should it not be so. */
function takeOut(user: FavoriteUser): void {
  const { id, pseudo } = user;
  const former = keptUsers.get();
  sendRequest(
    setFavorite({
      idUser: id,
      to: false,
      show(isFavorite) {
        if (!isFavorite) return dropUser(id);
        return keptUsers.set(putBack(keptUsers.get(), user, former, (other) => other.id));
      },
      onDone: () => showToast(`${pseudo} ${textsNow(Favorites).deletedFav}`),
    }),
  );
}

const green = 'rgb(39,168,90)';

const styles = StyleSheet.create({
  row: { ...inRow(12), height: 66, paddingLeft: 18, paddingRight: 6 },
  words: { flex: 1, flexShrink: 1, marginLeft: 2 },
  name: { ...sizes.button, ...fonts.semi },
  presence: inRow(5),
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: green },
  when: sizes.username,
  today: inRow(4),
  count: sizes.counter,
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
