import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { headerHeight } from '../../shared/ui/headerHeight';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Pager } from '../../shared/ui/Pager';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Code } from './Code';
import { Friends } from './Friends';
import { home, pink } from './records';
import { Referral as Texts } from './texts';

/** The member's code for friends, those who came with it, and what it brings. */
export default function Referral() {
  const texts = useTexts(Texts);
  const { top } = useSafeAreaInsets();
  const [page, setPage] = useState(0);
  const referrals = useLoaded(home);

  return (
    <View style={styles.page}>
      <View style={[styles.band, { paddingTop: top + headerHeight }]}>
        <Orbs on="banner" />
        <View style={styles.row}>
          <Icon name="account-heart" size={40} color="white" />
          <View style={styles.words}>
            <Text color="white">{texts.referNB}</Text>
            <Text size="screen" color="white">
              {referrals.data?.dataReferrals.length ?? ' '}
            </Text>
          </View>
          <Picture name="christmas/gift5" size={72} />
        </View>
        <View role="tablist" style={styles.tabs}>
          {[texts.home, texts.myRefer].map((title, place) => (
            <Touchable
              key={title}
              role="tab"
              aria-selected={place === page}
              onPress={() => setPage(place)}
              style={[styles.tab, place === page && styles.chosen]}
            >
              <Text size="button" color="white">
                {title}
              </Text>
            </Touchable>
          ))}
        </View>
      </View>
      <Loaded of={referrals}>
        {({ dataReferrals, referralCode }) => (
          <Pager page={page} onChange={setPage}>
            <Code code={referralCode} />
            <Friends
              friends={dataReferrals}
              onOutdated={referrals.refresh}
              onTaken={(taken) =>
                referrals.change((now) => ({
                  ...now,
                  dataReferrals: now.dataReferrals.map((friend) =>
                    friend.id === taken ? { ...friend, status: 2 } : friend,
                  ),
                }))
              }
            />
          </Pager>
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  band: { paddingBottom: 18, backgroundColor: pink, overflow: 'hidden' },
  row: { ...inRow(12), minHeight: 92, paddingHorizontal: 20 },
  words: { flex: 1 },
  tabs: { flexDirection: 'row', gap: 8, paddingHorizontal: 20 },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 22,
  },
  chosen: { backgroundColor: 'rgba(0,0,0,.24)' },
});
