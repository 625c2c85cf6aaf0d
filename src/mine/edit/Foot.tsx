import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** What else there is about one's profile: showing that one is oneself, and who sees what. */
export function Foot({ disabled }: { disabled: boolean }) {
  const words = useTexts(texts.ProfileEdit);
  const { borderColor } = useColors();
  const isVerified = useStore((state) => state.profileUpdate.userInfos.verified);
  const verify = () => pushScreen('ProfileVerification');

  return (
    <View style={[styles.foot, { borderTopColor: borderColor }]}>
      {isVerified ? (
        <Button
          kind="quiet"
          icon="check-decagram"
          label={words.verified}
          disabled={disabled}
          onPress={verify}
        />
      ) : (
        <Button
          full
          kind="gradient"
          icon="card-account-details-outline"
          label={words.verify}
          disabled={disabled}
          onPress={verify}
        />
      )}
      <Button
        kind="quiet"
        label={words.infosPrivacy}
        onPress={() =>
          pushScreen('SettingsCat', { type: 'confidentiality', title: words.confidentiality })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: 8, marginTop: 2, paddingTop: 18, borderTopWidth: 1 },
});
