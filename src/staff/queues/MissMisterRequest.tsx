import { id, oneOf, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { CasePhoto } from '../shared/Media';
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
      coded
      rows="dataRequest"
      row={Candidacy}
      keyOf={(candidacy) => candidacy.id_user}
      empty="Pas de demandes d'intégration au Davovidir"
    >
      {({ id_user: idUser, pseudo, profile_img, gender, speech }, decide) => {
        const treat = (status: 0 | 1, done: string) =>
          decide({ path, fields: { action: 'setParticipation', status, idUser }, done });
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
            <CasePhoto folder="users/avatars/" file={profile_img} pseudo={pseudo} />
          </CaseRow>
        );
      }}
    </StaffList>
  );
}
