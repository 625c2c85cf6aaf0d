import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AttachedMedia } from '../../shared/media/Attached';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { sendUnsent } from '../../shared/media/sendUnsent';
import { changed, list, record, there } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { showToast } from '../../shared/ui/Toast';
import { quoted, useLanguage, useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { actOn } from '../kinds';
import { QuizButton } from '../QuizButton';
import { answerNames, answersOf, highestId, Question } from '../records';
import { Edit } from '../texts';
import { Song } from './Song';
import { useDraft } from '../useDraft';
import { Written } from './written';

const longest = 150;

interface QuestionFormProps {
  kind: Kind;
  /** Its id. */
  quiz: string;
  /** The questions that are there. */
  known: readonly Question[];
  onAdded: (question: Question) => void;
}

/** A question with four answers; in a blind test a song with four titles. */
export function QuestionForm({ kind, quiz, known, onAdded }: QuestionFormProps) {
  const words = useTexts(Edit);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const { chooseRight } = useTexts(kind.texts);
  const place = `${kind.key} question ${quiz}`;
  const draft = useDraft(place, Written);
  const { fields, photo, voice, change, attach, pickPhoto, sending } = draft;
  const adding = sending !== null;
  const busy = useReading() || adding;
  const { question, song, start, ...answers } = fields;
  const isSong = kind.key === 'blindtest';
  const texts = answersOf(answers);
  const places = useRef<(TextInput | null)[]>([]);

  const upload = (goodAnswer: number, after: number) => ({
    ...actOn(kind, kind.act.add, {
      ...(isSong ? { fromSpotify: Number(!voice) } : { question }),
      ...answers,
      goodAnswer,
      [kind.id]: quiz,
      ...(isSong && {
        musicChoosen: voice
          ? { title: voice.name, name: voice.name, type: voice.type }
          : { ...song, fromSpotify: true },
        seconds: start,
      }),
    }),
    files: {
      iconQuestion: photo ? { ...photo, name: 'default' } : undefined,
      sound: voice ?? undefined,
    },
    shape: changed(record({ dataQuestion: there(Question) }), ({ dataQuestion }) => dataQuestion),
    arrival: {
      look: {
        ...actOn(kind, kind.act.questions, { [kind.id]: quiz }),
        shape: changed(
          record({ dataQuestions: list(Question) }),
          ({ dataQuestions }) =>
            dataQuestions.find(
              (each) =>
                Number(each.id) > after &&
                (isSong || each.question.trim() === question.trim()) &&
                answersOf(each).every((answer, index) => answer.trim() === texts[index]!.trim()),
            ) ?? null,
        ),
      },
    },
  });
  async function add(goodAnswer: number) {
    const added = await sendUnsent(
      draft.unsent,
      async () => highestId(known),
      (after) => upload(goodAnswer, after),
    );
    if (added) onAdded(added);
  }
  function submit() {
    const missing = texts.findIndex((text) => !text.trim());
    if (isSong && !song && !voice) return showToast(words.noSong);
    if (!isSong && !question.trim()) return showToast(words.noQuestion);
    if (missing >= 0) return showToast(`${words.noAnswer} ${missing + 1}`);
    if ([question, ...texts].some(({ length }) => length > longest)) return;
    openSheet('modalQuizzGoodAnswer', {
      title: chooseRight,
      text: song ? `${words.songIs} ${quoted(song.title, language)}` : undefined,
      answers: texts,
      onChoose: (good) => void add(good),
    });
  }

  return (
    <>
      <FormScroll contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <SendingBar sending={sending} />
          {isSong ? (
            <Song draft={draft} disabled={adding} />
          ) : (
            <>
              {photo ? (
                <AttachedMedia
                  media={photo}
                  disabled={adding}
                  onRemove={() => attach({ photo: null })}
                  style={styles.picture}
                />
              ) : (
                <Button
                  kind="second"
                  icon="image-plus"
                  label={words.addPicture}
                  disabled={adding}
                  onPress={() => void pickPhoto()}
                />
              )}
              <Field
                multiline
                label={words.question}
                atMost={longest}
                value={question}
                editable={!adding}
                onChangeText={(next) => change({ question: next })}
              />
            </>
          )}
          {answerNames.map((name, index) => (
            <Field
              key={name}
              ref={(place) => {
                places.current[index] = place;
              }}
              label={`${isSong ? words.songTitle : words.answer} ${index + 1}`}
              atMost={longest}
              value={answers[name]}
              editable={!adding}
              onChangeText={(next) => change({ [name]: next })}
              returnKeyType={index < 3 ? 'next' : 'done'}
              submitBehavior={index < 3 ? 'submit' : 'blurAndSubmit'}
              onSubmitEditing={() => {
                if (index < 3) places.current[index + 1]?.focus();
                else if (!busy) submit();
              }}
            />
          ))}
        </View>
      </FormScroll>
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, 16) }]}>
        <QuizButton dark kind={kind} label={words.validate} busy={busy} onPress={submit} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 16 },
  foot: { paddingHorizontal: 16 },
  card: { gap: 10, padding: 14, borderRadius: 20, backgroundColor: 'white' },
  picture: { width: '100%', height: 170, borderRadius: 15 },
});
