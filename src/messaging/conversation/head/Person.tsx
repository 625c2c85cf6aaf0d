import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../../shared/open/navigation';
import { useStore } from '../../../shared/state/store';
import { hidesPresence } from '../../../shared/ui/Avatar';
import { Face } from '../../../shared/ui/Face';
import { inRow } from '../../../shared/ui/inRow';
import { Motion } from '../../../shared/ui/Motion';
import type { NameMarkProps } from '../../../shared/ui/NameMark';
import { NameMark } from '../../../shared/ui/NameMark';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useColors } from '../../../shared/ui/theme';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import type { About } from '../records';
import type { Talk } from '../talk';
import { MessagesContent } from '../texts';

interface PersonProps {
  talk: Talk;
  picture: string;
  about: About | null;
  /** In this conversation, right now. */
  isHere: boolean;
}

/** With whom the member talks, and whether they are there. */
export function Person({ talk: { other, pseudo }, picture, about, isHere }: PersonProps) {
  const colors = useColors();
  const texts = useTexts(MessagesContent);
  const hides = useStore((state) => hidesPresence(state, other));
  const status = hides ? null : isHere ? texts.isOnConv : about?.userConnectStatus;
  // The service says it in French, whatever the member reads.
  const isOnline = status === 'En ligne';
  const { online } = useTexts(Main);

  return (
    <Touchable
      accessibilityLabel={pseudo}
      onPress={() => pushScreen('Profile', { id: other })}
      style={styles.person}
    >
      <View>
        {isHere && !hides && (
          <Motion motion="pulse" style={[styles.halo, { borderColor: colors.active }]} />
        )}
        <Face picture={picture} size={33} />
        {about && <NameMark user={lookOf(about)} id={other} size={15} style={styles.mark} />}
      </View>
      <View style={styles.words}>
        <Text size="button" numberOfLines={1}>
          {pseudo}
        </Text>
        {status && (
          <Text
            size="date"
            weight="medium"
            numberOfLines={1}
            style={[
              styles.status,
              { color: isHere ? colors.active : isOnline ? colors.online : colors.quiet },
            ]}
          >
            {isOnline ? online : status}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

/** Here the service also tells what a member has earned by the number of their badge. */
function lookOf(about: About): NameMarkProps['user'] {
  const code = Number(about.badge ?? NaN);
  const isChosen = code > 0 || code === -1;
  return {
    ...about,
    badge: isChosen ? about.badge : null,
    userYear: code < -1 ? -code : 0,
    isNew: code === 0,
  };
}

const styles = StyleSheet.create({
  person: { ...inRow(10), height: 44 },
  halo: {
    position: 'absolute',
    top: -4,
    left: -4,
    width: 41,
    height: 41,
    borderRadius: 21,
    borderWidth: 2,
  },
  mark: { position: 'absolute', right: -5, bottom: -4 },
  words: { flex: 1 },
  status: { lineHeight: 15 },
});
