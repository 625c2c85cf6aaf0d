import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Content } from '../../content/card/Content';
import { contentPage } from '../../content/contentPage';
import { PayButton } from '../../shared/ask/PayButton';
import { trade } from '../../shared/ask/trade';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { flag, list, number, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { changeShown } from '../../shared/state/contents';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { PromoteContent as Texts } from './texts';

/** In Doro, for who has no free promotion left. */
const fullPrice = 500;

/** Puts a content of the member's own forward in the feed. */
export default function PromoteContent({ route }: ScreenProps<'PromoteContent'>) {
  const { item } = route.params;
  const texts = useTexts(Texts);
  const language = useLanguage();
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  const [isPromoted, setPromoted] = useState(false);
  const free = useLoaded({
    path: '/app/economy/gradeLoad.php',
    fields: { getTovreboost: 1 },
    shape: record({ tovreBoostNb: number }),
  });
  const boosts = free.data?.tovreBoostNb ?? 0;
  const price = boosts > 0 ? 0 : fullPrice;
  const [promote, busy] = useRequest(() =>
    trade({
      path: '/app/contents/contentActions.php',
      fields: { idContent: item.id, typeContent: item.typeContent, action: 'promoteContent' },
      price,
      arrival: seenIn(
        { ...contentPage(item.typeContent, item.id), shape: list(record({ promoted: flag })) },
        ([now]) => now?.promoted,
      ),
      onDone() {
        setPromoted(true);
        changeShown(item, (now) => ({ ...now, promoted: true }));
      },
      // The free one may have been used meanwhile.
      onRefused: free.renew,
      onFailed: free.renew,
    }),
  );

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.scrolled}>
        {isPromoted ? (
          <Motion motion="grow" style={styles.head}>
            <Icon name="check-circle" size={64} color="online" />
            <Text size="dialog" center role="status">
              {texts.promotedContent}
            </Text>
          </Motion>
        ) : (
          <View style={styles.head}>
            <Icon name="bullhorn" size={44} color="mainColor" />
            <Text size="dialog" center>
              {texts.promote}
            </Text>
            <Text color="quiet" center>
              {texts.promoteDesc}
            </Text>
          </View>
        )}
        <View aria-hidden style={styles.content}>
          <Content item={item} />
        </View>
      </ScrollView>
      {!isPromoted && (
        <View
          style={[styles.foot, { borderTopColor: colors.borderColor, paddingBottom: bottom + 12 }]}
        >
          {boosts > 0 && (
            <Text color="quiet" center>
              {`${texts.free} ${counted(boosts, texts.boosts, language)}`}
            </Text>
          )}
          <PayButton
            label={texts.highlight}
            price={price}
            color="rgb(150, 0, 130)"
            busy={busy || free.status === 'loading'}
            onPay={() => void promote()}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scrolled: { paddingBottom: 24 },
  head: { alignItems: 'center', gap: 8, paddingVertical: 24, paddingHorizontal: 32 },
  content: { pointerEvents: 'none' },
  foot: { gap: 8, paddingTop: 12, paddingHorizontal: 16, borderTopWidth: 1 },
});
