import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import type { DataUser } from '../../shared/state/records';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Words } from '../../shared/ui/Light';
import { PagedList } from '../../shared/lists/PagedList';
import type { ListView } from '../../shared/lists/usePagedList';
import { UserRow } from '../../shared/people/UserRow';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text, sizes } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { Rooms } from './Rooms';
import { Section } from './Section';
import * as texts from './texts';
import { counted } from '../../shared/words/counts';
import type { Group } from './useHome';

interface HomeProps {
  groups: Group[] | null;
  members: ListView<DataUser>;
}

/** Before anything is searched for: what goes on, and members to follow. */
export function Home({ groups, members }: HomeProps) {
  const words = useTexts(texts.Search);

  return (
    <PagedList
      list={members}
      empty={{ icon: 'account-search', title: words.noSuggest, text: words.noSuggestDesc }}
      header={
        <>
          <View style={styles.shortcuts}>
            <Shortcut
              picture="rankSearch"
              label={words.rankings}
              onPress={() => pushScreen('Ranks')}
            />
            <Shortcut
              picture="voteSearch"
              label={words.polls}
              onPress={() => pushScreen('PollsExplore')}
            />
          </View>
          <Rooms />
          <Section
            title={words.groups}
            link={words.seeMore}
            onLink={() => pushScreen('GroupsExplore')}
          />
          <Groups groups={groups} />
          <Section
            title={words.users}
            right={
              <Touchable style={styles.swipe} onPress={() => pushScreen('UserFriendsAdd')}>
                <Picture name="swipeColored" size={20} />
                <Text weight="semi">Swipe</Text>
              </Touchable>
            }
          />
        </>
      }
    >
      {(user) => (
        <UserRow
          user={user}
          from="searchHomeSuggest"
          detail={<Reason text={user.typeMSG || 'Suggestions'} />}
        />
      )}
    </PagedList>
  );
}

interface ShortcutProps {
  picture: PictureName;
  label: string;
  onPress: () => void;
}

function Shortcut({ picture, label, onPress }: ShortcutProps) {
  const colors = useColors();
  return (
    <Squeeze
      onPress={onPress}
      style={[
        styles.shortcut,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
      ]}
    >
      <Picture name={picture} size={24} />
      <Text size="option" numberOfLines={1}>
        {label}
      </Text>
    </Squeeze>
  );
}

function Groups({ groups }: { groups: Group[] | null }) {
  if (!groups) {
    return (
      <Skeleton style={styles.tiles}>
        {[1, 2, 3, 4, 5].map((place) => (
          <Bone key={place} width={120} height={160} radius={15} />
        ))}
      </Skeleton>
    );
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={groups.length > 0 && styles.tiles}
    >
      {groups.map((group) => (
        <GroupTile key={group.id} group={group} />
      ))}
    </ScrollView>
  );
}

function GroupTile({ group }: { group: Group }) {
  const words = useTexts(texts.Search);
  const language = useLanguage();
  const { id, icon, title, nbMembers, profileImgUsers } = group;
  return (
    <Touchable
      accessibilityLabel={`${title}, ${counted(nbMembers, words.members, language)}`}
      style={styles.tile}
      onPress={() => pushScreen('GroupHome', { idGroup: id })}
    >
      <Photo source={getMediaURL('contents/groups/groups_icon/', icon)} style={styles.cover} />
      <Gradient colors={shade} style={styles.cover} />
      {profileImgUsers.length > 0 && (
        <View style={styles.faces}>
          {profileImgUsers.slice(0, 3).map((picture, place) => (
            <Face key={place} picture={picture} size={22} style={place > 0 && styles.behind} />
          ))}
          <Text size="counter" weight="bold" color="white">
            {nbMembers}
          </Text>
        </View>
      )}
      <Text size="name" numberOfLines={2} color="white" style={styles.name}>
        {title}
      </Text>
    </Touchable>
  );
}

function Reason({ text }: { text: string }) {
  const { quiet } = useColors();
  return (
    <Words lines={1} style={[styles.reason, { color: quiet }]}>
      {text}
    </Words>
  );
}

const shade = ['rgba(26,6,36,.35)', 'transparent', 'rgba(26,6,36,.75)'] as const;

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  shortcut: { flex: 1, ...inRow(8), justifyContent: 'center', height: 48, borderRadius: 15 },
  swipe: { ...inRow(6), height: 44, paddingHorizontal: 16 },
  tiles: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, height: 160 },
  tile: {
    width: 120,
    height: 160,
    padding: 10,
    borderRadius: 15,
    overflow: 'hidden',
    justifyContent: 'space-between',
  },
  cover: { position: 'absolute', top: 0, left: 0, width: 120, height: 160 },
  faces: inRow(4),
  behind: { marginLeft: -12 },
  name: { marginTop: 'auto' },
  reason: sizes.rowNote,
});
