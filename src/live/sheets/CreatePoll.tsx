import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { askAll } from '../../shared/ask/appSocket';
import { useRequest } from '../../shared/ask/useRequest';
import { serviceTime } from '../../shared/basics/serviceTime';
import { useUnsentText } from '../../shared/media/unsent';
import { session } from '../../shared/net/session';
import { record, text } from '../../shared/net/shapes';
import { useSheet } from '../../shared/open/openSheet';
import { getState } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { currentLive } from '../live';
import { LivePolls } from '../texts';

const Answer = record({ status: text });
const longest = { subject: 300, answer: 150 };

/** Puts a question to the whole room, for a minute. */
export default function CreatePoll() {
  const texts = useTexts(LivePolls);
  const { busy } = useSheet();
  const [subject, setSubject, forgetSubject] = useUnsentText('subject of a poll');
  const choices = [
    useUnsentText('answer 1 of a poll'),
    useUnsentText('answer 2 of a poll'),
    useUnsentText('answer 3 of a poll'),
    useUnsentText('answer 4 of a poll'),
  ];
  const answers = choices.map(([answer]) => answer);
  const [first = '', second = ''] = answers;
  const places = useRef<(TextInput | null)[]>([]);

  const [create] = useRequest(() => ({
    path: '',
    sheet: 'closesWhenDone',
    async post() {
      const { pseudo, profile_img: profileImg } = getState().profileUpdate.userInfos;
      const [answer1, answer2, answer3, answer4] = answers.map((each) =>
        each.trim() ? each : null,
      );
      const dataPoll = {
        id: Math.floor(Math.random() * 1e9),
        idUser: session.idUserSession,
        pseudo,
        profileImg,
        subject,
        answer1,
        answer2,
        answer3,
        answer4,
        date: serviceTime(),
        pollVotes: [],
      };
      const said = { roomID: currentLive()?.roomID, dataPoll };
      const answer = Answer(await askAll('TovreLive_createPoll', said));
      if (answer?.status === 'ok') return { outcome: 'done', data: null };
      return answer
        ? { outcome: 'refused', code: 0, error: answer.status, body: null }
        : { outcome: 'failed' };
    },
    onDone() {
      forgetSubject();
      for (const [, , forget] of choices) forget();
      showToast(texts.created);
    },
  }));

  function press() {
    if (!subject.trim() || !first.trim() || !second.trim()) return showToast(texts.incomplete);
    const fits = answers.every(({ length }) => length <= longest.answer);
    if (fits && subject.length <= longest.subject) void create();
  }

  return (
    <SheetPanel
      title={texts.title}
      foot={<Button full kind="live" label={texts.create} busy={busy} onPress={press} />}
    >
      <View style={styles.page}>
        <Field
          label={texts.subject}
          value={subject}
          atMost={longest.subject}
          autoFocus
          editable={!busy}
          onChangeText={setSubject}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => places.current[0]?.focus()}
        />
        {choices.map(([answer, change], place) => (
          <Field
            key={place}
            ref={(field) => {
              places.current[place] = field;
            }}
            label={`${texts.choice} ${place + 1}${place > 1 ? ` ${texts.optional}` : ''}`}
            value={answer}
            atMost={longest.answer}
            editable={!busy}
            onChangeText={change}
            returnKeyType={place < 3 ? 'next' : 'done'}
            submitBehavior={place < 3 ? 'submit' : 'blurAndSubmit'}
            onSubmitEditing={() => places.current[place + 1]?.focus()}
          />
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ page: { gap: 10, paddingTop: 5, paddingHorizontal: 5 } });
