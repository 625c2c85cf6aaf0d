import { StyleSheet, View } from 'react-native';
import { Main } from '../shared/words/common';
import { Button } from '../shared/ui/Button';
import { disc } from '../shared/ui/disc';
import { Picture } from '../shared/ui/pictures/Picture';
import { Text } from '../shared/ui/Text';
import { useColors } from '../shared/ui/theme';
import { useTexts } from '../shared/words/texts';
import { StoriesViewShow } from './texts';

interface ViewsLockedProps {
  count: number;
  price: number;
  isRevealing: boolean;
  onReveal: () => void;
  onGrades: () => void;
  onClose: () => void;
}

/** Says how many have seen a story, and how to find out who. */
export function ViewsLocked({
  count,
  price,
  isRevealing,
  onReveal,
  onGrades,
  onClose,
}: ViewsLockedProps) {
  const texts = useTexts(StoriesViewShow);
  const { cancel } = useTexts(Main);
  const colors = useColors();
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundContent }]}>
      <View style={[styles.disc, { backgroundColor: colors.tint }]}>
        <Picture name="privateColored" size={32} />
      </View>
      <Text size="dialog" center>
        {count} {count > 1 ? texts.manyViews : texts.oneView}
      </Text>
      <Text color="quiet" center style={styles.text}>
        {texts.functionBlockedDesc}
      </Text>
      <Button full label={texts.obtainDetective} disabled={isRevealing} onPress={onGrades} />
      <Button
        full
        kind="second"
        label={`${texts.pay} ${price}`}
        iconAfter={<Picture name="chestIcons/gigs" size={22} />}
        busy={isRevealing}
        onPress={onReveal}
        style={styles.reveal}
      />
      <Text size="date" color="quiet" center>
        {texts.forThisStory}
      </Text>
      <Button kind="quiet" label={cancel} disabled={isRevealing} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '85%',
    maxWidth: 340,
    alignItems: 'center',
    marginVertical: 'auto',
    marginHorizontal: 'auto',
    padding: 20,
    borderRadius: 20,
  },
  disc: { ...disc(64), marginBottom: 16 },
  text: { marginTop: 8, marginBottom: 20 },
  reveal: { marginTop: 12, marginBottom: 6 },
});
