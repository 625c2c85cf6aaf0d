import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMe } from '../shared/net/session';
import { useNavigation } from '../shared/open/navigation';
import { openSheet } from '../shared/open/openSheet';
import { useBarring } from '../shared/people/barred';
import { useStore } from '../shared/state/store';
import { Confetti } from '../shared/ui/Confetti';
import { Followed } from '../shared/ui/Followed';
import type { ListHandle } from '../shared/lists/LongList.types';
import { GuardedRow } from '../shared/lists/GuardedRow';
import { PagedList } from '../shared/lists/PagedList';
import { storyRing } from '../shared/ui/storyRing';
import { Text } from '../shared/ui/Text';
import { Content } from '../content/card/Content';
import { ContentSkeleton } from '../content/ContentSkeleton';
import { usePictures } from './actions/usePictures';
import { LowRating } from './LowRating';
import type { PhotoEntry, Profile } from './records';
import type { Relation } from './relation';
import { lackOf } from './relation';
import { Empty } from './tabs/Empty';
import { ActivityHead, QuestionsHead } from './tabs/Heads';
import { everything } from './tabs/lists';
import { PhotoRow } from './tabs/PhotoRow';
import { Suspension } from './tabs/Suspension';
import { TabBar } from './tabs/TabBar';
import type { Row } from './tabs/useTabs';
import { keyOfRow, tabNames, useTabs } from './tabs/useTabs';
import { VoteCard } from './tabs/VoteCard';
import { About } from './top/About';
import { Highlights } from './top/Highlights';
import { Suggestions } from './top/Suggestions';
import { Top } from './top/Top';
import { bringsSuggestions, useSuggestions } from './top/useSuggestions';

interface ProfilePageProps {
  profile: Profile;
  onFollow: () => void;
  onChange: (change: Partial<Profile>) => void;
  /** The member pulls: they want all of it as it is now. */
  onRefresh: () => void;
  /** It is on its way. */
  isRefreshing: boolean;
  /** Of the member's pictures, 1 to 3: opened at once. */
  pictureToShow?: number;
  /** The id of an entry in the photo contest: opened at once. */
  photoToShow?: string;
}

