import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fetchSoon } from '../../shared/open/later';
import type { ScreenProps } from '../../shared/open/names';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { chestKinds } from '../chestKinds';
import { Festive } from '../Festive';
import { ChestNames } from '../texts';
import { contents } from './contents';
import { ChestBuy as Texts } from './texts';
import feature from './feature';
import { useChest } from './useChest';

/** A kind of chest: what may be in it, and opening one that the member holds. */
export default function ChestBuy({ route }: ScreenProps<'ChestBuy'>) {
  const texts = useTexts(Texts);
  const names = useTexts(ChestNames);
  const words = useTexts(Main);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const kind = chestKinds.find(({ number }) => number === route.params.selected) ?? chestKinds[0]!;
  const { held, busy, open } = useChest(kind.number);
  const [ink] = kind.colors;
  // What was in it shows at once: while it is still fetched, a way back would leave it unseen.
  useEffect(() => void fetchSoon(feature.screens?.ModalPurchase?.load), []);

  return (
    <Festive colors={kind.colors}>
      <ScrollView contentContainerStyle={styles.page}>
        <Motion motion="drop" style={styles.head}>
          <Text size="screen" role="heading" center>
            {names[kind.name]}
          </Text>
          <Picture name={kind.closed} size={120} />
          <Text color="quiet" center>
            {held > 0 ? counted(held, texts.held, language) : texts.none}
          </Text>
        </Motion>
        <Text size="heading">{texts.chestContain}</Text>
        {contents[kind.name].map(({ picture, text, note }) => (
          <View key={text} style={styles.row}>
            <View style={styles.picture}>
              <Picture name={picture} size={26} />
            </View>
            <View style={styles.words}>
              <Text size="name">{texts[text]}</Text>
              {note && (
                <Text size="username" color="quiet">
                  {texts[note]}
                </Text>
              )}
            </View>
          </View>
        ))}
      </ScrollView>
      {held > 0 && (
        <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
          <Squeeze
            accessibilityLabel={`${words.open} (${words.free})`}
            aria-busy={busy}
            disabled={busy}
            // What came out of the last one has just been closed there.
            once
            onPress={() => void open()}
            style={styles.open}
          >
            {busy ? (
              <Spinner size={26} color={ink} />
            ) : (
              <>
                <Text size="dialog" color={ink}>
                  {words.open}
                </Text>
                <Text size="username" color={ink}>
                  {words.free}
                </Text>
              </>
            )}
          </Squeeze>
        </View>
      )}
    </Festive>
  );
}

const styles = StyleSheet.create({
  page: { gap: 8, paddingHorizontal: 16, paddingBottom: 24 },
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  row: {
    ...inRow(12),
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,.24)',
  },
  picture: { width: 30, alignItems: 'center' },
  words: { flex: 1 },
  foot: { paddingTop: 12, paddingHorizontal: 16 },
  open: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 250,
    maxWidth: '100%',
    minHeight: 56,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 8px 24px rgba(0,0,0,.25)',
  },
});
