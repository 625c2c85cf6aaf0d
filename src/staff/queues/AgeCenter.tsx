import { isMe } from '../../shared/net/session';
import { id, number, numberOrNull, record, text } from '../../shared/net/shapes';
import type { Fact } from '../shared/CaseRow';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import type { Step } from '../shared/steps';
import { photoWaits, step } from '../shared/steps';

const Age = record({
  index: id,
  idUser: id,
  pseudo: text,
  profile_img: text,
  date: text,
  type: text,
  old_age: number,
  /** The age that the account has now, in years. */
  birthdate: numberOrNull,
  /** The age that was tried. */
  age: number,
});

/** The account is held until its card has come; one that is there already will do. */
const askForCard =
  (idUser: string): Step =>
  async (signal) => {
    const reply = await step({
      path: '/app/admin/users/userVerifications.php',
      fields: {
        idUser,
        type: 'askVerification',
        message: "Merci d'envoyer ta carte d'identité que nous puissions vérifier ton âge",
      },
      unread: true,
    })(signal);
    const isThere = reply.outcome === 'refused' && reply.code === photoWaits;
    return isThere ? { outcome: 'done', data: null } : reply;
  };

/** Members who have changed their age, or tried to. */
export default function AgeCenter() {
  return (
    <StaffList
      path="/app/admin/users/ageCenterShow.php"
      fields={{ loadHome: 1 }}
      rows="dataUsers"
      row={Age}
      keyOf={({ index }) => index}
      caseOf={({ idUser }) => idUser}
      empty="Pas d'âge à vérifier pour le moment"
    >
      {({ idUser, type, birthdate, ...change }, decide, { waits }) => {
        const treat = (status: 0 | 1) => ({
          path: '/app/admin/users/ageCenterActions.php',
          fields: { treatAge: 1, status, idUser, type },
        });
        const ageNow = birthdate === null ? 'Non défini' : `${birthdate} ans`;
        const facts: Record<string, Fact[]> = {
          last_birthdate: [
            {
              text: `a changé son âge de ${change.old_age} ans à `,
              strong: ageNow,
              tone: 'orange',
            },
          ],
          error: [
            { text: 'a essayé de définir son âge sur ', strong: `${change.age} ans` },
            { text: 'Age actuel : ', strong: ageNow },
          ],
        };
        return (
          <CaseRow
            account={idUser}
            isRanked
            enlarges
            picture={change.profile_img}
            pseudo={change.pseudo}
            note={{ text: change.date }}
            facts={facts[type]}
            actions={[
              // It would close their own account.
              !isMe(idUser) && {
                label: 'Vérification IDD',
                icon: 'card-account-details-outline',
                tone: 'danger',
                onPress: () =>
                  decide({
                    ...treat(0),
                    before: [waits, askForCard(idUser)],
                    done: 'Demande de vérification envoyé !',
                  }),
              },
              {
                label: 'OK',
                icon: 'check',
                tone: 'green',
                onPress: () => decide({ ...treat(1), done: 'Age validé' }),
              },
            ]}
          />
        );
      }}
    </StaffList>
  );
}
