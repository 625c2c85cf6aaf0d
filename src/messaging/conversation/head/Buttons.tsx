import { Keyboard, StyleSheet, View } from 'react-native';
import { pushScreen } from '../../../shared/open/navigation';
import { Announced } from '../../../shared/ui/Announced';
import { inRow } from '../../../shared/ui/inRow';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import type { About } from '../records';
import type { Talk } from '../talk';
import { MessagesContent } from '../texts';

interface ButtonsProps {
  talk: Talk;
  about: About | null;
  /** Rings the other member; null where that can't be. */
  call: (() => void) | null;
  /** What has been said meanwhile is on its way. */
  connecting: boolean;
}

/** At the right of the header: a call, what joins the two, and more about the conversation. */
export function Buttons({ talk, about, call, connecting }: ButtonsProps) {
  const texts = useTexts(MessagesContent);
  const { mainTextColor } = useColors();
  const { other: idElseUser, pseudo, staffKey } = talk;
  return (
    <View style={styles.buttons}>
      {connecting ? (
        <Announced role="status" style={styles.connecting}>
          <Spinner size={14} />
          <Text size="date" color="quiet">
            {texts.connecting}
          </Text>
        </Announced>
      ) : (
        !staffKey && (
          <>
            {call && (
              <RoundButton icon="phone" label={texts.call} color={mainTextColor} onPress={call} />
            )}
            {about?.userMatchRazaRero && (
              <RoundButton
                icon="heart"
                label={texts.match}
                color="rgb(249,0,102)"
                onPress={() => showToast(texts.match)}
              />
            )}
            {about?.isVerified && (
              <RoundButton
                icon="check-decagram"
                label={texts.verified}
                color={mainTextColor}
                onPress={() =>
                  pushScreen('ProfileVerification', {
                    userSelected: { pseudo, profileImg: about.profileImg },
                  })
                }
              />
            )}
          </>
        )
      )}
      {!staffKey && (
        <RoundButton
          icon="dots-vertical"
          label={texts.more}
          onPress={() => {
            Keyboard.dismiss();
            pushScreen('MessagesInfos', { idElseUser });
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  connecting: inRow(6),
});
