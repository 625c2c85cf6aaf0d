import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { useHeader } from '../../shared/stack/useHeader';
import { Chip } from '../../shared/ui/Chip';
import { contentKey, StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { StaffList } from '../shared/StaffList';

const kinds = [
  ['Sondages', 'poll', 'Sondages de'],
  ['Sondages photos', 'poll_photos', 'Sondages photos de'],
  ['Publications', 'likeornot', 'Publications de'],
  ['Questions posés', 'question_received', 'Questions posés par'],
  ['Commentaires', 'comments', 'Commentaires de'],
  ['Réponses', 'replys', 'Réponses de'],
] as const;

/** All that one member has written. */
export default function UserContents({ route }: ScreenProps<'UserContents'>) {
  const { idUser, pseudoUser } = route.params;
  useHeader({ title: `Contenus de ${pseudoUser}` });
  return (
    <StaffList
      path="/app/admin/contents/contents.php"
      fields={{ loadContentsProfile: 1, idUser }}
      rows="dataContents"
      row={StaffContent}
      keyOf={contentKey}
      empty="Aucun contenu"
      head={() => (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.kinds}
        >
          {kinds.map(([label, typeContent, title]) => (
            <Chip
              key={label}
              label={label}
              onPress={() =>
                pushScreen('ContentsMultiple', {
                  getUserContent: 1,
                  idUser,
                  typeContent,
                  title: `${title} ${pseudoUser}`,
                })
              }
            />
          ))}
        </ScrollView>
      )}
    >
      {(content) => <ContentCard item={content} />}
    </StaffList>
  );
}

const styles = StyleSheet.create({ kinds: { gap: 6, paddingVertical: 10, paddingHorizontal: 16 } });
