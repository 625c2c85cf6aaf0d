/*
 * Draws the strips that stand above the lists of two profile tabs, both built on Strip.
 * QuestionsHead invites the owner to collect questions and a visitor to ask one. ActivityHead is
 * for the owner alone: it tells who may see the votes and leads to the setting. After that visit
 * it calls onChosen, so that the parent, which owns access, can bring it up to date.
 */
import type { ReactNode } from 'react';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { isMe } from '../../shared/net/session';
import { openSheet } from '../../shared/open/openSheet';
import { useReturn } from '../../shared/open/useInFront';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Profile } from '../records';
import { useAccent } from '../records';
import { isLocked } from '../relation';
import * as texts from '../texts';
import type { Access } from './lists';

interface QuestionsHeadProps {
  profile: Profile;
  isBlocked: boolean;
}

/** Above the answered questions: the way to ask one, or to be asked. */
export function QuestionsHead({ profile, isBlocked }: QuestionsHeadProps) {
  const words = useTexts(texts.Profile);
  const colors = useColors();
  const navigation = useNavigation();
  const { color } = useAccent(profile);
  // This is the face of the person looking, taken from the store, since they are the one who would
  // ask; profile belongs to the member being looked at.
  const ownPicture = useStore((state) => state.profileUpdate.userInfos.profile_img);

  if (isMe(profile.id)) {
    return (
      <Strip
        fill={colors.borderColor}
        onPress={() => navigation.navigate('QuestionsReceived', { openModalShare: true })}
      >
        <View style={styles.words}>
          <Text size="name" color="mainTextColor">
            {words.receiveQst}
          </Text>
          <Text size="username" color="quiet">
            {words.receiveQstDesc}
          </Text>
        </View>
        <Picture name="instagram" />
        <Picture name="snapchat" />
      </Strip>
    );
  }
  // isHidden is overridden with false, so having hidden a member's posts does not by itself take
  // away the way to ask them. The other grounds that isLocked finds in the profile still count, as
  // do a ban and a block.
  if (profile.isBanned || isLocked({ ...profile, isHidden: false }, { isBlocked })) return null;
  return (
    <Strip
      fill={colors.borderColor}
      onPress={() => openSheet('modalAskQuestion', { user: profile, profileColor: color })}
    >
      <Face picture={ownPicture} size={40} />
      <Text color="quiet" numberOfLines={1} style={styles.words}>
        {words.askYourQuestion} {profile.pseudo}...
      </Text>
    </Strip>
  );
}

interface ActivityHeadProps {
  profile: Profile;
  access: Access | null;
  /** The member may have chosen anew who sees it. */
  onChosen: () => void;
}

/** Above one's own votes: who may see them. */
export function ActivityHead({ profile, access, onChosen }: ActivityHeadProps) {
  const words = useTexts(texts.Profile);
  const main = useTexts(Main);
  const navigation = useNavigation();
  const { fill } = useAccent(profile);
  // Remembers that the settings were opened from this strip. A ref is enough, as nothing drawn
  // depends on it and it has to last between renders.
  const isChoosing = useRef(false);
  // The flag keeps returns from other screens from calling onChosen. It is put down again
  // afterwards, so one trip to the settings leads to one call.
  useReturn(() => {
    if (isChoosing.current) onChosen();
    isChoosing.current = false;
  });
  // This comes after the hooks, which have to run in the same order on each render. Until access
  // is known there is no strip, as it could not say who sees the votes.
  if (!isMe(profile.id) || !access) return null;
  // accessActivity is used as an index: 0 gives 'Public', 1 gives the words for "on request", and
  // 2 lies past the end, so main.private steps in.
  const seenBy = ['Public', words.onAsk][access.accessActivity] ?? main.private;
  return (
    <Strip
      fill={fill}
      onPress={() => {
        // Raised before navigating, so it is already set when the member comes back.
        isChoosing.current = true;
        navigation.navigate('SettingsCat', {
          title: words.confidentiality,
          type: 'confidentiality',
        });
      }}
    >
      <View style={styles.words}>
        <Text size="name" color="white">
          {words.myActivity} [{seenBy}]
        </Text>
        <Text size="username" color="white">
          {words.myActivityDesc}
        </Text>
      </View>
      <Icon name="chevron-right" color="white" />
    </Strip>
  );
}

interface StripProps {
  fill: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The shared frame of the strips: the whole area can be pressed, and the caller chooses the fill
 * and what stands inside.
 */
function Strip({ fill, onPress, children }: StripProps) {
  const { raisedShadow } = useColors();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.strip, { backgroundColor: fill, boxShadow: raisedShadow }]}
    >
      {children}
    </Touchable>
  );
}

/**
 * words takes the free width, which pushes the pictures or the chevron to the right edge. The
 * height is a minimum, so longer texts make the strip grow.
 */
const styles = StyleSheet.create({
  strip: {
    ...inRow(12),
    alignSelf: 'center',
    width: '95%',
    minHeight: 60,
    marginTop: 10,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 15,
  },
  words: { flex: 1 },
});
