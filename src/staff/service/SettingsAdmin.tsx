import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { inTurn } from '../../shared/ask/inTurn';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { flag, record, there } from '../../shared/net/shapes';
import { CheckRow } from '../../shared/ui/CheckRow';
import { column } from '../../shared/ui/column';
import { SettingShapes } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';

const path = '/app/admin/utils/settingsAdmin.php';
const traces = {
  contentSeen: 'Vues sur les contenus',
  seenMsg: 'Vues en messages privées',
  lastActivity: 'Statut de dernière activité',
};
type Trace = keyof typeof traces;

const Page = record({
  dataStatus: there(record({ contentSeen: flag, seenMsg: flag, lastActivity: flag })),
});

/** What members see of a moderator who looks at their contents and messages. */
export default function SettingsAdmin() {
  const page = useLoaded({ path, fields: { loadHome: 1 }, bare: true, shape: Page });
  const [set] = useRequest((type: Trace, isShown: boolean) => {
    const show = (so: boolean) =>
      page.change(({ dataStatus }) => ({ dataStatus: { ...dataStatus, [type]: so } }));
    return inTurn(`trace ${type}`, {
      path,
      fields: { type, setValue: Number(isShown) },
      unread: true,
      now: () => show(isShown),
      undo: () => show(!isShown),
    });
  });
  return (
    <Loaded of={page} skeleton={<SettingShapes />}>
      {({ dataStatus }) => (
        <ScrollView contentContainerStyle={styles.page}>
          <Text color="quiet" center style={styles.hint}>
            Règle tes différents paramètres en tant que modérateur de la plateforme.
          </Text>
          {Object.entries(traces).map(([type, label]) => (
            <CheckRow
              key={type}
              kind="switch"
              label={label}
              checked={dataStatus[type as Trace]}
              onChange={(isShown) => void set(type as Trace, isShown)}
            />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { ...column, padding: 16 },
  hint: { paddingHorizontal: 24, paddingBottom: 16 },
});
