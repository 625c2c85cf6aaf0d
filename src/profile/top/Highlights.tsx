import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useNavigation } from '../../shared/open/navigation';
import { isMe } from '../../shared/net/session';
import { highlightCover } from '../../shared/media/storyPictures';
import { disc } from '../../shared/ui/disc';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Profile } from '../records';
import { useAccent } from '../records';
import { isOpen } from '../relation';
import * as texts from '../texts';

interface HighlightsProps {
  profile: Profile;
  isBlocked: boolean;
}

/** Stories that stay on the profile; on one's own also the way to a new one. */
export function Highlights({ profile, isBlocked }: HighlightsProps) {
  const { storiesTop } = useTexts(texts.Profile);
  const { borderColor } = useColors();
  const navigation = useNavigation();
  const { id, pseudo, dataStoriesProfile: highlights, beenBlocked } = profile;
  const isOwn = isMe(id);
  if (isBlocked || beenBlocked || !isOpen(profile)) return null;
  if (!isOwn && highlights.length === 0) return null;

  if (highlights.length === 0) {
    return (
      <>
        <Text size="heading" style={styles.title}>
          {storiesTop}
        </Text>
        <View style={styles.row}>
          <Add profile={profile} />
          {[0, 1, 2].map((place) => (
            <View key={place} style={styles.story}>
              <View style={[styles.ring, { borderColor, backgroundColor: borderColor }]} />
            </View>
          ))}
        </View>
      </>
    );
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {highlights.map((highlight) => (
        <Bubble
          key={highlight.id}
          profile={profile}
          label={highlight.title}
          onPress={() => navigation.push('StoriesShow', { highlight: { ...highlight, pseudo } })}
        >
          <Photo source={highlightCover(highlight)} style={styles.cover} />
        </Bubble>
      ))}
      {isOwn && <Add profile={profile} />}
    </ScrollView>
  );
}

function Add({ profile }: { profile: Profile }) {
  const words = useTexts(texts.Profile);
  const navigation = useNavigation();
  const { ink } = useAccent(profile);
  return (
    <Bubble
      profile={profile}
      label={words.new}
      onPress={() => navigation.navigate('StoriesProfileCreate')}
    >
      <Icon name="plus" size={26} color={ink} />
    </Bubble>
  );
}

interface BubbleProps {
  profile: Profile;
  label: string;
  onPress: () => void;
  children: ReactNode;
}

function Bubble({ profile, label, onPress, children }: BubbleProps) {
  const { color } = useAccent(profile);
  return (
    <Touchable onPress={onPress} style={styles.story}>
      <View style={[styles.ring, { borderColor: color }]}>{children}</View>
      <Text size="story" color="quiet" numberOfLines={1} style={styles.name}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: 12, paddingHorizontal: 16 },
  row: { flexDirection: 'row', paddingTop: 12, paddingHorizontal: 11 },
  story: { width: 70, alignItems: 'center' },
  ring: { ...disc(60), borderWidth: 1 },
  cover: { width: 52, height: 52, borderRadius: 26 },
  name: { maxWidth: 66, marginTop: 4 },
});
