import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { closePictures } from '../../shared/media/showPictures';
import { seenIn } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Entry } from './records';
import { act, home } from './records';
import { VuzidIrizo } from './texts';
import type { Voting } from './viewEntries';

/** Below a photo of the contest. */
export function EntryFooter({ entry, voting }: { entry: Entry; voting?: Voting }) {
  const texts = useTexts(VuzidIrizo);
  const { from, report } = useTexts(Main);
  const { width } = useWindowDimensions();
  const { id, pseudo, profile_img, legend, dateFR } = entry;
  const isOwn = isMe(id);
  const [vote, isVoting] = useRequest(() => ({
    path: act,
    fields: { action: 'vote', idElseUser: id },
    arrival: seenIn(home, ({ votedUser }) => votedUser?.id === id),
    onDone() {
      voting?.onVoted(entry);
      closePictures();
      showToast(`${texts.votedFor} ${pseudo}`);
    },
  }));

  /** What lies over the contest goes first. */
  function leadTo(open: () => void) {
    closePictures();
    open();
  }

  return (
    <View style={[styles.footer, { width: Math.min(width, 430) - 32 }]}>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={pseudo}
          onPress={() => leadTo(() => pushScreen('Profile', { id }))}
          style={styles.author}
        >
          <Face picture={profile_img} size={38} />
          <View style={styles.words}>
            <Text size="name" numberOfLines={1} style={styles.white}>
              {pseudo}
            </Text>
            {dateFR !== '' && (
              <Text size="date" style={styles.white}>
                {dateFR}
              </Text>
            )}
          </View>
        </Touchable>
        {!isOwn && (
          <RoundButton
            icon="flag-outline"
            label={report}
            color="white"
            onPress={() =>
              leadTo(() =>
                pushScreen('ContentReport', {
                  title: `VuzidIrizo ${from} ${pseudo}`,
                  typeContent: 'vuzidirizo',
                  idContent: entry.id_vuzidirizo_user,
                  idUser: id,
                  pseudoUser: pseudo,
                }),
              )
            }
          />
        )}
      </View>
      {legend.trim() !== '' && (
        <Text center style={[styles.white, styles.legend]}>
          {legend}
        </Text>
      )}
      {voting?.mayVote && !isOwn && (
        <Button
          color="rgb(200, 50, 0)"
          label={`${texts.voteFor} ${pseudo}`}
          busy={isVoting}
          onPress={() => void vote()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 10, padding: 12, borderRadius: 20, backgroundColor: 'rgba(20,4,30,.56)' },
  row: { flexDirection: 'row', alignItems: 'center' },
  author: { flex: 1, ...inRow(10), minHeight: 44 },
  words: { flex: 1 },
  white: { color: 'white' },
  legend: { fontStyle: 'italic' },
});
