import { StyleSheet, View } from 'react-native';
import { Picture } from '../shared/ui/pictures/Picture';
import { Text } from '../shared/ui/Text';
import { grouped } from '../shared/words/counts';
import { useLanguage } from '../shared/words/texts';
import { scorePicture } from './score';

interface ScoreBadgeProps {
  score: string;
  size?: number;
}

/** What a group has been given, on the badge that it has earned. */
export function ScoreBadge({ score, size = 64 }: ScoreBadgeProps) {
  const language = useLanguage();
  const points = Number(score);
  const shown = Number.isFinite(points) ? grouped(points, language) : score;
  return (
    <View
      accessible
      accessibilityLabel={`Score ${shown}`}
      style={[styles.badge, { width: size, height: size }]}
    >
      <Picture name={scorePicture(score)} size={size} style={styles.picture} />
      <Text
        size="badge"
        maxFontSizeMultiplier={1}
        style={[styles.score, { fontSize: size * 0.22 }]}
      >
        {shown}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
  score: { color: 'white' },
});
