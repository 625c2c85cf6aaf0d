import { numberOr, record } from '../../../shared/net/shapes';
import { fromStart } from '../../../shared/state/told';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { randomInt } from '../../../shared/basics/chance';
import { pushScreen } from '../../../shared/open/navigation';
import { tellPopupSeen } from '../../../shared/stack/Modal';
import { openSheet } from '../../../shared/open/openSheet';
import { hasGrade } from '../../../shared/state/grades';
import { getState, useStore } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { Gradient } from '../../../platform/Gradient';
import { Messages } from '../texts';

/** Now and then, above the conversations: what a grade tells, or who may write to the member. */
export function Notice() {
  const texts = useTexts(Messages);
  const { close } = useTexts(Main);
  const [notice, setNotice] = useState(draw);
  const hasRows = useStore((state) => state.messages.list.rows.length > 0);
  const isLimited = useStore(({ profileUpdate }) => {
    const ages = profileUpdate.userInfos.msgRestrictedAge;
    return !!ages && (ages.min !== null || ages.max !== null);
  });
  const shown = hasRows && !(notice === 'privacy' && isLimited) ? notice : null;

  useEffect(() => {
    if (shown === 'privacy') void tellPopupSeen(44);
  }, [shown]);

  if (!shown) return null;
  const isPremium = shown === 'premium';
  return (
    <View style={styles.place}>
      <Touchable
        onPress={() => (isPremium ? pushScreen('Badges') : openSheet('modalSetPrivacyMessages'))}
      >
        <Gradient colors={grounds[shown]} angle={90} style={styles.card}>
          {isPremium ? (
            <Picture name="premium" size={45} />
          ) : (
            <Icon name="lock" size={24} color="white" />
          )}
          <View style={styles.words}>
            <Text size="button" color="white">
              {isPremium ? texts.seenMsg : texts.privacyTitle}
            </Text>
            <Text size="username" color="white">
              {isPremium ? texts.premiumMsg : texts.privacyDesc}
            </Text>
          </View>
        </Gradient>
      </Touchable>
      <RoundButton
        icon="close"
        size={18}
        color="white"
        label={close}
        onPress={() => setNotice(null)}
        style={styles.close}
      />
    </View>
  );
}

const welcome = fromStart(record({ popupUserInfoPrivacyMsg: numberOr(1) }));

/** At most one, decided when the tab is first opened. */
function draw(): 'premium' | 'privacy' | null {
  if (randomInt(10) === 2 && !hasGrade(getState())) return 'premium';
  const isUnseen = welcome.get().popupUserInfoPrivacyMsg === 0;
  return randomInt(5) === 4 && isUnseen ? 'privacy' : null;
}

const grounds = {
  premium: ['rgb(140, 29, 91)', 'rgb(184, 84, 10)'],
  privacy: ['rgb(58, 120, 28)', 'rgb(32, 92, 23)'],
} as const;

const styles = StyleSheet.create({
  place: { marginHorizontal: 16, marginBottom: 8 },
  card: { ...inRow(12), paddingVertical: 12, paddingLeft: 14, paddingRight: 44, borderRadius: 15 },
  words: { flex: 1 },
  close: { position: 'absolute', top: 0, right: 0 },
});
