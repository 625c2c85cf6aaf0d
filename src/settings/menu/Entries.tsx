import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { signOut } from '../../shared/state/account';
import { useNavigation } from '../../shared/open/navigation';
import { session } from '../../shared/net/session';
import { gradeIn, gradeNames } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { meansToSignOut } from '../../shared/people/meansToSignOut';
import { Main } from '../../shared/words/common';
import { hidesPresence } from '../../shared/ui/Avatar';
import { Badge } from '../../shared/ui/Badge';
import { Face } from '../../shared/ui/Face';
import { OptionRow } from '../../shared/ui/OptionRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { settings } from '../../platform/settings';
import { UserMenu } from '../texts';
import { ShopWindow } from './ShopWindow';

interface EntriesProps {
  favourites: Favourite[];
}

interface Favourite {
  id: string;
  profile_img: string;
  /** "En ligne", or when they were last there, as it is shown. */
  lastOnline: string;
}

/** All that belongs to the member, and the way out. */
export function Entries({ favourites }: EntriesProps) {
  const texts = useTexts(UserMenu);
  const language = useLanguage();
  const navigation = useNavigation();
  const visits = useStore((state) => state.profileUpdate.nbProfileVisited);
  const questions = useStore((state) => state.notifications.questionsReceivedNB);

  async function leave() {
    if (!(await meansToSignOut(language, texts.disconnect))) return;
    showToast(`${texts.seeYouSoon} ${session.pseudoUserSession} 🥲`, 'long');
    void signOut('auto');
  }

  return (
    <View style={styles.list}>
      <Entry
        icon="storefront-outline"
        label={texts.shopAndGigs}
        right={<ShopWindow />}
        onPress={() => navigation.navigate('Doro')}
      />
      <Grade />
      <Entry
        icon="star-outline"
        label={texts.myFavourite}
        right={<Favourites users={favourites} />}
        onPress={() => navigation.navigate('Favorites')}
      />
      <Entry
        icon="eye-outline"
        label={texts.socialFollow}
        right={visits > 0 && <Waiting count={`+${visits}`} />}
        onPress={() => navigation.navigate('PremiumProfileVisit')}
      />
      <Entry
        icon="pound"
        label={texts.hobbies}
        onPress={() => navigation.navigate('UserInterest')}
      />
      <Entry
        icon="cards-outline"
        label={`Swipe / ${texts.findFriends}`}
        onPress={() => navigation.navigate('UserFriendsAdd')}
      />
      <Entry
        icon="account-heart-outline"
        label={texts.reffer}
        onPress={() => navigation.navigate('Referral')}
      />
      <Entry
        icon="comment-question-outline"
        label={texts.questionsReceived}
        right={questions > 0 && <Badge count={questions} />}
        onPress={() => navigation.navigate('QuestionsReceived')}
      />
      <Entry
        icon="school-outline"
        label={texts.tutorial}
        onPress={() => navigation.navigate('Tuto')}
      />
      <Entry
        icon="cog-outline"
        label={texts.settings}
        onPress={() => navigation.navigate('SettingsContent')}
      />
      <OptionRow icon="logout" label={texts.disconnect} danger onPress={() => void leave()} />
    </View>
  );
}

interface EntryProps {
  icon: IconName;
  label: string;
  right?: ReactNode;
  onPress: () => void;
}

function Entry({ icon, right, ...rest }: EntryProps) {
  return (
    <OptionRow
      {...rest}
      icon={<Icon name={icon} size={24} color="mainTextColor" />}
      right={
        <>
          {right}
          <Icon name="chevron-right" size={22} color="quiet" />
        </>
      }
    />
  );
}

/** The member's grade, or the way to one. */
function Grade() {
  const { getGrade } = useTexts(UserMenu);
  const navigation = useNavigation();
  const grade = useStore(gradeIn);
  if (!grade) {
    return (
      <Entry icon="medal-outline" label={getGrade} onPress={() => navigation.navigate('Badges')} />
    );
  }
  const color = gradeColors[grade];
  return (
    <OptionRow
      icon={<Picture name={grade} size={26} />}
      label={gradeNames[grade]}
      color={color}
      right={<Icon name="chevron-right" size={22} color="quiet" />}
      onPress={() => navigation.navigate('BadgesAdherant')}
    />
  );
}

const gradeColors = {
  vip: 'rgb(200,130,0)',
  detective: 'rgb(58,140,226)',
  premium: 'rgb(235,98,70)',
};

/**
 * Four of them, and who is there now. Staff who hide that they are there aren't among them, nor those from
 * whom a block keeps the member apart.
 */
function Favourites({ users }: { users: Favourite[] }) {
  const { seeProfile } = useTexts(Main);
  const colors = useColors();
  const navigation = useNavigation();
  const seesAll = settings.superAdminUsers.includes(session.idUserSession);
  const hidden = useStore((state) =>
    users
      .map(({ id }) => id)
      .filter(
        (id) =>
          state.profileUpdate.allBlockedAndBlockerUsers.includes(id) ||
          (!seesAll && hidesPresence(state, id)),
      )
      .join(),
  ).split(',');
  const shown = users.filter(({ id }) => !hidden.includes(id)).slice(0, 4);

  return shown.map(({ id, profile_img, lastOnline }) => (
    <Touchable
      key={id}
      accessibilityLabel={`${seeProfile} ${lastOnline}`.trim()}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => navigation.navigate('Profile', { id })}
    >
      <Face picture={profile_img} size={32} />
      {lastOnline === 'En ligne' ? (
        <View style={[styles.online, { borderColor: colors.backgroundColor }]} />
      ) : (
        lastOnline !== '' && (
          <View style={[styles.last, { backgroundColor: colors.backgroundColor }]}>
            <Text size="badge" color="quiet" numberOfLines={1}>
              {lastOnline}
            </Text>
          </View>
        )
      )}
    </Touchable>
  ));
}

/** Something new that waits behind an entry. */
function Waiting({ count }: { count: string }) {
  return (
    <View style={styles.waiting}>
      <Text size="date" weight="bold" color="white">
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 12, paddingBottom: 24 },
  online: {
    position: 'absolute',
    left: -1,
    bottom: -1,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    backgroundColor: 'rgb(39,181,58)',
  },
  last: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: -6,
    paddingHorizontal: 3,
    borderRadius: 8,
  },
  waiting: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'rgb(214,0,96)',
  },
});
