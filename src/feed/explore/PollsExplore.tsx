import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openSheet } from '../../shared/open/openSheet';
import { Chip } from '../../shared/ui/Chip';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { useHeader } from '../../shared/stack/useHeader';
import { ContentList } from '../../content/ContentList';
import * as texts from './texts';
import type { Period, PollTab } from './usePolls';
import { usePolls } from './usePolls';

const periods: Period[] = ['day', 'week', 'month'];

/** Polls outside the feed: the best, the popular, those for the member, and the newest. */
export default function PollsExplore() {
  const words = useTexts(texts.PollsExplore);
  const { gold } = useColors();
  const [page, setPage] = useState(0);
  const polls = usePolls();
  const { showVoted, setShowVoted } = polls;
  const tabs: { key: PollTab; title: string; color?: string }[] = [
    { key: 'top', title: words.top, color: gold },
    { key: 'popular', title: words.popular },
    { key: 'suggest', title: words.recommended },
    { key: 'last', title: words.recents },
  ];

  const filter = () =>
    openSheet('modalFilterPollsExplore', { showAlreadyVoted: showVoted, onChange: setShowVoted });
  useHeader({
    right: <RoundButton icon="tune-variant" label={words.filter} onPress={filter} />,
  });

  return (
    <View style={styles.fill}>
      <PageTabs tabs={tabs} page={page} onChange={setPage} />
      <Pager page={page} onChange={setPage}>
        {tabs.map(({ key, title }) => (
          <ContentList
            key={key}
            list={polls.lists[key]}
            empty={{
              icon: 'poll',
              title: words.noPolls,
              text: `${words.noPollsDesc} "${title}".`,
            }}
            header={
              key === 'top' ? (
                <View style={styles.periods}>
                  {periods.map((period) => (
                    <Chip
                      key={period}
                      label={words[period]}
                      chosen={polls.period === period}
                      onPress={() => polls.choosePeriod(period)}
                    />
                  ))}
                </View>
              ) : null
            }
          />
        ))}
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  periods: { flexDirection: 'row', justifyContent: 'center', gap: 8, padding: 12 },
});
