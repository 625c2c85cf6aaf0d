import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isVideo } from '../../shared/media/sentFiles';
import { SendingBar } from '../../shared/media/SendingBar';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Card } from '../../shared/ui/Card';
import { ask } from '../../shared/ui/Dialog';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Made } from './made';
import { forgetStory, restoreStories, useMade } from './made';
import { publishStory } from './publish';
import { StoryCreate } from './texts';

/** Stories on their way, and those that couldn't be published: they wait here. */
export default function Unpublished() {
  useEffect(() => void restoreStories(), []);
  return useMade().map((made) => !made.isOpen && <Waiting key={made.key} made={made} />);
}

function Waiting({ made }: { made: Made }) {
  const texts = useTexts(StoryCreate);
  const { cancel, retry } = useTexts(Main);
  const { media, sending, key } = made;

  async function throwAway() {
    const question = { icon: 'trash-can-outline', title: texts.throwAway } as const;
    const buttons = [texts.throwAway, cancel];
    if ((await ask({ ...question, text: texts.cancelStoryDesc, danger: true, buttons })) === 0) {
      forgetStory(key);
    }
  }

  return (
    <Card style={styles.card}>
      {isVideo(media) ? (
        <View style={[styles.picture, styles.film]}>
          <Icon name="play" color="white" />
        </View>
      ) : (
        <Photo source={media.uri} style={styles.picture} />
      )}
      <View style={styles.words}>
        <Text size="name">{sending ? texts.onItsWay : texts.unsent}</Text>
        {sending ? (
          <SendingBar sending={sending} />
        ) : (
          <>
            <Text size="username" color="quiet">
              {texts.unsentDesc}
            </Text>
            <View style={styles.buttons}>
              <Button small label={retry} onPress={() => void publishStory(made)} />
              <Button
                small
                kind="second"
                label={texts.open}
                onPress={() => pushScreen('StoryCreate', { made: key })}
              />
            </View>
          </>
        )}
      </View>
      {!sending && (
        <RoundButton icon="close" label={texts.throwAway} onPress={() => void throwAway()} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12 },
  picture: { width: 52, height: 92, borderRadius: 10 },
  film: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  words: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
});
