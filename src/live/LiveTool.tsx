import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isMe } from '../shared/net/session';
import { useStore } from '../shared/state/store';
import { Above } from '../shared/ui/Above';
import { Button } from '../shared/ui/Button';
import { Face } from '../shared/ui/Face';
import { Motion } from '../shared/ui/Motion';
import { OnColor } from '../shared/ui/OnColor';
import { Text } from '../shared/ui/Text';
import { Main } from '../shared/words/common';
import { useTexts } from '../shared/words/texts';
import { answerAsker } from './actions';
import { LiveRoom } from './texts';

/** While the host plays, whoever asks to speak in their live needn't wait for the end of the game. */
export function LiveTool() {
  const { currentLiveData: live, isInGame } = useStore((state) => state.tovreLiveReducer);
  const first = live?.dataUsersAsk[0];
  if (!isInGame || !first || !isMe(live.userHostRoom)) return null;
  return (
    <Above>
      <OnColor>
        <Asker key={first.idUser} {...first} />
      </OnColor>
    </Above>
  );
}

interface AskerProps {
  idUser: string;
  pseudo: string;
  profile_img: string;
}

function Asker({ idUser, pseudo, profile_img }: AskerProps) {
  const { accept, refuse } = useTexts(Main);
  const { gameRequest } = useTexts(LiveRoom);
  const { top } = useSafeAreaInsets();
  return (
    <Motion motion="drop" role="alert" style={[styles.bar, { top: top + 8 }]}>
      <Text size="counter">{gameRequest}</Text>
      <View style={styles.row}>
        <Face picture={profile_img} size={30} />
        <Text size="name" numberOfLines={1} style={styles.name}>
          {pseudo}
        </Text>
        <Button small label={accept} onPress={() => answerAsker(idUser, 1)} />
        <Button small kind="second" label={refuse} onPress={() => answerAsker(idUser, 0)} />
      </View>
    </Motion>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 10,
    right: 10,
    gap: 6,
    padding: 12,
    borderRadius: 15,
    backgroundColor: 'rgb(110,0,79)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
});
