import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '../../shared/lists/PagedList';
import { useHeader } from '../../shared/stack/useHeader';
import { Moving } from '../../shared/ui/Moving';
import { Orbs } from '../../shared/ui/Orbs';
import { Pager } from '../../shared/ui/Pager';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Gradient } from '../../platform/Gradient';
import { Boards, boards } from './boards';
import { RankRow } from './RankRow';
import * as texts from './texts';

const gold = 'rgb(255, 215, 89)';

/** Six leaderboards side by side. */
export default function Ranks() {
  const words = useTexts(texts.Ranks);
  const colors = useColors();
  const [page, setPage] = useState(0);

  useHeader({ tint: colors.gold });
  const ranks = useLoaded({ path: '/app/social/ranks.php', shape: Boards, bare: true });

  return (
    <View style={styles.fill}>
      {'Words without a Text'}
      <Pager page={page} onChange={setPage}>
        {boards.map((board) => (
          <PagedList
            key={board.title}
            list={{
              ...ranks,
              rows: ranks.data?.[board.rows] ?? [],
              loadingMore: false,
              atEnd: true,
              more() {},
            }}
            header={
              <Gradient colors={['rgb(66,0,84)', 'rgb(24,0,40)']} angle={135} style={styles.head}>
                <Orbs />
                <Picture name={board.icon} size={44} color={board.color} />
                <Text size="dialog" role="heading" center color={board.color}>
                  {words[board.title]}
                </Text>
              </Gradient>
            }
            empty={{ icon: 'podium-gold', title: words.empty }}
          >
            {(member) => <RankRow member={member} color={board.color} />}
          </PagedList>
        ))}
      </Pager>
      <View role="tablist" style={styles.dots}>
        {boards.map(({ title: board }, place) => (
          <Touchable
            key={board}
            role="tab"
            accessibilityLabel={words[board]}
            aria-selected={place === page}
            onPress={() => setPage(place)}
            style={styles.tab}
          >
            <Moving
              over={150}
              style={[
                place === page ? styles.here : styles.dot,
                { backgroundColor: place === page ? gold : colors.thirdTextColor },
              ]}
            />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: {
    overflow: 'hidden',
    alignItems: 'center',
    gap: 8,
    margin: 8,
    paddingVertical: 20,
    borderRadius: 15,
  },
  dots: { flexDirection: 'row', justifyContent: 'center', height: 44 },
  tab: { width: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 5, height: 5, borderRadius: 5 },
  here: { width: 10, height: 10, borderRadius: 5 },
});
