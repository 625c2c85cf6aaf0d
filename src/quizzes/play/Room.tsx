import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { QuizButton } from '../QuizButton';
import * as texts from '../texts';
import { Together } from '../Together';
import { Emblem } from './Emblem';
import type { Play, PlayEvent } from './party';
import { TimeBar } from './TimeBar';

export interface PlayProps {
  kind: Kind;
  play: Play;
  tell: (event: PlayEvent) => void;
}

const seats = [0, 1, 2, 3, 4, 5];

interface RoomProps extends PlayProps {
  /** What is to be played. */
  title: string;
}

/** Where players gather before a party. */
export function Room({ kind, title, play: { party, clock }, tell }: RoomProps) {
  const words = useTexts(texts.Party);
  const { inSearchParty, cancelSearch } = useTexts(GameWords);
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const players = party?.dataUsers ?? [];
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      {height >= 700 && <Emblem kind={kind} />}
      <Together kind={kind} title={title} />
      <View style={[styles.plate, { backgroundColor: kind.look.plate }]}>
        <Text size="heading" role="status" center color="white">
          {clock ? words.startIn : players.length === 1 ? inSearchParty : words.launching}
        </Text>
        {clock && <TimeBar key={clock.key} clock={clock} />}
        <Text center color="white">
          {`${players.length} / 6 ${words.players}`}
        </Text>
      </View>
      <View style={styles.seats}>
        {seats.map((seat) => {
          const player = players[seat];
          return (
            <View key={player?.idUser ?? seat} style={styles.seat}>
              {player ? (
                <>
                  <Face picture={player.profile_img} size={60} />
                  <Text weight="semi" numberOfLines={1} color={kind.look.ink}>
                    {player.pseudo}
                  </Text>
                </>
              ) : (
                <View aria-hidden style={styles.empty}>
                  <Icon name="account" size={28} color="white" />
                </View>
              )}
            </View>
          );
        })}
      </View>
      {party?.gameType !== 'private' && (
        <QuizButton
          kind={kind}
          label={cancelSearch}
          onPress={() => tell({ type: 'cancel' })}
          style={styles.cancel}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, paddingTop: 12, paddingHorizontal: 16 },
  plate: { gap: 10, padding: 16, borderRadius: 20 },
  seats: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  seat: { width: '33.33%', minHeight: 86, alignItems: 'center', gap: 6 },
  empty: { ...disc(60), backgroundColor: 'rgba(255,255,255,.25)' },
  cancel: { marginTop: 'auto' },
});
