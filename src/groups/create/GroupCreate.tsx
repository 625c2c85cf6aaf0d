import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { useReading } from '../../shared/media/reading';
import { useUnsentMessage, useUnsentText } from '../../shared/media/unsent';
import type { AnyForm } from '../../shared/net/requests';
import type { ScreenProps } from '../../shared/open/names';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { useHeader } from '../../shared/stack/useHeader';
import { Button } from '../../shared/ui/Button';
import { Calm } from '../../shared/ui/Calm';
import { Field } from '../../shared/ui/Field';
import { Motion } from '../../shared/ui/Motion';
import { StateView } from '../../shared/ui/StateView';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { StatusChoice } from '../options/StatusChoice';
import * as texts from '../texts';
import { Icon } from './Icon';
import { fileOf, path } from './newGroup';
import { Step } from './Step';
import { Summary } from './Summary';

const longest = { title: 25, description: 250 };

/** Makes a group in six pages. The service looks at each answer before the next page comes. */
export default function GroupCreate({ navigation }: ScreenProps<'GroupCreate'>) {
  const words = useTexts(texts.GroupCreate);
  const main = useTexts(Main);
  const [page, setPage] = useState(0);
  const [title, setTitle, forgetTitle] = useUnsentText('group title');
  const [description, setDescription, forgetDescription] = useUnsentText('group description');
  const icon = useUnsentMessage('group icon');
  const { photo } = icon.message;
  /** Its id, once it is made. */
  const [made, setMade] = useState('');
  const [isClosed, setClosed] = useState(false);
  const isReading = useReading();
  const next = () => setPage((now) => now + 1);

  // Back leads one page back before it leads out.
  useLeaveGuard(page > 0 && !made ? () => setPage(page - 1) : null);
  const openGroup = useEffectEvent(() => {
    navigation.dispatch(StackActions.replace('GroupHome', { idGroup: made }));
  });
  useEffect(() => {
    if (made) openGroup();
  }, [made]);

  function finish(idGroup: string) {
    forgetTitle();
    forgetDescription();
    icon.clear();
    setMade(idGroup);
  }

  const [check, checking] = useRequest((form: Pick<AnyForm, 'fields' | 'files'>) => ({
    ...form,
    path,
    onDone: next,
  }));

  function submitText(type: 'title' | 'description', value: string, missing: string) {
    if (!value.trim()) showToast(missing, 'long');
    else if (value.length <= longest[type]) void check({ fields: { type, value } });
  }
  const submitTitle = () => submitText('title', title, words.addTitle);

  const pages = [
    {
      body: (
        <StateView
          icon="account-group"
          sticker="💜"
          title={words.groupInfo1}
          text={words.groupInfo2}
          action={{ label: main.letsGo, onPress: next }}
        />
      ),
    },
    {
      body: (
        <Step title={words.titleGroup} text={words.titleDesc}>
          <Field
            autoFocus
            label={words.titleGroup}
            atMost={longest.title}
            returnKeyType="send"
            value={title}
            onChangeText={setTitle}
            editable={!checking}
            onSubmitEditing={submitTitle}
          />
        </Step>
      ),
      onNext: submitTitle,
      isReady: title !== '',
    },
    {
      body: (
        <Step title={words.descGroup} text={words.descDesc}>
          <Field
            autoFocus
            multiline
            label={words.descGroup}
            atMost={longest.description}
            value={description}
            onChangeText={setDescription}
            editable={!checking}
          />
        </Step>
      ),
      onNext: () => submitText('description', description, words.addDescription),
      isReady: description !== '',
    },
    {
      body: <Icon icon={photo} onChange={(next) => icon.change({ photo: next })} />,
      onNext: () => void check({ fields: { type: 'icon' }, files: photo ? fileOf(photo) : {} }),
      isReady: !!photo,
    },
    {
      body: (
        <Step title={words.groupStatus} text={isClosed ? words.onASKDesc : words.openedDesc}>
          <StatusChoice isClosed={isClosed} onChoose={setClosed} />
        </Step>
      ),
      onNext: next,
    },
    {
      body: photo && (
        <Summary group={{ title, description, icon: photo, isClosed }} onMade={finish} />
      ),
    },
  ];
  const { body, onNext, isReady = true } = pages[page]!;

  useHeader({
    title: page > 1 ? title : words.title,
    right: onNext && (
      <View style={styles.next}>
        <Button
          kind="quiet"
          label={main.next}
          busy={checking || isReading}
          disabled={!isReady}
          onPress={onNext}
        />
        {/* The next page comes with an answer, for which a finger may have grown impatient. */}
        <Calm after={page} />
      </View>
    ),
  });

  return (
    <View style={styles.page}>
      <Motion key={page} motion="rise" style={styles.page}>
        {body}
      </Motion>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, next: { marginRight: 8 } });
