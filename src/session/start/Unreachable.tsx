import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readRemoteConfig } from '../../platform/remoteConfig';
import { restart } from '../../platform/restart';
import { meansToSignOut } from '../../shared/people/meansToSignOut';
import { signOut } from '../../shared/state/account';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { deviceLanguage } from '../visitor/deviceLanguage';
import { StartUp } from './firstTexts';

/** The service doesn't answer. The app opens by itself as soon as it does. */
export function Unreachable() {
  const language = deviceLanguage();
  const { unable, trying, disconnect } = StartUp[language];
  const [outage, setOutage] = useState('');
  useEffect(() => {
    void readRemoteConfig().then((config) => setOutage(config?.errorMessage ?? ''));
  }, []);

  async function leave() {
    if (!(await meansToSignOut(language, disconnect))) return;
    await signOut();
    await restart();
  }

  return (
    <View style={styles.page}>
      <Text size="screen" center role="heading" color="white">
        {unable}
      </Text>
      <Text size="message" center role="alert" color="white">
        {outage || Main[language].errorOccured}
      </Text>
      <View style={styles.trying}>
        <Spinner size={24} color="white" />
        <Text color="white">{trying}</Text>
      </View>
      <Button kind="quiet" ground="loggedOut" label={disconnect} onPress={() => void leave()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 16, padding: 32 },
  trying: { ...inRow(12), marginVertical: 16 },
});
