import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { inRows } from '../../shared/lists/wholeList';
import type { MediaFolder } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, id, list, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { StateView } from '../../shared/ui/StateView';
import { Media } from '../shared/Media';
import { StaffList } from '../shared/StaffList';
import { Who } from '../shared/Who';

const polls = 'contents/polls/polls_media/';
const comments = 'contents/comments/comments_media/';
const answers = 'contents/replies/answers_media/';

/** Where each kind has its pictures; videos name their own folder. */
const kinds: Partial<Record<string, readonly [label: string, folder: MediaFolder]>> = {
  group: ['Groupe', 'contents/groups/groups_media/'],
  poll_comment: ['Commentaire sondage', comments],
  poll_photo_comment: ['Commentaire duel photos', comments],
  opinion_comment: ['Commentaire publication', comments],
  poll_reply: ['Réponse sondage', answers],
  poll_photos_reply: ['Réponse duel photo', answers],
  opinion_reply: ['Réponse publication', answers],
  poll: ['Sondage', polls],
  poll_photo: ['Duel photo', 'contents/polls_photos/poll_photos_media/'],
  opinion: ['Publication', polls],
  content_video: ['Vidéo contenu', polls],
};

const Shown = record({ id, typeContent: text, media: text, dateFR: text });
type Shown = Read<typeof Shown>;
/** Two a row. */
const Pair = record({ id, pair: list(Shown) });
const inPairs = changed(list(Shown), (medias) =>
  inRows(medias, 2).map((pair) => ({ id: pair[0]!.id, pair })),
);

/** All pictures and videos of one member. */
export default function UserContentMedias({ route }: ScreenProps<'UserContentMedias'>) {
  const { idUser, pseudoUser, profileImgUser, nameUser } = route.params;
  useHeader({ title: `Médias de ${pseudoUser}` });
  if (settings.superAdminUsers.includes(idUser) && !isMe(idUser)) {
    return (
      <StateView icon="lock-outline" title="Ces médias ne sont visibles que par leur auteur" />
    );
  }
  return (
    <StaffList
      path="/app/admin/users/userContentsMedias.php"
      fields={{ loadContents: 1, idUser }}
      rows={[
        { title: 'Tout', rows: 'dataContentsAll' },
        { title: 'Contenus', rows: 'dataContentsContents' },
        { title: 'Groupes', rows: 'dataContentsGroups' },
      ]}
      row={Pair}
      all={inPairs}
      empty="Aucun média dans cette catégorie"
      head={() => (
        <Who picture={profileImgUser} name={nameUser} pseudo={pseudoUser}>
          {null}
        </Who>
      )}
    >
      {({ pair }) => (
        <View style={styles.row}>
          {pair.map((shown) => (
            <Tile key={shown.id} {...shown} />
          ))}
        </View>
      )}
    </StaffList>
  );
}

function Tile({ typeContent, media, dateFR }: Shown) {
  const [label, folder] = kinds[typeContent] ?? ['Inconnu', polls];
  return (
    <Media
      folder={folder}
      file={media}
      label={`${label}, ${dateFR}`}
      caption={`${label} · ${dateFR}`}
      style={styles.tile}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, paddingTop: 5, paddingHorizontal: 16 },
  tile: { flex: 1 },
});
