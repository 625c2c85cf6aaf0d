import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { GameButton } from '../frame/GameButton';
import type { TableProps } from '../room/game';
import { look } from './look';
import type { President, PresidentPlay } from './rules';
import * as texts from './texts';

/** The same players go on once all of them want to. */
export function Again({ room, tell }: TableProps<President, PresidentPlay>) {
  const words = useTexts(texts.President);
  const language = useLanguage();
  const { playersInfos, table, me } = room;
  const { again } = table;
  const willing = playersInfos.filter(({ idUser }) => again.includes(idUser));
  return (
    <View style={styles.foot}>
      {willing.length > 0 && (
        <View style={styles.willing}>
          {willing.map(({ idUser, profileImg }) => (
            <Face key={idUser} picture={profileImg} size={25} />
          ))}
          <Text>{counted(willing.length, words.wantAgain, language)}</Text>
        </View>
      )}
      {again.includes(me.idUser) ? (
        <Text role="status" size="heading" center style={styles.waiting}>
          {words.waiting}
        </Text>
      ) : (
        <GameButton
          look={look}
          icon="sync"
          label={words.again}
          onPress={() => tell({ type: 'wish' })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: 10, paddingHorizontal: 16, paddingVertical: 10 },
  willing: { ...inRow(6), justifyContent: 'center' },
  waiting: { paddingVertical: 16 },
});
