import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { contentKey, StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { StaffList } from '../shared/StaffList';
import { Search } from './Search';
import type { Way } from './Ways';
import { Ways } from './Ways';

const several = (title: string, typeContent: string) => () =>
  pushScreen('ContentsMultiple', { title, typeContent });
const kind =
  (typeContent: 'poll' | 'poll_photos' | 'likeornot', title: string, titleFR: string) => () =>
    pushScreen('ContentsSpecific', { typeContent, title, titleFR });

const ways: Way[] = [
  [
    'account-multiple-outline',
    'Sondages à valider (Sondages en duo)',
    several('Sondages à valider', 'loadPollsDuo'),
  ],
  ['alert-outline', 'Contenus suspects', () => pushScreen('ContentsSuspicious')],
  ['poll', 'Gerer les sondages', kind('poll', 'Gerer les sondages', 'Sondages')],
  [
    'image-multiple-outline',
    'Gerer les sondages photos',
    kind('poll_photos', 'Gerer les sondages photos', 'Sondages photos'),
  ],
  ['help-circle-outline', 'Gerer les questions', several('Dernières questions', 'questions')],
  [
    'text-box-outline',
    'Gerer les publications',
    kind('likeornot', 'Gerer les publications', 'Publications'),
  ],
  ['access-point', 'Voir les derniers lives', several('Derniers lives', 'lives')],
];

/** Where staff look for what members write. */
export default function Contents() {
  const [page, setPage] = useState(0);
  return (
    <View style={styles.page}>
      <PageTabs
        tabs={[{ title: 'Accueil' }, { title: 'Derniers contenus' }]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <Search label="Rechercher (ID, question, commentaires, réponses...)">
          <Ways to={ways} />
        </Search>
        <StaffList
          path="/app/admin/contents/contents.php"
          fields={{ loadMainPage: 1 }}
          rows="dataLastContents"
          row={StaffContent}
          keyOf={contentKey}
          empty="Aucun contenu"
          head={() => (
            <Button
              small
              kind="second"
              label="Derniers contenus étrangers"
              onPress={several('Derniers contenus étrangers', 'loadStrangerContents')}
              style={styles.foreign}
            />
          )}
        >
          {(content) => <ContentCard item={content} />}
        </StaffList>
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  foreign: { alignSelf: 'center', marginVertical: 8 },
});
