import { StyleSheet } from 'react-native';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL } from '../../shared/net/medias';
import { id, oneOf, record, text } from '../../shared/net/shapes';
import { Photo } from '../../shared/ui/Photo';
import { Touchable } from '../../shared/ui/Touchable';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const path = '/app/admin/games_events/davovidirActions.php';
const Candidacy = record({
  id_user: id,
  pseudo: text,
  profile_img: text,
  gender: oneOf(['H'], 'F'),
  speech: text,
});

/** Who wants to run for Miss or Mister. */
export default function MissMisterRequest() {
  return (
    <StaffList
      path={path}
      fields={{ action: 'showPage' }}
      rows="dataRequest"
      row={Candidacy}
      keyOf={(candidacy) => candidacy.id_user}
      empty="Pas de demandes d'intégration au Davovidir"
    >
      {({ id_user: idUser, pseudo, profile_img, gender, speech }, decide) => {
        const treat = (status: 0 | 1, done: string) =>
          decide({ path, fields: { action: 'setParticipation', status, idUser }, done });
        const photo = getMediaURL('users/avatars/', profile_img);
        return (
          <CaseRow
            account={idUser}
            picture={profile_img}
            pseudo={pseudo}
            note={{ text: '', strong: gender === 'H' ? '♂️  Homme' : '♀️  Femme', tone: 'plain' }}
            facts={[{ text: speech, tone: 'plain' }]}
            actions={[
              {
                label: 'Refuser',
                icon: 'close',
                tone: 'danger',
                onPress: () => treat(0, 'Demande refusée'),
              },
              {
                label: 'Accepter',
                icon: 'check',
                tone: 'green',
                onPress: () => treat(1, 'Demande accepté'),
              },
            ]}
          >
            <Touchable
              accessibilityLabel={`Agrandir la photo de ${pseudo}`}
              onPress={() => showPictures([photo])}
              style={styles.photo}
            >
              <Photo source={photo} style={styles.fill} />
            </Touchable>
          </CaseRow>
        );
      }}
    </StaffList>
  );
}

const styles = StyleSheet.create({
  photo: { height: 300, marginTop: 10, marginHorizontal: 16, borderRadius: 15, overflow: 'hidden' },
  fill: { flex: 1 },
});
