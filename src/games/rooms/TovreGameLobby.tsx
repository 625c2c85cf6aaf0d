import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Blur, blurs } from '../../platform/Blur';
import { getMediaURL } from '../../shared/net/medias';
import { navigationRef } from '../../shared/open/navigation';
import type { ScreenProps } from '../../shared/open/names';
import { useTogether } from '../../shared/state/apart';
import type { WaitingPlayer } from '../../shared/state/home';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { OnColor } from '../../shared/ui/OnColor';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { GameWords } from '../../shared/words/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameOf } from '../../shared/ui/games';
import { partyName } from './partyName';
import * as texts from './texts';

/** Members who wait alone for a party: a touch joins them. */
export default function TovreGameLobby({ navigation }: ScreenProps<'TovreGameLobby'>) {
  const { desc, noGame } = useTexts(texts.TovreGameLobby);
  const { close } = useTexts(Main);
  const { findParty } = useTexts(GameWords);
  const { backgroundColor } = useColors();
  const players = useTogether(useStore((state) => state.homeReducers.dataTovreGameSearchUsers));

  function findOne() {
    navigation.goBack();
    navigationRef.navigate('TabsStack', { screen: 'TovreGame' });
  }

  function play({ game, quizzID, partyType }: WaitingPlayer) {
    const screen = gameOf(game)?.screen;
    if (!screen) return;
    const kind = partyType ?? undefined;
    const params = { launchInstantly: true, quizzID, blindtestID: quizzID, partyType: kind };
    navigation.dispatch(StackActions.replace(screen, params));
  }

  return (
    <View style={styles.fill}>
      <Blur style={[StyleSheet.absoluteFill, styles.shade]} />
      <Touchable
        accessibilityLabel={close}
        activeOpacity={1}
        onPress={() => navigation.goBack()}
        style={StyleSheet.absoluteFill}
      />
      {players.length > 0 && (
        <Text color="quiet" center style={[styles.about, { backgroundColor }]}>
          {desc}
        </Text>
      )}
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {players.length === 0 && (
          <OnColor>
            <StateView
              icon="gamepad-variant"
              sticker="🎲"
              title={noGame}
              action={{ label: findParty, onPress: findOne }}
            />
          </OnColor>
        )}
        {players.map((player) => (
          <Motion key={`${player.idUser} ${player.game}`} motion="rise">
            <Row player={player} onPress={() => play(player)} />
          </Motion>
        ))}
      </ScrollView>
    </View>
  );
}

function Row({ player, onPress }: { player: WaitingPlayer; onPress: () => void }) {
  const colors = useColors();
  const language = useLanguage();
  const game = gameOf(player.game);
  if (!game) return null;
  const name = partyName(player, language);
  const { dataQuizz, nom, profileImg, pseudo } = player;
  const icons = player.game === 'quizz' ? 'quizz_community_medias' : 'blindtest_medias';
  return (
    <Squeeze
      accessibilityLabel={`${pseudo}, ${name}`}
      onPress={onPress}
      style={[
        styles.row,
        { backgroundColor: colors.backgroundColor, boxShadow: colors.cardShadow },
      ]}
    >
      <View style={[styles.disc, { backgroundColor: game.listColor ?? game.color }]}>
        <Face picture={profileImg} size={49} />
      </View>
      <View style={styles.fill}>
        <Text size="name" numberOfLines={1}>
          {nom || pseudo}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>
      </View>
      <View style={styles.game}>
        <Text size="option" numberOfLines={2} center>
          {name}
        </Text>
        {dataQuizz ? (
          <Photo
            source={getMediaURL(`games/${icons}/icons/`, dataQuizz.icon)}
            style={styles.logo}
          />
        ) : (
          <Picture name={game.logo} size={44} />
        )}
      </View>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { backgroundColor: `rgba(20,6,30,${blurs ? 0.62 : 0.95})` },
  about: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: 12, padding: 10, paddingTop: 16 },
  row: { ...inRow(12), minHeight: 84, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 15 },
  disc: disc(57),
  game: { width: 126, alignItems: 'center', gap: 4 },
  logo: { width: 44, height: 44, borderRadius: 10 },
});
