import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isMe } from '../../shared/net/session';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { decimal } from '../../shared/words/counts';
import { useLanguage } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import type { Party } from './party';
import { ranked } from './answering';

interface StripProps {
  kind: Kind;
  party: Party;
  /** There is no room for names. */
  isLow: boolean;
}

/** Everybody's points so far, the best first. */
export function Strip({ kind, party, isLow }: StripProps) {
  const { bottom } = useSafeAreaInsets();
  const language = useLanguage();
  return (
    <View style={[styles.strip, { backgroundColor: kind.look.plate, paddingBottom: bottom + 10 }]}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.players}
      >
        {ranked(party.dataUsers, 'scoreGlobal').map((player) => (
          <View key={player.idUser} style={[styles.player, player.isLeft && styles.left]}>
            <View style={[styles.face, isMe(player.idUser) && styles.me]}>
              <Face
                picture={player.profile_img}
                size={48}
                label={isLow ? player.pseudo : undefined}
              />
              {player.isDisconnected && (
                <View style={styles.away}>
                  <Icon name="wifi-off" size={24} color="white" />
                </View>
              )}
            </View>
            <Text
              size="username"
              weight="bold"
              center
              color={kind.look.accent}
              style={styles.score}
            >
              {decimal(Math.round(player.scoreGlobal * 10) / 10, language)}
            </Text>
            {!isLow && (
              <Text size="username" weight="semi" numberOfLines={1} style={styles.name}>
                {player.pseudo}
              </Text>
            )}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingTop: 10, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  players: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 8 },
  player: { width: 84, alignItems: 'center' },
  left: { opacity: 0.5 },
  face: { borderRadius: 27, borderWidth: 3, borderColor: 'transparent' },
  me: { borderColor: 'white' },
  away: {
    ...(StyleSheet.absoluteFill as object),
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.6)',
  },
  score: {
    minWidth: 40,
    marginTop: -14,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  name: { marginTop: 4, color: 'white' },
});
