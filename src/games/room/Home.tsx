import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { gameOf } from '../catalogue';
import { GameHome } from '../frame/GameHome';
import type { Rank, RoomEvent, RoomGame, RoomHome } from './game';
import * as texts from './texts';

interface HomeProps<Table, Play extends { type: string }> {
  game: RoomGame<Table, Play>;
  home: RoomHome;
  tell: (event: Play | RoomEvent<Table>) => void;
}

/** Alone, with strangers or with friends; and who is best. */
export function Home<Table, Play extends { type: string }>({
  game,
  home,
  tell,
}: HomeProps<Table, Play>) {
  const { findParty, playFriendsMultiple, rank, rules } = useTexts(Main);
  const { playAlone } = useTexts(texts.Room);
  const { welcome } = useTexts(game.texts);
  const { key, alone, rulesSheet } = game;
  const hasRanks = !!gameOf(key)?.ranksColor;
  const actions = [
    { label: findParty, icon: 'play', onPress: () => tell({ type: 'find' }) },
    {
      label: playFriendsMultiple,
      icon: 'account-multiple-plus',
      onPress: () => pushScreen('TovreGameInvit', { typeContent: key, isHost: true }),
    },
    ...(alone ? [{ label: playAlone, icon: 'account', onPress: () => tell(alone) } as const] : []),
  ] as const;
  const links = [
    ...(hasRanks
      ? [
          {
            label: rank,
            icon: 'trophy-outline',
            onPress: () => pushScreen('TovreGameRanks', { type: key }),
          } as const,
        ]
      : []),
    ...(rulesSheet
      ? [
          {
            label: rules,
            icon: 'book-open-variant',
            onPress: () => openSheet(rulesSheet),
          } as const,
        ]
      : []),
  ];

  return (
    <GameHome
      game={key}
      look={game.look}
      welcome={welcome}
      pieces={game.pieces}
      actions={actions}
      links={links}
    >
      {!hasRanks && <Ranks home={home} />}
    </GameHome>
  );
}

/** Who has won most; the member themselves last, when others stand between. */
function Ranks({ home: { ranks, rankHimself } }: { home: RoomHome }) {
  const { rank } = useTexts(Main);
  if (!ranks.length) return null;
  const own = rankHimself.filter(({ id }) => !ranks.some((each) => each.id === id));
  return (
    <View style={styles.ranks}>
      <Text role="heading" size="heading">
        {rank}
      </Text>
      {[...ranks, ...own].map((each) => (
        <RankRow key={each.id} of={each} />
      ))}
    </View>
  );
}

function RankRow({ of: { id, pseudo, profileImg, totalWin, nbParties, rank } }: { of: Rank }) {
  const { victory, parties } = useTexts(Main);
  return (
    <Touchable onPress={() => pushScreen('Profile', { id })} style={styles.row}>
      <Text size="heading" style={styles.place}>
        {rank}
      </Text>
      <Face picture={profileImg} size={44} />
      <Text size="name" numberOfLines={1} style={styles.name}>
        {pseudo}
      </Text>
      <View>
        <Text size="counter">{`🎉 ${victory} : ${totalWin}`}</Text>
        <Text size="counter">{`🎲 ${parties} : ${nbParties}`}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ranks: {
    alignSelf: 'stretch',
    marginTop: 24,
    marginHorizontal: 16,
    paddingTop: 14,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.08)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  place: { minWidth: 20 },
  name: { flex: 1 },
});
