/*
 * Loads the warnings by the device's id and lists them below a button that opens the terms of use
 * in the browser. The list is also the word on the shared count: when it comes back empty,
 * `warnings` is cleared and the menu's pill disappears with it. Until the reply is there, grey
 * rows stand in its place.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { session } from '../../shared/net/session';
import { list, record } from '../../shared/net/shapes';
import { Button } from '../../shared/ui/Button';
import { RowShapes } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Loaded } from '../../shared/ask/Loaded';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import { openLink } from '../../platform/browser';
import * as sections from '../texts';
import { Warning, WarningRow } from './WarningRow';
import { warnings } from './warnings';

/**
 * Each entry has the shape that WarningRow draws, so the list can be handed on as it comes.
 */
const Warnings = record({ dataReports: list(Warning) });

/** The warnings that the member has received, and the rules that they are about. */
export default function ReportInfo() {
  const { averts, noAvert, accessRules } = useTexts(sections.ReportInfo);
  const { bottom } = useSafeAreaInsets();
  const deviceID = useDeviceId();
  // The device's id is both what the request is about and what it sends.
  const loaded = useLoaded({
    of: deviceID,
    path: '/app/users/userReportShow.php',
    fields: { deviceID },
    shape: Warnings,
    onLoaded({ dataReports }) {
      // The team has taken them back: the menu says so too.
      if (dataReports.length === 0) warnings.clear();
    },
  });

  // The sentence at the top depends on the list: without warnings it says so, and the button to
  // the rules stays either way. The bottom padding adds the device's own inset to 24, so the last
  // row clears the screen's edge.
  return (
    <Loaded of={loaded} skeleton={<RowShapes />}>
      {({ dataReports }) => (
        <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
          <Text size="message" center>
            {dataReports.length ? averts : noAvert}
          </Text>
          <Button
            kind="quiet"
            label={accessRules}
            onPress={() => void openLink(`${session.serverURL}/legal/termsOfUse.html`)}
          />
          {dataReports.map((warning) => (
            <WarningRow key={warning.id} warning={warning} />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({ page: { padding: 16 } });
