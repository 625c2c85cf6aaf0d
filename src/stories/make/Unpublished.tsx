/*
 * Shows a card for each story that is on its way or waits after a failure. The list lives in
 * made.ts and is filled from the device on mount and whenever the app comes to the front.
 * Retrying, opening and throwing away first go through `takeUp`, which claims the story and reads
 * its latest kept form, so that two tabs don't work on the same one.
 */
import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { watchFront } from '../../platform/appState';
import { BareFilm } from '../../platform/BareFilm';
import type { Media } from '../../platform/media.types';
import type { Sending } from '../../shared/ask/sending';
import { useSteps } from '../../shared/basics/useSteps';
import { isVideo } from '../../shared/media/sentFiles';
import { SendingBar } from '../../shared/media/SendingBar';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Card } from '../../shared/ui/Card';
import { ask } from '../../shared/ui/Dialog';
import { Photo } from '../../shared/ui/Photo';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Made } from './made';
import { forgetStory, keepStory, restoreStories, takeUp, useMade } from './made';
import { publishStory } from './publish';
import { StoryCreate } from './texts';

/** Stories on their way, and those that couldn't be published: they wait here. */
export default function Unpublished() {
  // Restoring again and again does no harm: stories this tab holds are passed over, and busy ones
  // stay as they are. The function returned ends the watching on unmount.
  useEffect(() => {
    void restoreStories();
    // Another tab may have published them meanwhile, or left its own.
    return watchFront((isInFront) => void (isInFront && restoreStories()));
  }, []);
  // A failed story changes from one component to the other under the same key, so React mounts it
  // anew: with each attempt the wait in `OnItsWay` starts from the beginning.
  return useMade().map((made) => {
    if (made.isOpen) return null;
    return made.sending ? (
      <OnItsWay key={made.key} made={made} sending={made.sending} />
    ) : (
      <Unsent key={made.key} made={made} />
    );
  });
}

/** What is quick goes without a word. */
function OnItsWay({ made, sending }: { made: Made; sending: Sending }) {
  const texts = useTexts(StoryCreate);
  // False until `useSteps` has counted its first step; a story published before that shows no
  // card.
  const isLong = useSteps(soon) > 0;
  const { preparing } = made;
  // At 0 the type check still picks the title for preparing, but 0 is falsy below, so no
  // percentage follows. 30 gives the same title with (30%), and null the title for sending.
  const title = typeof preparing === 'number' ? texts.preparing : texts.onItsWay;
  return (
    isLong && (
      <Row media={made.media} title={preparing ? `${title} (${preparing}%)` : title}>
        <SendingBar sending={sending} />
      </Row>
    )
  );
}

/**
 * Outside the component, so that each render hands over the same array.
 */
const soon = [700];

function Unsent({ made }: { made: Made }) {
  const texts = useTexts(StoryCreate);
  const { cancel, retry } = useTexts(Main);

  // Acts on what the device has now, not on the `made` this card was drawn with. When `takeUp`
  // gives null it has already taken the card off the list, and nothing is done.
  async function withIt(act: (made: Made) => Promise<void> | void) {
    const now = await takeUp(made);
    if (now) await act(now);
  }

  // Asks before the story is claimed, so an open question doesn't keep other tabs from it. The
  // answer is the place in `buttons`: 0 throws away, anything else leaves the story waiting.
  async function throwAway() {
    const question = { icon: 'trash-can-outline', title: texts.throwAway } as const;
    const buttons = [texts.throwAway, cancel];
    if ((await ask({ ...question, text: texts.cancelStoryDesc, danger: true, buttons })) === 0) {
      await withIt(() => forgetStory(made.key));
    }
  }

  return (
    <Row
      media={made.media}
      title={texts.unsent}
      right={<RoundButton icon="close" label={texts.throwAway} onPress={() => void throwAway()} />}
    >
      <Text size="username" color="quiet">
        {texts.unsentDesc}
      </Text>
      <View style={styles.buttons}>
        <Button small label={retry} onPress={() => void withIt(publishStory)} />
        <Button
          small
          kind="second"
          label={texts.open}
          onPress={() =>
            void withIt(async (now) => {
              // The card goes at once: a second tap finds nothing.
              await keepStory({ ...now, isOpen: true });
              // Only after the await: the editor looks the story up once, on its first render, and
              // has to find the version just taken up.
              pushScreen('StoryCreate', { made: now.key });
            })
          }
        />
      </View>
    </Row>
  );
}

interface RowProps {
  media: Media;
  title: string;
  right?: ReactNode;
  children: ReactNode;
}

/**
 * The frame of both cards. A video stands still in it, paused and muted, and the picture is
 * clipped to the rounded corners.
 */
function Row({ media, title, right, children }: RowProps) {
  return (
    <Card style={styles.card}>
      <View style={styles.picture}>
        {isVideo(media) ? (
          <BareFilm source={media.uri} paused muted />
        ) : (
          <Photo source={media.uri} style={StyleSheet.absoluteFill} />
        )}
      </View>
      <View style={styles.words}>
        <Text size="name">{title}</Text>
        {children}
      </View>
      {right}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12 },
  picture: {
    width: 52,
    height: 92,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'black',
  },
  words: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
});
