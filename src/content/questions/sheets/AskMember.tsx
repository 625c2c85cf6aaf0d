import { StyleSheet, View } from 'react-native';
import { onceAmong } from '../../../shared/ask/onceAmong';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { Field } from '../../../shared/ui/Field';
import { legible } from '../../../shared/ui/legible';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Switch } from '../../../shared/ui/Switch';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { useUnsent, useUnsentText } from '../../../shared/media/unsent';
import { askedAlike } from '../arrival';
import type { Question } from '../records';
import { AskMember as Texts } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** A question to one member, with or without the asker's name. */
export default function AskMember({ user, profileColor }: SheetProps<'modalAskQuestion'>) {
  const main = useTexts(Main);
  const texts = useTexts(Texts);
  const colors = useColors();
  const { busy } = useSheet();
  const ownPicture = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  const [question, write, forget] = useUnsentText(`to ${user.id}`);
  // A question that is taken up again stays as nameless as it was.
  const [anonymous, setAnonymous, forgetAnonymous] = useUnsent<boolean>(
    `anonymous to ${user.id}`,
    false,
  );
  const [send] = useRequest(() => ({
    ...onceAmong<Question, unknown>(
      {
        path: '/app/contents/questions/questionsReceivedActions.php',
        fields: {
          action: 'ask',
          idElseUser: user.id,
          question,
          anonymous,
          pseudoElseUser: user.pseudo,
        },
      },
      askedAlike(question, user.id),
      () => true,
    ),
    sheet: 'closesWhenDone',
    onDone() {
      forget();
      forgetAnonymous();
      showToast(texts.questionSended);
    },
  }));

  function hide(hidden: boolean) {
    if (hidden && !user.isUserWantReceivedAnonymQuestion) showToast(texts.noReceiveAnonymous);
    else setAnonymous(hidden);
  }

  return (
    <View style={styles.sheet}>
      <View style={[styles.face, { backgroundColor: colors.backgroundColorModal }]}>
        <Face picture={user.profileImg} size={64} />
      </View>
      <SheetPanel
        style={styles.panel}
        foot={
          <Button
            full
            label={main.send}
            color={profileColor}
            busy={busy}
            disabled={!question.trim()}
            onPress={() => void send()}
          />
        }
      >
        <Text size="heading" center numberOfLines={1}>
          {user.pseudo}
        </Text>
        <Field
          autoFocus
          multiline
          label={`${texts.askYourQuestion} ${user.pseudo}`}
          value={question}
          onChangeText={write}
          editable={!busy}
          style={styles.field}
        />
        <View style={styles.anonymous}>
          {anonymous ? (
            <Picture name="userHidden" size={38} />
          ) : (
            <Face picture={ownPicture} size={38} />
          )}
          <View style={styles.words}>
            <Text
              size="option"
              style={profileColor && { color: legible(profileColor, colors.backgroundColorModal) }}
            >
              {main.anonymous}
            </Text>
            <Text size="username" color="quiet">
              {anonymous ? texts.anonymousDesc : texts.namedDesc}
            </Text>
          </View>
          <Switch
            label={main.anonymous}
            on={anonymous}
            onChange={hide}
            color={profileColor}
            disabled={busy}
          />
        </View>
      </SheetPanel>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  face: { alignSelf: 'center', zIndex: 1, marginBottom: -35, padding: 3, borderRadius: 35 },
  panel: { paddingTop: 40 },
  field: { marginTop: 12 },
  anonymous: { ...inRow(10), minHeight: 54, paddingTop: 12, paddingHorizontal: 5 },
  words: { flex: 1 },
});
