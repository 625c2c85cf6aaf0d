import { StyleSheet, View } from 'react-native';
import { inRow } from '../../../shared/ui/inRow';
import { Motion } from '../../../shared/ui/Motion';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { NightFace, priceInk } from '../Night';
import type { Party } from '../records';
import * as texts from '../texts';

/** Who plays, for how much, and who begins. */
export function Intro({ party: { infosUser1, infosUser2, gigs } }: { party: Party }) {
  const words = useTexts(texts.ZuzozOdovJustPrice);
  return (
    <View style={styles.page}>
      <Motion motion="ring">
        <Picture name="justeprice" size={90} />
      </Motion>
      <Motion motion="grow">
        <Text size="brand">{words.justPrice}</Text>
      </Motion>
      <Motion motion="rise" style={styles.players}>
        {[infosUser1, infosUser2].map(({ idUser, pseudo, profileImg, isAnonymous }) => (
          <View key={idUser} style={styles.player}>
            <NightFace picture={profileImg} hidden={isAnonymous} size={64} />
            <Text size="name" numberOfLines={1}>
              {pseudo}
            </Text>
          </View>
        ))}
      </Motion>
      <View style={styles.stake}>
        <Text size="screen">{gigs}</Text>
        <Picture name="gigs" size={26} />
      </View>
      <Text style={{ color: priceInk }}>{`${infosUser1.pseudo} ${words.begins}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  players: { flexDirection: 'row', gap: 28, marginTop: 12 },
  player: { alignItems: 'center', gap: 6, width: 130 },
  stake: inRow(8),
});
