import type { ReactNode } from 'react';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { confirmOwner } from '../../platform/owner';
import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import { useNavigation } from '../../shared/open/navigation';
import { getState } from '../../shared/state/store';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';

function isExempt(): boolean {
  const { ip } = getState().profileUpdate.userInfos;
  return settings.biometricExemptUsers.some((who) => [session.idUserSession, ip].includes(who));
}

/** For whoever holds the phone of one of the staff: it opens to its owner alone. */
export function Identified({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const [isKnown, setKnown] = useState(isExempt);
  const answer = useEffectEvent((isOwner: boolean) => {
    if (isOwner) return setKnown(true);
    showToast('biometrics non identifié');
    navigation.goBack();
  });
  useEffect(() => {
    if (isKnown) return undefined;
    let isHere = true;
    void confirmOwner('Confirme ton identité', 'Annuler').then(
      (isOwner) => isHere && answer(isOwner),
    );
    return () => {
      isHere = false;
    };
  }, [isKnown]);

  if (isKnown) return children;
  return (
    <View style={styles.page}>
      <Text size="screen" role="heading" center color="white">
        Espace Administration
      </Text>
      <Text size="message" center color="white">
        {`${session.pseudoUserSession}, merci de t'identifier`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 12, padding: 24 },
});