export function ProfilePage({
  profile,
  onFollow,
  onChange,
  onRefresh,
  isRefreshing,
  pictureToShow,
  photoToShow,
}: ProfilePageProps) {
  const { id, vuzidirizoUser, profileImg, profileColor } = profile;
  const navigation = useNavigation();
  const relation = useRelation(id);
  const { isBlocked, isSuspended } = relation;
  const pictures = usePictures();
  const hasStory = useStore((state) => storyRing(state.storiesReducer, id) !== null);
  const [suggested, findSuggestions] = useSuggestions(id);
  const [filter, setFilter] = useState(everything);
  const [firstPages, setFirstPages] = useState(0);
  const wantedPhoto = useRef(photoToShow);
  const tabs = useTabs({
    profile,
    relation,
    filter,
    onFirstContents: () => setFirstPages((now) => now + 1),
    onPhotos(photos) {
      const wanted = photos.find(
        (photo) => photo.id_vuzidirizo_user === String(wantedPhoto.current),
      );
      if (!wanted || !navigation.isFocused()) return;
      wantedPhoto.current = undefined;
      openPhoto(wanted);
    },
  });
  const { page, turnTo, photos, access } = tabs;
  const list = useRef<ListHandle>(null);
  const [topHeight, setTopHeight] = useState(0);
  const [isPast, setPast] = useState(false);

  const start = useEffectEvent(() => {
    if (bringsSuggestions(profile)) void findSuggestions();
    if (pictureToShow && navigation.isFocused()) pictures.show(profile, pictureToShow);
  });
  useEffect(() => start(), []);

  function follow() {
    const isFirst = !profile.followStatus && !profile.sendFollowRequest && suggested.length === 0;
    if (isFirst && !profile.restrictedFollows) void findSuggestions();
    onFollow();
  }

  function open(next: number) {
    if (next === page || next < 0 || next > (vuzidirizoUser > 0 ? 3 : 2)) return;
    turnTo(next);
    // Below the tabs that stay in sight, the other list starts at its top.
    if (isPast) list.current?.scrollToOffset({ offset: topHeight, animated: false });
  }

  function openPhoto(entry: PhotoEntry) {
    const isEntry = (other: PhotoEntry) => other.id_vuzidirizo_user === entry.id_vuzidirizo_user;
    openSheet('modalVuzidirizo', {
      entry,
      onChange: (changed) =>
        photos.change((all) => all.map((other) => (isEntry(other) ? changed : other))),
      onDeleted() {
        photos.change((all) => all.filter((other) => !isEntry(other)));
        onChange({ vuzidirizoUser: vuzidirizoUser - 1 });
        if (vuzidirizoUser === 1) turnTo(0);
      },
    });
  }

  const owner = { profileImg, profileColor };
  const draw = (row: Row) => {
    if (Array.isArray(row)) return <PhotoRow photos={row} onOpen={openPhoto} />;
    if ('dateFR' in row) return <VoteCard vote={row} owner={owner} />;
    return <Content item={row} onProfile />;
  };
  const name = tabNames[page]!;
  const tabBar = (
    <TabBar profile={profile} page={page} onChange={open} filter={filter} onFilter={setFilter} />
  );

  return (
    <View style={styles.page}>
      {profile.isBanned && (
        <Text weight="bold" center style={styles.banned}>
          Utilisateur BANNI (Accès Admin uniquement)
        </Text>
      )}
      {/* What lies below may move sideways by itself. */}
      <Followed way="sideways" slack={40} onThrown={(to) => open(page + to)} style={styles.page}>
        <PagedList
          ref={list}
          list={{
            ...tabs.list,
            refreshing: tabs.isBare ? isRefreshing : tabs.list.refreshing,
            refresh() {
              // Somebody else would be told of another visit: it is worth one only where nothing else shows.
              if (isMe(id) || tabs.isBare) onRefresh();
              tabs.list.refresh();
            },
          }}
          keyOf={keyOfRow}
          kindOf={kindOfRow}
          threshold={2}
          past={topHeight}
          onPast={setPast}
          leavesSwipes
          skeleton={<ContentSkeleton />}
          empty={
            <Empty
              tab={name === 'photos' ? 'contents' : name}
              lack={lackOf(profile, relation, tabs.counts[page]!)}
              profile={profile}
              access={access}
              onAsked={tabs.setAsked}
            />
          }
          header={
            <>
              <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
                <Top
                  profile={profile}
                  isBlocked={isBlocked}
                  onFollow={follow}
                  onPicture={() =>
                    pictures.press(profile, hasStory && !isBlocked && !profile.beenBlocked)
                  }
                />
                <GuardedRow
                  row={profile}
                  draw={(shown) => <About profile={shown} isBirthday={tabs.isBirthday} />}
                />
                {!profile.restrictedFollows && <Suggestions users={suggested} />}
                <Highlights profile={profile} isBlocked={isBlocked} />
                <View style={styles.gap} />
              </View>
              {tabBar}
              {isMe(id) && isSuspended && <Suspension />}
              {name === 'questions' && <QuestionsHead profile={profile} isBlocked={isBlocked} />}
              {name === 'activity' && (
                <ActivityHead profile={profile} access={access} onChosen={tabs.renewActivity} />
              )}
              <View style={styles.gap} />
            </>
          }
        >
          {draw}
        </PagedList>
      </Followed>
      {isPast && <View style={styles.pinned}>{tabBar}</View>}
      <LowRating profile={profile} />
      {tabs.isBirthday && <Confetti key={firstPages} />}
    </View>
  );
}

function useRelation(id: string): Relation {
  const { isBlocked } = useBarring(id);
  const isSuspended = useStore((state) => state.profileUpdate.userInfos.banned);
  return { isBlocked, isSuspended };
}

function kindOfRow(row: Row): string {
  return Array.isArray(row) ? 'photos' : 'dateFR' in row ? 'vote' : row.typeContent;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  banned: { paddingVertical: 6, color: 'white', backgroundColor: 'rgb(214,28,60)' },
  gap: { height: 10 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
});
