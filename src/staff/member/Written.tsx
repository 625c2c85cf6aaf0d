import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../shared/ask/useLoaded';
import { list, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Text } from '../../shared/ui/Text';
import { contentKey, StaffContent } from '../shared/content';
import { ContentQuote } from '../shared/ContentQuote';
import type { Account } from './records';

/** So many contents show how somebody writes. */
const few = 4;

/** What a member has written last. */
export function Written({ account: { id, pseudo } }: { account: Account }) {
  const { data } = useLoaded({
    path: '/app/admin/contents/contents.php',
    fields: { loadContentsProfile: 1, idUser: id, notLoadMsg: 1 },
    bare: true,
    shape: record({ dataContents: list(StaffContent), dataMessages: list(StaffContent) }),
  });
  const shown = data ? [...data.dataContents.slice(0, few), ...data.dataMessages] : [];
  if (!shown.length) return null;
  return (
    <View style={styles.written}>
      <View style={styles.heading}>
        <Text size="heading" role="heading" style={styles.fill}>
          Derniers contenus
        </Text>
        <Button
          small
          kind="quiet"
          label="Voir tout"
          onPress={() => pushScreen('UserContents', { idUser: id, pseudoUser: pseudo })}
        />
      </View>
      {shown.map((content) => (
        <ContentQuote key={contentKey(content)} item={content} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  written: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
