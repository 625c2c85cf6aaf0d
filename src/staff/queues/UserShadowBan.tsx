/*
 * Lists the accounts under a shadowban and lets staff act on the automatic ones. StaffList is
 * given the path, the fields and the shape of a row, and hands each row to the function below
 * together with `decide`. `auto` then shapes the case: an automatic ban names its author among the
 * facts and carries two small buttons, any other names it in the note and has no buttons. Lifting
 * a ban goes through `decide`, while banning for good only leads to the profile.
 */
import { flag, id, record, text, textOrNull } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { CaseRow } from '../shared/CaseRow';
import { isWatched } from '../shared/countries';
import { StaffList } from '../shared/StaffList';

/**
 * `id` is the row's own, `id_user` the account's. Cases go by the account, and it is the account
 * that is sent when a ban is lifted.
 */
const ShadowBan = record({
  id,
  id_user: id,
  profile_img: text,
  nom: text,
  pseudo: text,
  started: text,
  until: text,
  banned_by: text,
  country: text,
  auto: flag,
  reason: textOrNull,
});

/** Whose contents nobody else sees at the moment. */
export default function UserShadowBan() {
  return (
    <StaffList
      path="/app/admin/users/userShadowBan.php"
      fields={{ showUsers: 1 }}
      rows="dataUsers"
      row={ShadowBan}
      caseOf={(ban) => ban.id_user}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id_user: idUser, banned_by: by, ...ban }, decide) => {
        // '0' and 'Auto' both stand for a ban without a human author and give "Automatique" in
        // red, while 'zoe' gives "Par zoe". This only words the author: where it stands, and
        // whether there are buttons, hangs on `auto`.
        const isAutomatic = ['0', 'Auto'].includes(by);
        const author = isAutomatic
          ? ({ text: '', strong: 'Automatique', tone: 'danger' } as const)
          : { text: `Par ${by}` };
        // Entries of `facts` may be `false` where there is nothing to tell. Niger is ruled out
        // before `isWatched` is asked, so it gets no warning sign whatever that list holds.
        return (
          <CaseRow
            account={idUser}
            isRanked
            picture={ban.profile_img}
            name={ban.nom}
            pseudo={ban.pseudo}
            note={!ban.auto && author}
            facts={[
              [
                { text: `A commencé : ${ban.started}` },
                { text: 'Fin : ', strong: ban.until, tone: 'orange' },
              ],
              [
                ban.reason !== null && { text: '', strong: ban.reason, tone: 'plain' },
                ban.auto && author,
                ban.country !== 'Niger' &&
                  isWatched(ban.country) && { text: '⚠️ ', strong: ban.country, tone: 'orange' },
              ],
            ]}
            small={
              ban.auto
                ? [
                    {
                      label: 'Bannir',
                      tone: 'orange',
                      // Sends no decision from here: it opens the profile with `showBan` set.
                      onPress: () => pushScreen('UserProfile', { id: idUser, showBan: 1 }),
                    },
                    {
                      label: 'Lever le shadowban',
                      icon: 'close',
                      tone: 'quiet',
                      // The field must be called `idUser`, which is why `id_user` is renamed when
                      // the row is taken apart.
                      onPress: () =>
                        decide({
                          path: '/app/admin/users/userBan.php',
                          fields: { unshadowBan: 1, idUser },
                          done: "ShadowBan de l'utilisateur annulé",
                        }),
                    },
                  ]
                : []
            }
          />
        );
      }}
    </StaffList>
  );
}
