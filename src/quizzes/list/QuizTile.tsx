import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../../shared/net/medias';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Photo } from '../../shared/ui/Photo';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import type { Quiz } from '../records';
import { Lists } from '../texts';

interface QuizTileProps {
  kind: Kind;
  quiz: Quiz;
  /** Two share a row. */
  wide?: boolean;
  onPress: () => void;
}

export function QuizTile({ kind, quiz, wide, onPress }: QuizTileProps) {
  const { played } = useTexts(Lists);
  const { title, icon, alreadyDone, mini } = quiz;
  return (
    <Squeeze
      accessibilityLabel={alreadyDone ? `${title}, ${played}` : title}
      onPress={onPress}
      style={[
        styles.tile,
        wide && styles.wide,
        mini && styles.low,
        { backgroundColor: kind.look.ground[0] },
      ]}
    >
      <Photo source={getMediaURL(kind.icons, icon)} style={styles.photo} />
      <View style={[styles.band, { backgroundColor: kind.veil }]}>
        <Text weight="semi" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
      {alreadyDone && (
        <View style={styles.done}>
          <Icon name="check-bold" size={16} color="white" />
        </View>
      )}
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  tile: { width: 150, height: 180, borderRadius: 15, overflow: 'hidden' },
  wide: { width: 'auto', flexGrow: 1, flexBasis: '45%', maxWidth: '49%' },
  low: { height: 140 },
  photo: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  band: {
    minHeight: 46,
    justifyContent: 'center',
    paddingHorizontal: 11,
  },
  title: { fontSize: 14, lineHeight: 17, color: 'white' },
  done: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    ...disc(30),
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: 'rgb(24,128,44)',
  },
});
