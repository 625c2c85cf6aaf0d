import { sendRequest } from '../../../shared/ask/useRequest';
import { openSheet } from '../../../shared/open/openSheet';
import { dispatch, getState, useStore } from '../../../shared/state/store';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { frenchSpeaking } from '../../../shared/words/frenchSpeaking';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';

/** Where French is spoken, the feeds aren't split by language. */
export function useOffersLanguage(): boolean {
  return useStore(
    ({ profileUpdate: { userInfos } }) =>
      userInfos.lang !== 'FR' && !frenchSpeaking.includes(userInfos.country_code),
  );
}

interface ContentLanguageProps {
  /** The service knows: the feeds are to be loaded anew. */
  onChange: () => void;
}

/** Contents in English alone, or in every language. */
export function ContentLanguage({ onChange }: ContentLanguageProps) {
  const texts = useTexts(Home);
  const { secondTextColor } = useColors();
  const everyLanguage = useStore(
    (state) => state.profileUpdate.userInfos.langPreference === 'global',
  );

  function choose(choice: 'EN' | 'all') {
    const chosen = choice === 'EN' ? null : 'global';
    const before = getState().profileUpdate.userInfos.langPreference;
    if (chosen === before) return showToast(texts.changedDone);
    const set = (newValue: typeof before) =>
      dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'langPreference', newValue } });
    // The service only turns it round, and doesn't tell how it stands before the app opens again.
    sendRequest({
      path: '/app/users/userParams.php',
      fields: { type: 'setPreference', value: 'langPreference' },
      unread: true,
      now: () => set(chosen),
      undo: () => set(before),
      onDone() {
        showToast(texts.changedDone);
        onChange();
      },
    });
  }

  return (
    <RoundButton
      icon={everyLanguage ? 'earth' : <Text style={flag}>🇬🇧</Text>}
      size={26}
      color={secondTextColor}
      label={texts.languageToShow}
      onPress={() => openSheet('modalLangageChoose', { onChoose: choose })}
    />
  );
}

const flag = { fontSize: 24, lineHeight: 32 };
