import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { openStoryCamera } from '../../../shared/media/openStoryCamera';
import { isMe } from '../../../shared/net/session';
import { pressFollow } from '../../../shared/people/useFollow';
import { pushScreen } from '../../../shared/open/navigation';
import { useFollowOf, useFollowsUsersID } from '../../../shared/state/follows';
import type { UserStories } from '../../../shared/state/stories';
import { useStore } from '../../../shared/state/store';
import { storyPicture } from '../../../shared/media/storyPictures';
import { Main, Waiting } from '../../../shared/words/common';
import { disc } from '../../../shared/ui/disc';
import { Box, Tap, Words } from '../../../shared/ui/Light';
import { Photo } from '../../../shared/ui/Photo';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { fonts, sizes } from '../../../shared/ui/Text';
import { brandGradient, useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { Gradient } from '../../../platform/Gradient';
import { Home } from '../texts';
import { storiesHeight } from './measures';
import { storyBar } from './storyBar';

/** How many more are drawn when the end of the bar comes near. */
const step = 14;

/** Who has stories, from the member's own to those of people they might follow. */
export function StoriesBar() {
  const dataStories = useStore((state) => state.storiesReducer.dataStories);
  const followed = useFollowsUsersID();
  const apart = useStore((state) => state.profileUpdate.allBlockedAndBlockerUsers);
  const { own, friends, others } = storyBar(dataStories, followed, apart);
  const places: (UserStories | 'create' | 'line')[] = [
    own ?? 'create',
    ...friends,
    'line',
    ...others,
  ];
  const [drawn, setDrawn] = useState(step);
  const { width } = useWindowDimensions();
  /** More than a tablet has room for: nobody could scroll to the others. */
  const overfull = Math.ceil(width / placeWidth) + 2;

  return (
    <Box style={styles.bar}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const left = contentSize.width - contentOffset.x - 2 * layoutMeasurement.width;
          if (left < 0 && drawn < places.length) setDrawn(drawn + step);
        }}
      >
        {places.slice(0, Math.max(drawn, overfull)).map((place, index) => {
          if (place === 'create') return <CreateBubble key={place} />;
          if (place === 'line') return <Line key={place} />;
          return <Bubble key={place.id_user} user={place} followed={index <= friends.length} />;
        })}
      </ScrollView>
    </Box>
  );
}

function Bubble({ user, followed }: { user: UserStories; followed: boolean }) {
  const { id_user, pseudo, stories } = user;
  const { myStory } = useTexts(Home);
  const { follow } = useTexts(Main);
  const { unseen } = useTexts(Waiting);
  const colors = useColors();
  const newest = stories.at(-1)!.story;
  const seen = useStore(({ storiesReducer }) =>
    storiesReducer.storiesViewed.some(
      (entry) => entry.idUserStory === id_user && entry.stories.includes(newest.id),
    ),
  );
  const own = isMe(id_user);
  // Once more would take the request back.
  const isAsked = useFollowOf(id_user) === 2;
  const name = own ? myStory : pseudo;
  const isFresh = !own && !seen;

  return (
    <Box style={styles.place}>
      <Tap
        label={isFresh ? `${name}, ${unseen}` : name}
        style={styles.bubble}
        onPress={() =>
          pushScreen('StoriesShow', {
            first: id_user,
            type: followed ? 'showHomeStories' : 'showHomeUnfollowedStories',
          })
        }
      >
        <Box style={[styles.ring, { borderColor: isFresh ? fresh : colors.thirdTextColor }]}>
          <Photo source={storyPicture(newest.photo)} style={styles.picture} />
        </Box>
        <Name strong={own}>{name}</Name>
      </Tap>
      {!followed && !isAsked && (
        <Tap
          label={`${follow} ${pseudo}`}
          style={styles.follow}
          onPress={() => pressFollow({ id: id_user, isPrivate: null }, 'storiesHome')}
        >
          <Gradient colors={brandGradient} angle={135} style={styles.badge}>
            <Icon name="plus" size={13} color="white" />
          </Gradient>
        </Tap>
      )}
    </Box>
  );
}

function CreateBubble() {
  const { myStory } = useTexts(Home);
  return (
    <Box style={styles.place}>
      <Tap label={myStory} style={styles.bubble} onPress={() => void openStoryCamera()}>
        <Box style={[styles.ring, { borderColor: fresh }]}>
          <Gradient colors={brandGradient} angle={135} style={[styles.picture, styles.create]}>
            <Icon name="plus" size={26} color="white" />
          </Gradient>
        </Box>
        <Name strong>{myStory}</Name>
      </Tap>
    </Box>
  );
}

function Name({ strong, children }: { strong?: boolean; children: string }) {
  const { secondTextColor } = useColors();
  return (
    <Words lines={1} style={[styles.name, strong && fonts.semi, { color: secondTextColor }]}>
      {children}
    </Words>
  );
}

function Line() {
  const { borderColor } = useColors();
  return <Box style={[styles.line, { backgroundColor: borderColor }]} />;
}

const fresh = 'rgb(231, 0, 96)';
const placeWidth = 66;

const styles = StyleSheet.create({
  bar: { height: storiesHeight },
  row: { paddingHorizontal: 8 },
  place: { width: placeWidth, height: 77, alignItems: 'center' },
  bubble: { alignItems: 'center', paddingTop: 2 },
  ring: {
    width: 54,
    height: 54,
    padding: 1,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 27,
  },
  picture: { width: 50, height: 50, borderRadius: 25 },
  create: { alignItems: 'center', justifyContent: 'center' },
  name: { ...sizes.story, marginTop: 7, maxWidth: 62 },
  follow: {
    position: 'absolute',
    // At the side: a thumb that comes from below opens the story.
    top: 33,
    right: 0,
    width: 32,
    height: 30,
    // It reaches no further: the name below opens the story.
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: disc(18),
  line: { width: 1, height: 50, marginTop: 5, marginLeft: 6, marginRight: 8 },
});
