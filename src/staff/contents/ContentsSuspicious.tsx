import { StyleSheet, View } from 'react-native';
import { openSheet } from '../../shared/open/openSheet';
import { ActionButton } from '../shared/Actions';
import { FactText } from '../shared/CaseRow';
import { contentKey, StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { StaffList } from '../shared/StaffList';

/** What a suspect word keeps out of the feeds until somebody has looked. */
export default function ContentsSuspicious() {
  return (
    <StaffList
      path="/app/admin/contents/contents.php"
      fields={{ showSuspiciousContents: 1 }}
      rows="dataContents"
      row={StaffContent}
      keyOf={contentKey}
      empty="Plus rien à traiter. Bon travail !"
    >
      {(content, decide, { settle, waits }) => {
        const { id: idContent, kind: typeContent, author } = content;
        return (
          <View style={styles.row}>
            <View style={styles.inside}>
              <FactText text="Mot suspect : " strong={content.suspectWord ?? ''} tone="danger" />
            </View>
            <ContentCard item={content} />
            <View style={[styles.inside, styles.actions]}>
              <ActionButton
                label="Actions..."
                icon="gavel"
                tone="orange"
                onPress={() =>
                  openSheet('modalOptionsContentSuspicious', {
                    content,
                    decide,
                    waits,
                    onDeleted: settle,
                  })
                }
              />
              <ActionButton
                label="Accepter"
                icon="check"
                tone="teal"
                onPress={() =>
                  decide({
                    path: '/app/admin/contents/contentsActions.php',
                    fields: {
                      type: 'hideContent',
                      idContent,
                      typeContent,
                      hidden: 0,
                      idUser: author.id,
                    },
                    done: 'Contenu accepté, il apparaît désormais dans le fil',
                  })
                }
              />
            </View>
          </View>
        );
      }}
    </StaffList>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8 },
  inside: { marginHorizontal: 16 },
  actions: { flexDirection: 'row', gap: 6 },
});
