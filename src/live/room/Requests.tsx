import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import type { CurrentLive } from '../../shared/state/live';
import { Button } from '../../shared/ui/Button';
import { Calm } from '../../shared/ui/Calm';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { answerAsker } from '../actions';
import { changeLive, tellRoom } from '../live';
import { LiveRoom } from '../texts';

/** Those who wait for the host: to speak, or to come in. */
export function Requests({ live }: { live: CurrentLive }) {
  const texts = useTexts(LiveRoom);
  return (
    <>
      <Askers title={texts.request} askers={live.dataUsersAsk} onAnswer={answerAsker} />
      <Askers
        title={texts.request2}
        askers={live.usersAskedJoin}
        onAnswer={(idUserReceive, status) => {
          if (!tellRoom('receiveJoinStatus', { status, idUserReceive })) return;
          showToast(status ? texts.letIn : texts.turnedAway);
          changeLive((now) => ({
            usersAskedJoin: now.usersAskedJoin.filter(({ idUser }) => idUser !== idUserReceive),
            letIn: status ? [...now.letIn, idUserReceive] : now.letIn,
          }));
        }}
      />
    </>
  );
}

interface AskersProps {
  title: string;
  askers: CurrentLive['dataUsersAsk' | 'usersAskedJoin'];
  /** 1: yes. */
  onAnswer: (idUser: string, answer: 0 | 1) => unknown;
}

function Askers({ title, askers, onAnswer }: AskersProps) {
  const { accept, refuse } = useTexts(Main);
  if (!askers.length) return null;
  return (
    <Motion motion="rise" role="status" style={styles.part}>
      <Text role="heading" size="name" style={styles.title}>
        {title}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {askers.map(({ idUser, pseudo, ...asker }) => (
          <View key={idUser} style={styles.card}>
            <Touchable onPress={() => pushScreen('Profile', { id: idUser })} style={styles.who}>
              <Face
                picture={'profileImg' in asker ? asker.profileImg : asker.profile_img}
                size={30}
              />
              <Text size="name" numberOfLines={1} style={styles.name}>
                {pseudo}
              </Text>
            </Touchable>
            <View style={styles.answers}>
              <Button
                small
                label={accept}
                accessibilityLabel={`${accept} ${pseudo}`}
                onPress={() => onAnswer(idUser, 1)}
              />
              <Button
                small
                kind="second"
                label={refuse}
                accessibilityLabel={`${refuse} ${pseudo}`}
                onPress={() => onAnswer(idUser, 0)}
              />
            </View>
          </View>
        ))}
      </ScrollView>
      <Calm first after={askers.map(({ idUser }) => idUser).join()} />
    </Motion>
  );
}

const styles = StyleSheet.create({
  part: { paddingVertical: 6 },
  title: { paddingHorizontal: 16, paddingBottom: 6 },
  cards: { gap: 10, paddingHorizontal: 12 },
  card: { gap: 6, padding: 10, borderRadius: 15, backgroundColor: 'rgba(84,0,92,.7)' },
  who: { ...inRow(8), minHeight: 44 },
  name: { maxWidth: 160 },
  answers: { flexDirection: 'row', gap: 8 },
});
