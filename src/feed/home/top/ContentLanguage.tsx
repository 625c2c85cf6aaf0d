import { flip } from '../../../shared/ask/flip';
import { sendRequest } from '../../../shared/ask/useRequest';
import { useDeviceId } from '../../../shared/basics/useDeviceId';
import { changed, record, textOrNull, there } from '../../../shared/net/shapes';
import { openSheet } from '../../../shared/open/openSheet';
import { dispatch, getState, useStore } from '../../../shared/state/store';
import { askStart } from '../../../shared/state/told';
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

/** Whether every language is shown: the service tells it nowhere else. */
const OwnLanguage = changed(
  record({ userInfos: there(record({ langPreference: textOrNull })) }),
  ({ userInfos }) => userInfos.langPreference === 'global',
);

interface ContentLanguageProps {
  /** The service knows: the feeds are to be loaded anew. */
  onChange: () => void;
}

/** Contents in English alone, or in every language. */
export function ContentLanguage({ onChange }: ContentLanguageProps) {
  const texts = useTexts(Home);
  const { secondTextColor } = useColors();
  const deviceID = useDeviceId();
  const everyLanguage = useStore(
    (state) => state.profileUpdate.userInfos.langPreference === 'global',
  );

  function choose(choice: 'EN' | 'all') {
    const chosen = choice === 'EN' ? null : 'global';
    const before = getState().profileUpdate.userInfos.langPreference;
    if (chosen === before) return showToast(texts.changedDone);
    const request = flip({
      path: '/app/users/userParams.php',
      fields: { type: 'setPreference', value: 'langPreference' },
      unread: true,
      to: chosen === 'global',
      stands: askStart(deviceID, OwnLanguage),
      show: (isGlobal) =>
        dispatch({
          type: 'EDIT_USER_INFOS',
          value: { type: 'langPreference', newValue: isGlobal ? 'global' : null },
        }),
      onDone() {
        showToast(texts.changedDone);
        onChange();
      },
    });
    sendRequest(request);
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
