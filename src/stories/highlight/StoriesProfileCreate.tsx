import { profileOutdated } from '../../shared/state/signals';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Media } from '../../platform/media.types';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { onceAmong } from '../../shared/ask/onceAmong';
import { useRequest } from '../../shared/ask/useRequest';
import { openStoryCamera } from '../../shared/media/openStoryCamera';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { storyPicture } from '../../shared/media/storyPictures';
import { useUnsentText } from '../../shared/media/unsent';
import type { AnyForm } from '../../shared/net/requests';
import { percentEncoded } from '../../shared/net/requests';
import type { ScreenProps } from '../../shared/open/names';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { useHeader } from '../../shared/stack/useHeader';
import { Button } from '../../shared/ui/Button';
import { Motion } from '../../shared/ui/Motion';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { keptAlike } from './arrival';
import { Cover } from './Cover';
import { longestTitle, OwnStories } from './records';
import * as texts from './texts';
import { StoryGrid, StoryGridSkeleton } from './StoryGrid';
import { Title } from './Title';

/** Stories stay on the member's profile: which ones, under which title, behind which picture. */
export default function StoriesProfileCreate({
  route: { params: edited },
}: ScreenProps<'StoriesProfileCreate'>) {
  const words = useTexts(texts.StoriesProfileCreate);
  const { next, edit } = useTexts(Main);
  const [step, setStep] = useState(1);
  const [chosen, setChosen] = useState(edited?.selectedStoriesID ?? []);
  const [title, setTitle, forgetTitle] = useUnsentText(
    `highlight ${edited?.profileStoryID ?? ''}`,
    edited?.title,
  );
  /** A picture of its own; what it had before has only an address. */
  const [picture, setPicture] = useState<Media | string | null>(
    edited?.isExternalCover ? edited.coverSelected.uri : null,
  );
  /** The story whose picture is the cover; null: as it was. Of a new selection it is the one picked last. */
  const [coverOf, setCoverOf] = useState<string | null>(null);
  const own = useLoaded({
    path: '/app/contents/stories/storiesShow.php',
    fields: { type: 'getStoriesProfileUser' },
    shape: OwnStories,
  });
  const stories = own.data?.dataStories ?? [];
  const picked = stories.filter(({ id }) => chosen.includes(id));
  const last = chosen.findLast((id) => picked.some((story) => story.id === id));
  const story =
    picked.find(({ id, photo }) =>
      coverOf === null ? storyPicture(photo) === edited?.coverSelected.uri : id === coverOf,
    ) ?? picked.find(({ id }) => id === last);
  const named = title.trim() || words.highlights;

  const isReading = useReading();
  const [save, isSaving, sending] = useRequest(() => {
    const file = typeof picture === 'object' ? picture : null;
    const form: AnyForm = {
      path: '/app/contents/stories/storiesActions.php',
      fields: {
        type: 'createProfileStory',
        title: percentEncoded(named),
        storiesSelected: chosen,
        isExternalCover: picture ? 1 : 0,
        forEditing: !!edited,
        profileStoryID: edited?.profileStoryID ?? 0,
        externalCoverEdited: !!file,
        coverSelectedID: file ? undefined : (story?.id ?? ''),
      },
      files: file ? { coverStory: { ...file, name: 'default' } } : {},
    };
    return edited ? form : onceAmong(form, keptAlike(named, chosen), () => true);
  });
  const leave = useLeaveGuard(step > 1 ? () => setStep(step - 1) : null);

  /** The member may never have been asked for the camera; it takes the place of this page. */
  async function createStory() {
    if (await openStoryCamera()) leave();
  }

  async function finish() {
    if ((await save())?.outcome !== 'done') return;
    forgetTitle();
    leave();
    showToast(`${words.story} "${named}" ${edited ? words.modified : words.created}`);
    profileOutdated.send();
  }

  const steps = {
    1: {
      title: chosen.length || edited ? counted(chosen.length, words) : words.title,
      button: next,
      onNext: () => setStep(2),
      isReady: picked.length > 0,
    },
    2: {
      title: title || words.titleDesc,
      button: words.finished,
      onNext: () => void finish(),
      isReady: title.length <= longestTitle,
    },
    3: { title: words.coverDesc, button: edit, onNext: () => setStep(2), isReady: true },
  };
  const { onNext, isReady, ...head } = steps[step as 1 | 2 | 3];
  useHeader({
    title: head.title,
    right: (
      <Button
        kind="quiet"
        label={head.button}
        busy={isSaving || isReading}
        disabled={!isReady}
        onPress={onNext}
        style={styles.next}
      />
    ),
  });

  const cover = typeof picture === 'object' ? picture?.uri : picture;
  const source = cover ?? (story ? storyPicture(story.photo) : '');

  return (
    <Loaded of={own} skeleton={<StoryGridSkeleton />}>
      {() => (
        <Motion key={step} motion="rise" style={styles.page}>
          {step === 1 && (
            <StoryGrid
              stories={stories}
              of={own}
              chosen={chosen}
              onPress={(id) => {
                setChosen(
                  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id],
                );
                setCoverOf('');
              }}
              onCreate={() => void createStory()}
            />
          )}
          {step === 2 && (
            <Title
              cover={source}
              title={title}
              onChange={setTitle}
              onCover={() => setStep(3)}
              disabled={isSaving}
            />
          )}
          {step === 3 && (
            <Cover
              source={source}
              stories={picked}
              chosen={picture ? '' : (story?.id ?? '')}
              onPicture={setPicture}
              onStory={(id) => {
                setCoverOf(id);
                setPicture(null);
              }}
            />
          )}
          <View style={styles.sending}>
            <SendingBar sending={sending} />
          </View>
        </Motion>
      )}
    </Loaded>
  );
}

type Words = Record<'selection' | 'selections', string>;

const counted = (count: number, { selection, selections }: Words) =>
  `${count} ${count === 1 ? selection : selections}`;

const styles = StyleSheet.create({
  page: { flex: 1 },
  next: { marginRight: 8 },
  sending: { position: 'absolute', left: 16, right: 16, bottom: 16, pointerEvents: 'box-none' },
});
