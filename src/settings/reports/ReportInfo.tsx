import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { session } from '../../shared/net/session';
import { list, record } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { Button } from '../../shared/ui/Button';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { openLink } from '../../platform/browser';
import { deviceId } from '../../platform/device';
import * as sections from '../texts';
import { Warning, WarningRow } from './WarningRow';

const Warnings = record({ dataReports: list(Warning) });

/** The warnings that the member has received, and the rules that they are about. */
export default function ReportInfo() {
  const { averts, accessRules } = useTexts(sections.ReportInfo);
  const { bottom } = useSafeAreaInsets();
  const [warnings, setWarnings] = useState<Warning[] | null>(null);
  const leave = useLeaveGuard(null);
  const [load] = useRequest((deviceID: string) => ({
    path: '/app/users/userReportShow.php',
    fields: { deviceID },
    shape: Warnings,
    onDone: ({ dataReports }) => setWarnings(dataReports),
    undo: leave,
  }));

  const start = useEffectEvent((deviceID: string) => void load(deviceID));
  useEffect(() => void deviceId().then(start), []);

  if (!warnings) return <Spinner size={48} />;
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Text size="message" center>
        {averts}
      </Text>
      <Button
        kind="quiet"
        label={accessRules}
        onPress={() => void openLink(`${session.serverURL}/legal/termsOfUse.html`)}
      />
      {warnings.map((warning) => (
        <WarningRow key={warning.id} warning={warning} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 16 } });
