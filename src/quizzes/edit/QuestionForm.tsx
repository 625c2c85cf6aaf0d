import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { randomInt } from '../../shared/basics/chance';
import { AttachedMedia } from '../../shared/media/Attached';
import { chooseMedia } from '../../shared/media/chooseMedia';
import { SendingBar } from '../../shared/media/SendingBar';
import { changed, list, orNull, record, text, there } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { DataSong } from '../../shared/state/records';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { actOn } from '../kinds';
import { QuizButton } from '../QuizButton';
import { Question } from '../records';
import { Edit } from '../texts';
import { answersOf, Listen } from './QuestionCard';
import { useDraft } from './useDraft';

const Written = record({
  question: text,
  answer1: text,
  answer2: text,
  answer3: text,
  answer4: text,
  song: orNull(DataSong),
});
const names = ['answer1', 'answer2', 'answer3', 'answer4'] as const;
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
  const { chooseRight } = useTexts(kind.texts);
  const place = `${kind.key} question ${quiz}`;
  const { fields, photo, change, putPhoto, clear } = useDraft(place, Written);
  const { question, song, ...answers } = fields;
  const isSong = kind.key === 'blindtest';
  const texts = names.map((name) => answers[name]);

  const [add, adding, sending] = useRequest((goodAnswer: number) => ({
    ...actOn(kind, kind.act.add, {
      ...(isSong ? { fromSpotify: 1 } : { question }),
      ...answers,
      goodAnswer,
      [kind.id]: quiz,
      ...(isSong && { musicChoosen: { ...song, fromSpotify: true }, seconds: 0 }),
    }),
    files: { iconQuestion: photo ? { ...photo, name: 'default' } : undefined },
    shape: changed(record({ dataQuestion: there(Question) }), ({ dataQuestion }) => dataQuestion),
    arrival: {
      look: {
        ...actOn(kind, kind.act.questions, { [kind.id]: quiz }),
        shape: changed(
          record({ dataQuestions: list(Question) }),
          ({ dataQuestions }) =>
            dataQuestions.find(
              (each) =>
                !known.some(({ id }) => id === each.id) &&
                answersOf(each).every((answer, index) => answer === texts[index]!.trim()),
            ) ?? null,
        ),
      },
    },
    sheet: 'closes',
    onDone(added) {
      clear();
      onAdded(added);
    },
  }));

  function pickSong(next: DataSong) {
    // Its title is the right answer: it waits in one of the places that are free.
    const free = names.filter((name) => !answers[name].trim() || answers[name] === song?.title);
    const name = free[randomInt(free.length)];
    const emptied = names.find((each) => song && answers[each] === song.title);
    change({ song: next, ...(emptied && { [emptied]: '' }), ...(name && { [name]: next.title }) });
  }
  async function pickPhoto() {
    const chosen = await chooseMedia({ crop: 'free' });
    if (chosen) putPhoto(chosen);
  }
  function submit() {
    const missing = texts.findIndex((text) => !text.trim());
    if (isSong && !song) return showToast(words.noSong);
    if (!isSong && !question.trim()) return showToast(words.noQuestion);
    if (missing >= 0) return showToast(`${words.noAnswer} ${missing + 1}`);
    if ([question, ...texts].some(({ length }) => length > longest)) return;
    openSheet('modalQuizzGoodAnswer', {
      title: chooseRight,
      text: song ? `${words.songIs} « ${song.title} »` : undefined,
      answers: texts,
      onChoose: (good) => void add(good),
    });
  }

  return (
    <FormScroll contentContainerStyle={styles.page}>
      <View style={styles.card}>
        {isSong ? (
          song && (
            <View style={styles.song}>
              <Photo source={song.album} style={styles.cover} />
              <View style={styles.names}>
                <Text size="heading">{song.title}</Text>
                <Text color="quiet">{song.artist}</Text>
              </View>
              <Listen key={song.id} address={song.preview_url} title={song.title} />
            </View>
          )
        ) : photo ? (
          <AttachedMedia
            media={photo}
            disabled={adding}
            onRemove={() => putPhoto(null)}
            style={styles.picture}
          />
        ) : (
          <Button
            kind="second"
            icon="image-plus"
            label={words.addPicture}
            onPress={() => void pickPhoto()}
          />
        )}
        {isSong ? (
          <Button
            kind="second"
            icon="music"
            label={song ? words.otherSong : words.pickSong}
            onPress={() => openSheet('modalSongs', { onPick: pickSong })}
          />
        ) : (
          <Field
            multiline
            label={words.question}
            atMost={longest}
            value={question}
            onChangeText={(next) => change({ question: next })}
          />
        )}
        {names.map((name, index) => (
          <Field
            key={name}
            label={`${isSong ? words.songTitle : words.answer} ${index + 1}`}
            atMost={longest}
            value={answers[name]}
            onChangeText={(next) => change({ [name]: next })}
            onSubmitEditing={index === 3 ? submit : undefined}
          />
        ))}
        <SendingBar sending={sending} />
      </View>
      <QuizButton dark kind={kind} label={words.validate} busy={adding} onPress={submit} />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 4, paddingBottom: 40, paddingHorizontal: 16 },
  card: { gap: 10, padding: 14, borderRadius: 20, backgroundColor: 'white' },
  song: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cover: { width: 64, height: 64, borderRadius: 10 },
  names: { flex: 1 },
  picture: { width: '100%', height: 170, borderRadius: 15 },
});
