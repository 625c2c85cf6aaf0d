import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { sendUnsent } from '../../shared/media/sendUnsent';
import { askPatiently } from '../../shared/net/requests';
import { changed, flag, list, record, text } from '../../shared/net/shapes';
import { Chip } from '../../shared/ui/Chip';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Ground } from '../Ground';
import type { Kind } from '../kinds';
import { actOn } from '../kinds';
import { QuizButton } from '../QuizButton';
import { highestId, lookAmongOwn, titled } from '../records';
import { Edit } from '../texts';
import { useDraft } from '../useDraft';

const New = record({ title: text, category: text, ownCategory: text, isPrivate: flag });
const Created = record({ quizzID: text, blindtestID: text });
const longest = 50;

/** What a new quiz is called, what it is about, who may play it, and its picture. */
export function Creation({ kind, onCreated }: { kind: Kind; onCreated: (id: string) => void }) {
  const words = useTexts(Edit);
  const own = useTexts(kind.texts);
  const main = useTexts(Main);
  const draft = useDraft(`new ${kind.key}`, New);
  const { fields, photo, change, pickPhoto, sending } = draft;
  const creating = sending !== null;
  const isReading = useReading();
  const { title, ownCategory, isPrivate } = fields;
  const category = ownCategory.trim() || fields.category;
  const categories = useLoaded({
    path: kind.search.path,
    fields: { type: 'getAllCategory' },
    shape: record({ dataCategory: list(text) }),
  });

  async function create() {
    const made = await sendUnsent<string>(
      draft.unsent,
      async () => (await askPatiently(lookAmongOwn(kind, highestId), true)) ?? undefined,
      (after) => ({
        ...actOn(kind, kind.act.create, {
          title: title.trim(),
          visibilityStatus: Number(isPrivate),
          category,
        }),
        files: { icon: photo ? { ...photo, name: 'default' } : undefined },
        shape: changed(Created, (made) => made[kind.id]),
        arrival: {
          look: lookAmongOwn(
            kind,
            (own) =>
              own.find((quiz) => Number(quiz.id) > after && quiz.title === title.trim())?.id ??
              null,
          ),
        },
      }),
    );
    if (made) onCreated(made);
  }

  function submit() {
    const { length } = title.trim();
    if (length < 3 || length > longest) showToast(words.minTitle);
    else if (category.length < 2) showToast(words.chooseCategory);
    else if (!photo) showToast(words.choosePicture);
    else void create();
  }
  return (
    <Ground
      kind={kind}
      title={own.create}
      foot={
        <QuizButton
          dark
          kind={kind}
          label={main.confirm}
          busy={creating || isReading}
          onPress={submit}
        />
      }
    >
      <FormScroll contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <Text size="heading" role="heading">
            {own.title}
          </Text>
          <Field
            label={own.title}
            placeholder={own.titleExample}
            atMost={longest}
            value={title}
            editable={!creating}
            onChangeText={(next) => change({ title: next })}
          />
          <Text size="heading" role="heading" style={styles.next}>
            {words.category}
          </Text>
          <View style={styles.chips}>
            {categories.status === 'failed' && (
              <Chip label={main.retry} icon="refresh" onPress={categories.refresh} />
            )}
            {categories.data?.dataCategory.map((name) => (
              <Chip
                key={name}
                label={titled(name)}
                chosen={name === category}
                disabled={creating}
                color={kind.look.accent}
                onPress={() => change({ category: name, ownCategory: '' })}
              />
            ))}
          </View>
          {kind.key === 'blindtest' && (
            <Field
              label={words.ownCategory}
              value={ownCategory}
              editable={!creating}
              onChangeText={(next) => change({ ownCategory: next })}
            />
          )}
          <Text size="heading" role="heading" style={styles.next}>
            {words.visibility}
          </Text>
          <View style={styles.chips}>
            <Chip
              icon="earth"
              label={main.public}
              chosen={!isPrivate}
              disabled={creating}
              color={kind.look.accent}
              onPress={() => change({ isPrivate: false })}
            />
            <Chip
              icon="key-outline"
              label={words.byCode}
              chosen={isPrivate}
              disabled={creating}
              color={kind.look.accent}
              onPress={() => change({ isPrivate: true })}
            />
          </View>
          <Text size="heading" role="heading" style={styles.next}>
            {words.picture}
          </Text>
          <Squeeze
            accessibilityLabel={photo ? words.changePicture : words.addPicture}
            disabled={creating}
            onPress={() => void pickPhoto()}
            style={[styles.picture, { backgroundColor: kind.look.ground[0] }]}
          >
            {photo ? (
              <Photo source={photo.uri} style={styles.photo} />
            ) : (
              <Icon name="image-plus" size={44} color="white" />
            )}
          </Squeeze>
          <SendingBar sending={sending} />
        </View>
      </FormScroll>
    </Ground>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 4, paddingHorizontal: 16 },
  card: { gap: 10, padding: 16, borderRadius: 20, backgroundColor: 'white' },
  next: { marginTop: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: {
    width: 110,
    height: 110,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  photo: { width: 110, height: 110 },
});
