import { id, numberOrNull, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { CaseRow } from '../shared/CaseRow';
import { CasePhoto } from '../shared/Media';
import { StaffList } from '../shared/StaffList';

const path = '/app/admin/users/userVerifications.php';
const Identity = record({
  id_user: id,
  profile_img: text,
  pseudo: text,
  birthdate: orNull(record({ age: numberOrNull, int: text })),
  type: text,
  photoIdentity: text,
  adminPseudo: textOrNull,
  admin_message: textOrNull,
  info: textOrNull,
});

/** Photos by which members show who they are. */
export default function UserIdentityVerification() {
  return (
    <StaffList
      path={path}
      fields={{ type: 'showVerifications' }}
      rows="dataIdentity"
      row={Identity}
      keyOf={(identity) => `${identity.id_user} ${identity.photoIdentity}`}
      caseOf={(identity) => identity.id_user}
      empty="Pas de vérifications en attente pour le moment..."
    >
      {({ id_user: idUser, pseudo, birthdate, ...identity }, decide, { settle }) => {
        const treat = (status: 1 | -1 | 2, done: string, message = '0') => ({
          path,
          fields: { type: 'setVerification', status, idUser, message },
          done,
        });
        return (
          <CaseRow
            account={idUser}
            isRanked
            picture={identity.profile_img}
            pseudo={pseudo}
            note={
              birthdate?.age != null && { text: '', strong: `${birthdate.age} ans`, tone: 'plain' }
            }
            facts={[
              birthdate && { text: birthdate.int, tone: 'plain' },
              {
                text: 'Type demandé : ',
                strong: identity.type === 'card' ? "Carte d'identité" : 'Selfie visage',
                tone: 'plain',
              },
              identity.adminPseudo !== null && {
                text: 'Vérification demandé par : ',
                strong: identity.adminPseudo,
              },
              identity.admin_message !== null && {
                text: 'Raison de la vérification : ',
                strong: identity.admin_message,
                tone: 'teal',
              },
              identity.info !== null && {
                text: 'Info pour la modération : ',
                strong: identity.info,
                tone: 'orange',
              },
            ]}
            actions={[
              {
                label: 'Refuser',
                icon: 'close',
                tone: 'danger',
                onPress: () => decide(treat(-1, "L'identité de l'utilisateur a été refusée")),
              },
              {
                label: 'Redemander',
                icon: 'refresh',
                tone: 'teal',
                onPress: () =>
                  openSheet('modalAdminReAskVerificationIDD', {
                    title: 'Redemander une verification',
                    notice:
                      "L'utilisateur recevra une nouvelle vérification d'identité en lui précisant que la précédente a été refusée",
                    tone: 'teal',
                    button: 'Redemander la verification',
                    settle,
                    decision: (message) =>
                      treat(
                        2,
                        "L'identité de l'utilisateur a été refusée mais redemandée",
                        message,
                      ),
                  }),
              },
              {
                label: 'Accepter',
                icon: 'check',
                tone: 'green',
                onPress: () => decide(treat(1, "L'identité de l'utilisateur a été vérifiée")),
              },
            ]}
          >
            <CasePhoto
              folder="admin/identity_media/"
              file={identity.photoIdentity}
              pseudo={pseudo}
            />
          </CaseRow>
        );
      }}
    </StaffList>
  );
}
