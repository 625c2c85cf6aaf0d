import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { AttachedGif, AttachedMedia } from '../../app/media/Attached';
import { SendingBar } from '../../app/media/SendingBar';
import { useSuggestions } from '../../app/media/useSuggestions';
import { VoiceNote } from '../../app/media/VoiceNote';
import { openSheet } from '../../app/sheets/openSheet';
import { dispatch, getState, useStore } from '../../app/store/store';
import { Main } from '../../app/texts';
import { Chip } from '../../app/ui/Chip';
import { Text } from '../../app/ui/Text';
import { Touchable } from '../../app/ui/Touchable';
import { useTexts } from '../../app/ui/texts';
import type { Media } from '../../platform/media.types';
import { Author } from './Author';
import type { Visibility } from './form';
import { replaced, withPhotosNumber } from './form';
import { kinds } from './kinds';
import { PhotoDuel } from './PhotoDuel';
import { PollAnswers } from './PollAnswers';
import { Quoted } from './Quoted';
import { Reactions } from './Reactions';
import type { NewContent } from './routes';
import { Subject } from './Subject';
import { ContentCreate } from './texts';
import { Tools } from './Tools';
import { useDurationName } from './useDurationName';
import { useReaction } from './useReaction';
import { useWriting } from './useWriting';
import { WritingFrame } from './WritingFrame';

const questions = {
  poll: 'subjectPoll',
  poll_photos: 'subjectDuel',
  opinion: 'subjectPost',
  question: 'subjectQuestion',
} as const;

const icons = { open: 'earth', public: 'earth', private: 'lock', anonymous: 'incognito' } as const;

/** A new content, written where it will stand on its card. */
export function Write(params: NewContent) {
  const texts = useTexts(ContentCreate);
  const main = useTexts(Main);
  const durationName = useDurationName();
  const { form, change, goOnWith, attachment, voice, sending, isHeavy, busy, ready, publish } =
    useWriting(params);
  const { kind, subject, visibility, duration, gif } = form;
  const field = useRef<TextInput>(null);
  const writing = useSuggestions({
    text: subject,
    setText: (text) => change({ subject: text }),
    hashtags: true,
    field,
  });
  const [chooseEmojis, loadingEmojis] = useReaction(form.reaction, (reaction) =>
    change({ reaction }),
  );
  const color = useStore(({ homeReducers }) =>
    homeReducers.userColorsContent.find((owned) => owned.color === form.color),
  );
  const hasDrafts = useStore(({ contentsReducer }) => contentsReducer.dataDrawContents.length > 0);
  const greeted = useGreeting();

  const chooseVisibility = () =>
    openSheet('modalContentCreateParamsPrivate', {
      visibility,
      onChoose: (chosen: Visibility) => change({ visibility: chosen }),
    });
  const chooseDuration = () =>
    openSheet('modalContentCreateParamsLimit', {
      duration,
      onChoose: (chosen) => change({ duration: chosen }),
    });
  const openDrafts = () => openSheet('modalContentDraws', { onUse: goOnWith });

  return (
    <WritingFrame
      title={main[kinds[kind].name]}
      top={
        hasDrafts && (
          <Touchable disabled={busy} onPress={openDrafts} style={styles.drafts}>
            <Text size="option" color="mainTextColor">
              {texts.draw}
            </Text>
          </Touchable>
        )
      }
      publish={{ label: texts.publish, ready, busy, onPress: publish }}
      tools={
        <>
          {isHeavy && <SendingBar sending={sending} style={styles.sending} />}
          <Tools
            form={form}
            change={change}
            voice={voice}
            writing={writing}
            onMedia={attachment.choose}
            onDuration={chooseDuration}
            onEmojis={chooseEmojis}
            disabled={busy}
          />
        </>
      }
    >
      {params.suite && <Quoted label={texts.continues} item={params.suite} />}
      <Author anonymous={visibility === 'anonymous'}>
        <View style={styles.settings}>
          <Chip
            icon={icons[visibility]}
            label={main[visibility === 'open' ? 'public' : visibility]}
            disabled={busy}
            onPress={chooseVisibility}
          />
          {kind === 'poll' && (
            <Chip
              icon="timer-outline"
              label={durationName(duration)}
              disabled={busy}
              onPress={chooseDuration}
            />
          )}
        </View>
        <Subject
          ref={field}
          label={texts[questions[kind]]}
          value={subject}
          onChange={writing.write}
          color={color?.value}
          editable={!busy}
          autoFocus={!greeted}
        />
      </Author>
      <View style={styles.body}>
        {kind === 'poll' && (
          <PollAnswers
            answers={form.answers}
            editable={!busy}
            onChange={(answers) => change({ answers })}
          />
        )}
        {kind === 'poll_photos' && (
          <PhotoDuel
            photos={form.photos}
            photosNumber={form.photosNumber}
            disabled={busy}
            onChoose={(place, photo) =>
              change(({ photos }) => ({ photos: replaced(photos, place, photo) }))
            }
            onNumber={(photosNumber) => change((now) => withPhotosNumber(now, photosNumber))}
          />
        )}
        {kind !== 'poll_photos' && attachment.media && (
          <AttachedMedia
            media={attachment.media}
            preparing={attachment.preparing}
            onRemove={attachment.remove}
            disabled={busy}
            style={[styles.media, { aspectRatio: ratioOf(attachment.media) }]}
          />
        )}
        {kind === 'opinion' && (
          <>
            {gif && (
              <AttachedGif
                gif={gif}
                onRemove={() => change({ gif: null })}
                disabled={busy}
                style={[styles.gif, { aspectRatio: gif.ratio }]}
              />
            )}
            <VoiceNote recorder={voice} disabled={busy} />
            <Reactions
              reaction={form.reaction}
              busy={loadingEmojis}
              disabled={busy}
              onPress={chooseEmojis}
            />
          </>
        )}
      </View>
    </WritingFrame>
  );
}

/** Some phones don't tell the size of what was picked. */
function ratioOf({ width, height }: Media): number {
  return width && height ? width / height : 1;
}

/** Tells a member's first visit what can be done here; true when it does. */
function useGreeting(): boolean {
  const [due] = useState(() => getState().mainReducer.popupInfoContentCreate === 0);
  useEffect(() => {
    if (!due) return;
    dispatch({ type: 'SET_USER_POPUP_CREATE_CONTENT', value: 1 });
    openSheet('modalInfoContentCreate');
  }, [due]);
  return due;
}

const styles = StyleSheet.create({
  drafts: { height: 44, paddingHorizontal: 8, justifyContent: 'center' },
  sending: { paddingLeft: 16, paddingVertical: 4 },
  settings: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6, marginBottom: 8 },
  // Below the text and in line with it, as on a card.
  body: { gap: 10, marginTop: 10, marginLeft: 70, marginRight: 15 },
  media: { alignSelf: 'flex-start', maxWidth: '100%', height: 240 },
  gif: { alignSelf: 'flex-start', maxWidth: '100%', height: 200 },
});
