import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getMediaURL } from '../../shared/net/medias';
import { Announced } from '../../shared/ui/Announced';
import { inRow } from '../../shared/ui/inRow';
import { OnColor } from '../../shared/ui/OnColor';
import { Orbs } from '../../shared/ui/Orbs';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameName, games } from '../../shared/ui/games';
import { deep } from '../colors';
import { isForTwo, isQuiz, presentIn, seatsOf } from './lobby';
import { Seats } from './Seats';
import { Teams } from './Teams';
import { TovreGameInvit } from './texts';
import type { LobbyProps } from './Waiting';

/** The foot of the lobby: the game, who sits there, and for the host the way in. */
export function Panel({ lobby, tell }: LobbyProps) {
  const { launch, liveInvited, inviteMore } = useTexts(TovreGameInvit);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const { game, isHost, stage, dataQuizz, partyType } = lobby;
  const present = presentIn(lobby).length;
  const color = deep(games[game].color);
  const forTwo = isForTwo(lobby);
  const icons = game === 'quizz' ? 'quizz_community_medias' : 'blindtest_medias';
  const emblem = forTwo ? 50 : 75;
  // Where there is little room, the seats stand alone in one row.
  const isLow = useWindowDimensions().height < 640 && !forTwo;

  return (
    <OnColor>
      <View style={[styles.panel, { backgroundColor: color, paddingBottom: Math.max(bottom, 16) }]}>
        <Orbs on="lobby" />
        {isHost && lobby.liveRoom && lobby.players.length === 1 && (
          <Text size="username" center>
            {/* To Baccalauréat the live room alone comes. */}
            {game === 'bac' ? liveInvited : `${liveInvited} ${inviteMore}`}
          </Text>
        )}
        {stage !== 'open'
          ? !forTwo && <LaunchingPill />
          : isHost &&
            !forTwo &&
            present > 1 && (
              <Squeeze onPress={() => tell({ type: 'launch' })} style={styles.launch}>
                <Text size="button">{`${launch} ${present} / ${Math.max(present, seatsOf(lobby))}`}</Text>
              </Squeeze>
            )}
        {partyType === 2 && <Teams lobby={lobby} tell={tell} />}
        <View style={styles.row}>
          {!isLow && (
            <View style={forTwo ? styles.named : styles.game}>
              {dataQuizz && isQuiz(game) ? (
                <Photo
                  source={getMediaURL(`games/${icons}/icons/`, dataQuizz.icon)}
                  style={[styles.icon, { width: emblem, height: emblem }]}
                />
              ) : (
                <Picture name={games[game].logo} size={emblem} />
              )}
              <Text size="option" numberOfLines={2} maxFontSizeMultiplier={1.1} center={!forTwo}>
                {dataQuizz?.title ?? gameName(game, language)}
              </Text>
            </View>
          )}
          {!forTwo && <Seats lobby={lobby} color={color} isLow={isLow} />}
        </View>
      </View>
    </OnColor>
  );
}

/** All players are asked whether they are there. */
export function LaunchingPill() {
  const { launching } = useTexts(TovreGameInvit);
  return (
    <Announced role="status" style={styles.launch}>
      <Spinner size={20} color="white" style={styles.spinner} />
      <Text size="button">{launching}</Text>
    </Announced>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: 16,
    paddingTop: 16,
    paddingHorizontal: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    // On a ground of the same colour its edge shows, too.
    boxShadow:
      'inset 0px 0px 0px 1px rgba(255,255,255,.14), inset 0px 0px 400px rgba(255,255,255,.08)',
    overflow: 'hidden',
  },
  launch: {
    ...inRow(10),
    justifyContent: 'center',
    minWidth: 180,
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.4)',
    backgroundColor: 'rgba(255,255,255,.24)',
    boxShadow: '0px 0px 0px 7px rgba(255,255,255,.08)',
  },
  spinner: { margin: 0 },
  row: { ...inRow(16), alignSelf: 'stretch' },
  // Holds the longest word of a name in large letters, and leaves the seats their room.
  game: { width: 108, marginHorizontal: -8, alignItems: 'center', gap: 5 },
  named: inRow(14),
  icon: { borderRadius: 15 },
});
