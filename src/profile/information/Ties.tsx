/*
 * Draws up to three titled sections, each left out when there is nothing to tell: the group, the
 * best friend and the interests. Titles join the username with a word in the order of the
 * language, and a press opens the matching screen. The sections are returned without a common view
 * around them, so the gap of the page that holds them falls between them too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import { Face } from '../../shared/ui/Face';
import { pairName } from '../../shared/people/pairNames';
import { personRow } from '../../shared/ui/personRow';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Infos } from './infos';
import * as texts from './texts';

interface TiesProps {
  infos: Infos;
  /**
   * Hides the interests alone; the group and the best friend are shown for a closed account too.
   */
  isClosed: boolean;
}

/** Whom and what a member holds dear: their group, their best friend, their interests. */
export function Ties({ infos, isClosed }: TiesProps) {
  const words = useTexts(texts.ProfileInfos);
  const language = useLanguage();
  const colors = useColors();
  // The `BFF_` fields are read only when `isUserBFF` is truthy, and `groupInfo` may be null.
  const { pseudo, groupInfo, isUserBFF, userInterest } = infos;
  // With the username ben and the word for interests, the title is "ben's interests" in English
  // and "Interêts de ben" in French.
  const own = (what: string) => texts.ownOf(pseudo, what, language);
  return (
    <>
      {groupInfo && (
        <Section title={own(words.group)}>
          <Row
            picture={
              <Photo
                source={getMediaURL('contents/groups/groups_icon/', groupInfo.icon)}
                style={[styles.group, { backgroundColor: colors.borderColor }]}
              />
            }
            name={groupInfo.title}
            onPress={() => pushScreen('GroupHome', { idGroup: groupInfo.id })}
          />
        </Section>
      )}
      {isUserBFF && (
        <Section title={own(`BFF (${pairName(infos.BFF_name, language)})`)}>
          <Row
            picture={<Face picture={infos.BFF_profileImg} size={50} />}
            name={infos.BFF_nom || infos.BFF_pseudo}
            detail={`@${infos.BFF_pseudo} · ${words.since} ${infos.BFF_date}`}
            onPress={() => pushScreen('Profile', { id: infos.BFF_idUser })}
          />
        </Section>
      )}
      {userInterest.length > 0 && !isClosed && (
        <Section title={own(words.interests)}>
          <View style={styles.interests}>
            {userInterest.map((interest) => (
              <Touchable
                key={interest}
                hitSlop={4}
                onPress={() => pushScreen('HashtagsShow', { hashtag: interest })}
                style={styles.interest}
              >
                <Text weight="semi" color="link">{`#${interest}`}</Text>
              </Touchable>
            ))}
          </View>
        </Section>
      )}
    </>
  );
}

/**
 * Sets no space of its own above or below; that is left to whoever lays the sections out.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <Text size="heading" role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

interface RowProps {
  /**
   * Both callers ask for a size of 50, so the names of the group and the best friend start at the
   * same distance from the edge.
   */
  picture: ReactNode;
  name: string;
  /**
   * Left out for a group, whose row then has the name alone.
   */
  detail?: string;
  onPress: () => void;
}

/**
 * The words take the width that the picture leaves and are held to one line each, so a long name
 * is cut and the row keeps its height.
 */
function Row({ picture, name, detail, onPress }: RowProps) {
  return (
    <TouchHighlight onPress={onPress} style={styles.row}>
      {picture}
      <View style={styles.words}>
        <Text size="name" numberOfLines={1}>
          {name}
        </Text>
        {detail && (
          <Text size="username" color="quiet" numberOfLines={1}>
            {detail}
          </Text>
        )}
      </View>
    </TouchHighlight>
  );
}

/**
 * An interest is a pill: its radius of 18 is half its height of 36. Its touch area reaches 4
 * further on each side, so with a gap of 8 two neighbours meet (4 + 4) without overlapping. A
 * larger hitSlop needs a larger gap.
 */
const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingBottom: 4 },
  row: personRow,
  words: { flex: 1 },
  group: { width: 50, height: 50, borderRadius: 15 },
  interests: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 4,
  },
  interest: {
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    justifyContent: 'center',
    backgroundColor: 'rgba(127, 0, 133,0.2)',
  },
});
