import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { wholeList } from '../../shared/lists/wholeList';
import { isMe } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, oneOf, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { looks } from './looks';
import { openVoters } from './openVoters';
import { Panel } from './Panel';
import { show } from './records';
import { Stage } from './Stage';
import * as texts from './texts';

const Result = record({
  id_user: id,
  pseudo: text,
  profile_img: text,
  gender: oneOf(['H'], 'F'),
  rank: number,
  nbVotes: number,
  percent: text,
});
const Results = record({ votesMale: list(Result), votesFemale: list(Result) });

/** How the first round ended: the first two of each side meet again in the final. */
export default function MissMisterVotesDiscover() {
  const { nobody } = useTexts(texts.MissMisterVotesDiscover);
  const [page, setPage] = useState(0);
  const results = useLoaded({
    path: show,
    fields: { action: 'seeResultsFirstRound' },
    shape: Results,
  });
  const tabs = (['H', 'F'] as const).map((category) => ({
    title: looks[category].name,
    color: looks[category].text,
  }));
  return (
    <Stage head={<PageTabs tabs={tabs} page={page} onChange={setPage} style={styles.tabs} />}>
      <Loaded of={results}>
        {({ votesMale, votesFemale }) => (
          <Pager page={page} onChange={setPage}>
            {[votesMale, votesFemale].map((rows, place) => (
              <PagedList
                key={place}
                list={wholeList(rows, results)}
                keyOf={(row) => row.id_user}
                empty={{ icon: 'crown-outline', title: nobody }}
              >
                {(row) => <ResultRow row={row} />}
              </PagedList>
            ))}
          </Pager>
        )}
      </Loaded>
    </Stage>
  );
}

function ResultRow({ row }: { row: Read<typeof Result> }) {
  const { secondTurn, seeVotes } = useTexts(texts.MissMisterVotesDiscover);
  const { id_user: member, pseudo, profile_img, gender, rank, nbVotes, percent } = row;
  const language = useLanguage();
  const color = looks[gender].text;
  return (
    <Panel style={styles.row}>
      <Touchable
        accessibilityLabel={pseudo}
        onPress={() => pushScreen('Profile', { id: member })}
        style={styles.member}
      >
        <Text size="screen" style={[styles.rank, { color }]}>
          #{rank}
        </Text>
        <Face picture={profile_img} size={50} />
        <View style={styles.words}>
          <Text size="row" numberOfLines={1}>
            {pseudo}
          </Text>
          <Text size="rowNote" weight="semi" style={{ color }}>
            {rank > 2 ? `${counted(nbVotes, 'vote|votes', language)} ` : secondTurn}
            {rank > 2 && <Text size="rowNote" color="quiet">{`(${percent} %)`}</Text>}
          </Text>
        </View>
      </Touchable>
      {isMe(member) && <Button small ground="loggedOut" label={seeVotes} onPress={openVoters} />}
    </Panel>
  );
}

const styles = StyleSheet.create({
  tabs: { borderBottomWidth: 0 },
  row: { ...inRow(8), marginBottom: 8, paddingVertical: 8 },
  member: { flex: 1, ...inRow(12) },
  rank: { minWidth: 34 },
  words: { flex: 1 },
});
