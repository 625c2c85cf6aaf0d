import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { hasAds } from '../../platform/ads';
import { trade } from '../../shared/ask/trade';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { useNewDay } from '../../shared/basics/useNewDay';
import { flag, id, number, orNull, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { balanceIn } from '../../shared/state/balance';
import type { Grade } from '../../shared/state/grades';
import { takeRewards } from '../../shared/state/ownRecord';
import { dispatch, useStore } from '../../shared/state/store';
import { Confetti } from '../../shared/ui/Confetti';
import { Failed } from '../../shared/ui/Failed';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { playSound } from '../../shared/ui/sounds';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { AdPack } from './AdPack';
import { Days } from './Days';
import { night, paleBlue } from './night';
import { Slides } from './Slides';
import { GigsBuy as Texts } from './texts';
import { useReceived } from './useReceived';

const Bonus = record({ bonusDay: number, bonusGot: flag, bonusWeekAlreadyGot: flag });

const Reward = record({
  gigsNB: number,
  colorInfo: orNull(record({ id, value: id })),
  addedPremium: flag,
  addedDetective: flag,
  addedVIP: flag,
});

/** What the member gets for coming back every day, and for watching ads. */
export default function GigsBuy({ route }: ScreenProps<'GigsBuy'>) {
  const texts = useTexts(Texts);
  const { bottom } = useSafeAreaInsets();
  const [fallen, setFallen] = useState(0);
  const bonus = useLoaded({
    path: '/app/economy/gigsShow.php',
    fields: { getGigsInfoBonus: 1 },
    shape: Bonus,
  });
  const received = useReceived();
  const [claim, isClaiming] = useRequest(() =>
    trade({
      path: '/app/economy/gigsActions.php',
      fields: { action: 'getBonusDaily' },
      shape: Reward,
      gain: ({ gigsNB }) => gigsNB,
      onDone({ gigsNB, colorInfo, ...added }) {
        if (bonus.data) received.keep(bonus.data.bonusDay, bonus.data.bonusWeekAlreadyGot);
        playSound('gigs_bonus');
        showToast(texts.gotBonus);
        setFallen(Math.min(gigsNB, 40));
        bonus.change((now) => ({ ...now, bonusGot: true }));
        if (colorInfo) {
          const value = { ...colorInfo, color: Number(colorInfo.id), number: 1 };
          dispatch({ type: 'ADD_COLOR_USER_CONTENT', value });
        }
        const grades: [Grade, boolean][] = [
          ['premium', added.addedPremium],
          ['detective', added.addedDetective],
          ['vip', added.addedVIP],
        ];
        const rewards = grades
          .filter(([, isAdded]) => isAdded)
          .map(([value]) => ({ type: 'grade', value }));
        takeRewards(rewards);
      },
      // They may have had it on another device, or now, though no answer came.
      onRefused: bonus.renew,
      onFailed: bonus.renew,
    }),
  );
  useNewDay(bonus.renew);
  useHeader({ right: <Balance /> });

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 24 }}>
        <Slides />
        {bonus.data ? (
          <Days
            {...bonus.data}
            termsOf={received.termsOf}
            isClaiming={isClaiming}
            onClaim={() => void claim()}
          />
        ) : bonus.status === 'failed' ? (
          <Failed error={bonus.error} onRetry={bonus.refresh} />
        ) : (
          <View style={styles.coming} />
        )}
        {hasAds('rewarded') && <AdPack atOnce={route.params?.launchAd ?? false} />}
      </ScrollView>
      {fallen > 0 && (
        <Confetti count={fallen} over={[1000, 2000]} piece={<Picture name="gigs" size={25} />} />
      )}
    </View>
  );
}

function Balance() {
  const language = useLanguage();
  const gigs = grouped(useStore(balanceIn), language);
  return (
    <Gradient
      colors={night}
      angle={160}
      accessible
      accessibilityLabel={`${gigs} Doro`}
      style={styles.balance}
    >
      <Text size="button" color={paleBlue}>
        {gigs}
      </Text>
      <Picture name="gigs" size={20} />
    </Gradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  coming: { height: 290 },
  balance: {
    ...inRow(6),
    height: 36,
    marginRight: 12,
    paddingLeft: 13,
    paddingRight: 8,
    borderRadius: 18,
  },
});
