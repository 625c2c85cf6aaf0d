import { id, record, text } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const path = '/app/admin/users/userBanContest.php';
const Appeal = record({
  id_user: id,
  profile_img: text,
  pseudo: text,
  bannedReason: text,
  reason: text,
});

/** What banned members have answered to their ban. */
export default function UserBanContestAdmin() {
  return (
    <StaffList
      path={path}
      fields={{ type: 'loadPage' }}
      rows="dataBanContest"
      row={Appeal}
      keyOf={(appeal) => `${appeal.id_user} ${appeal.reason}`}
      caseOf={(appeal) => appeal.id_user}
      empty="Pas de demande de unban"
    >
      {({ id_user: idUser, profile_img, pseudo, bannedReason, reason }, decide, { settle }) => {
        const treat = (status: 1 | 2 | 3, done: string, message = '0') => ({
          path,
          fields: { type: 'treatBanContest', status, idUser, message },
          done,
        });
        return (
          <CaseRow
            account={idUser}
            isRanked
            picture={profile_img}
            pseudo={pseudo}
            facts={[
              { text: 'Banni : ', strong: bannedReason, tone: 'danger' },
              { text: `Demande : ${reason}`, tone: 'plain' },
            ]}
            actions={[
              {
                label: 'Débannir',
                icon: 'check',
                tone: 'green',
                onPress: () => decide(treat(1, "Demande accepté. L'utilisateur a été débanni")),
              },
              {
                label: 'Debannir & demande vérif',
                tone: 'teal',
                onPress: () => decide(treat(3, "Demande de vérification d'identité demandé")),
              },
              {
                label: 'Refuser...',
                icon: 'close',
                tone: 'danger',
                onPress: () =>
                  openSheet('modalAdminRefuseUnban', {
                    title: 'Refuser la demande',
                    notice:
                      "L'utilisateur verra sa demande de deban refusée, il ne pourra plus effectuer de nouvelles demandes et sera banni définitivement.",
                    tone: 'danger',
                    button: 'Refuser la demande de deban',
                    decision: (message) => treat(2, 'Demande refusée', message),
                    settle,
                  }),
              },
            ]}
          />
        );
      }}
    </StaffList>
  );
}
