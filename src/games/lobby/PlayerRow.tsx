import { StyleSheet, View } from 'react-native';
import { partName } from '../../platform/partName';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { personRow } from '../../shared/ui/personRow';
import { Text } from '../../shared/ui/Text';
import { isDark, useColors } from '../../shared/ui/theme';
import { nameInk } from '../../shared/ui/legible';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { LobbyPlayer } from '../handOver';
import type { LobbyEvent, Person } from './lobby';
import { TovreGameInvit } from './texts';

interface PlayerRowProps {
  person: Person & { name_color: string | null; gameName: string; datePlayed: string };
  /** Their seat, once they are invited. */
  player: LobbyPlayer | undefined;
  /** With everybody in the live room. */
  isInvited: boolean;
  color: string;
  tell: (event: LobbyEvent) => void;
}

/** Somebody to play with. */
export function PlayerRow({ person, player, isInvited, color, tell }: PlayerRowProps) {
  const { invit, invited, present } = useTexts(TovreGameInvit);
  const { cancel } = useTexts(Main);
  const colors = useColors();
  const { id, pseudo, nom, profile_img, name_color, gameName, datePlayed } = person;

  return (
    <View role="listitem" aria-label={partName(pseudo)} style={personRow}>
      <Face picture={profile_img} size={50} />
      <View style={styles.words}>
        <Text size="message" weight="semi" numberOfLines={1}>
          <Text size="message" weight="semi" style={{ color: nameInk(name_color, colors) }}>
            {nom || pseudo}
          </Text>
          {gameName !== '' && <Text size="username" color="quiet">{`  @${pseudo}`}</Text>}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>
          {gameName ? `${gameName}, ${datePlayed}` : `@${pseudo}`}
        </Text>
      </View>
      {isInvited || player?.isPresent ? (
        <Text color="quiet">{player?.isPresent ? present : invited}</Text>
      ) : player ? (
        <Button
          small
          kind="quiet"
          label={cancel}
          accessibilityLabel={`${cancel} ${pseudo}`}
          onPress={() => tell({ type: 'cancel', id })}
        />
      ) : (
        <Button
          small
          color={color}
          label={invit}
          accessibilityLabel={`${invit} ${pseudo}`}
          onPress={() => tell({ type: 'invite', person })}
          style={isDark(colors) && styles.rim}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flex: 1 },
  rim: { boxShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.24)' },
});
