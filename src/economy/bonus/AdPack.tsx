import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { night, paleBlue } from './night';
import { GigsBuy } from './texts';
import { adReward, useRewardedAd } from './useRewardedAd';

/** Doro for an ad; `atOnce` for who has come to watch one. */
export function AdPack({ atOnce }: { atOnce: boolean }) {
  const texts = useTexts(GigsBuy);
  const { free } = useTexts(Main);
  const colors = useColors();
  const [watch, busy] = useRewardedAd();
  const begin = useEffectEvent(watch);
  useEffect(() => {
    if (atOnce) begin();
  }, [atOnce]);

  return (
    <>
      <Text size="heading" role="heading" style={styles.title}>
        {texts.pack}
      </Text>
      <View style={styles.row}>
        <Squeeze
          accessibilityLabel={`${adReward} Doro, ${free}, ${texts.ad}`}
          aria-busy={busy}
          disabled={busy}
          onPress={watch}
          style={[styles.card, { backgroundColor: colors.borderColor }]}
        >
          <Gradient colors={night} angle={160} style={styles.top}>
            <Orbs />
            <Picture name="gigs" size={28} />
            <Text size="dialog" color={paleBlue}>{`${adReward} Doro`}</Text>
          </Gradient>
          <View style={styles.foot}>
            {busy ? (
              <View style={styles.busy}>
                <Spinner size={20} color={paleBlue} />
              </View>
            ) : (
              <>
                <Text size="name">{free}</Text>
                <View style={styles.ad}>
                  <Icon name="play" size={14} color={night[1]} />
                  <Text size="username" weight="bold" color={night[1]}>
                    {texts.ad}
                  </Text>
                </View>
              </>
            )}
          </View>
        </Squeeze>
        <Text color="quiet" style={styles.words}>
          {texts.adDesc}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 24, marginBottom: 10, paddingHorizontal: 16 },
  row: { ...inRow(16), paddingHorizontal: 16 },
  card: { width: 180, minHeight: 120, borderRadius: 15, overflow: 'hidden' },
  top: { flex: 1, ...inRow(8), justifyContent: 'center', minHeight: 76, overflow: 'hidden' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  busy: { flex: 1, alignItems: 'center' },
  ad: {
    ...inRow(3),
    minHeight: 22,
    paddingHorizontal: 9,
    borderRadius: 11,
    backgroundColor: paleBlue,
  },
  words: { flex: 1 },
});
