import { StyleSheet, View } from 'react-native';
import { flag, id, number, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Account } from './Account';

const path = '/app/admin/users/userProfileReview.php';
const Review = record({
  id,
  date: text,
  seen: flag,
  id_user: id,
  profile_img: text,
  nom: text,
  pseudo: text,
  id_else_user: id,
  profileImgElseUser: text,
  nomElseUser: text,
  pseudoElseUser: text,
  note: number,
  comment: text,
  anonymous: flag,
});

/** How members have rated each other's profiles: the bad marks, or all that one member has given. */
export default function UserProfileReview({ route }: ScreenProps<'UserProfileReview'>) {
  const idUser = route.params?.idUser ?? null;
  useHeader({ title: idUser ? 'Notes de profils' : 'Mauvaises notes de profil' });
  return (
    <StaffList
      path={path}
      fields={{ idUser: idUser ?? 'null' }}
      rows="dataUsers"
      row={Review}
      empty="Aucune note"
    >
      {({ id: idReview, note, comment, ...review }, decide) => (
        <CaseRow
          account={review.id_user}
          picture={review.profile_img}
          name={review.nom}
          pseudo={review.pseudo}
          note={{ text: review.date, strong: review.seen ? undefined : ' · nouveau' }}
          facts={[
            { text: 'Note : ', strong: `${note} / 10`, tone: note < 5 ? 'danger' : 'green' },
            comment !== '' && {
              text: review.anonymous ? `(Anonyme) ${comment}` : comment,
              tone: 'plain',
            },
          ]}
          small={[
            {
              label: 'Supprimer la note',
              icon: 'close',
              tone: 'quiet',
              onPress: () =>
                decide({ path, fields: { idReview, type: 'deleteReview' }, done: 'Note supprimé' }),
            },
          ]}
        >
          <View style={styles.rated}>
            <Icon name="arrow-right" size={18} color="quiet" />
            <View style={styles.fill}>
              <Account
                id={review.id_else_user}
                nom={review.nomElseUser}
                pseudo={review.pseudoElseUser}
                profile_img={review.profileImgElseUser}
              />
            </View>
          </View>
        </CaseRow>
      )}
    </StaffList>
  );
}

const styles = StyleSheet.create({
  rated: { ...inRow(8), marginTop: 4, marginLeft: 78, marginRight: 16 },
  fill: { flex: 1 },
});
