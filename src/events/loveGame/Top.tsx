import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';

/** The game's own header: its name, or what has happened, and the way out. */
export function Top({ title = 'Love Game', onClose }: { title?: string; onClose: () => void }) {
  const { top } = useSafeAreaInsets();
  const { close } = useTexts(Main);
  return (
    <View style={[styles.top, { paddingTop: top + 4 }]}>
      <Picture name="razaRero" size={36} />
      <Text size="screen" role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <RoundButton icon="close" label={close} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { ...inRow(10), paddingLeft: 16, paddingRight: 6 },
  title: { flex: 1 },
});
