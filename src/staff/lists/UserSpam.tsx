/*
 * Lists the members whose private messages have been blocked as spam, as userSpam.php gives them.
 * StaffList does the asking and reads each entry of dataUsers through the record below; the
 * function at the end turns one entry into a CaseRow, with the number of blocks, the latest one
 * and the message that was stopped.
 */
import { id, number, record, text, textOrNull } from '../../shared/net/shapes';
import { Text } from '../../shared/ui/Text';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

/**
 * until is the one field that may be null. The row then puts false where the "Termine" fact would
 * stand, so a block without an end shows its start alone.
 */
const Spammer = record({
  id,
  id_user: id,
  nom: text,
  pseudo: text,
  profile_img: text,
  blocked_number: number,
  blocked_time: text,
  until: textOrNull,
  msg_blocked: text,
});

/** Whom the service keeps from writing for a while. */
export default function UserSpam() {
  return (
    <StaffList
      path="/app/admin/users/userSpam.php"
      fields={{ action: 'showLastSpam' }}
      coded
      rows="dataUsers"
      row={Spammer}
      empty="Aucun utilisateur pour le moment"
      head={() => (
        <Text color="quiet" center style={{ paddingHorizontal: 16 }}>
          Les utilisateurs bloqués pour spam de messages privés s’affichent ici
        </Text>
      )}
    >
      {({ id_user: idUser, nom, pseudo, profile_img: picture, until, ...spam }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: '', strong: `Bloqué ${spam.blocked_number} fois`, tone: 'danger' }}
          facts={[
            [
              { text: 'Dernier bloquage : ', strong: spam.blocked_time, tone: 'green' },
              until !== null && { text: 'Termine : ', strong: until, tone: 'orange' },
            ],
            { text: spam.msg_blocked },
          ]}
        />
      )}
    </StaffList>
  );
}
