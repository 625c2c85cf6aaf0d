import type { Read, Shape } from '../../shared/net/shapes';
import { id, numberOr, record, text, there } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Search = record({
  id_user: id,
  nom: text,
  pseudo: text,
  profile_img: text,
  search: text,
  date: text,
  adminSeen: numberOr(1),
});
const Message = record({
  id,
  id_user: id,
  pseudoUser: there(text),
  profileImg: text,
  pseudoElseUser: text,
  message: text,
  date: text,
});
type Row = Read<typeof Search> | Read<typeof Message>;
const either: Shape<Row> = (value) => Message(value) ?? Search(value);

/** Who has looked for what nobody should, or written it. */
export default function UserSuspectSearch() {
  return (
    <StaffList
      path="/app/admin/users/userSuspectSearchShow.php"
      rows={[
        { title: 'Recherches', rows: 'dataUsers' },
        { title: 'Messages', rows: 'dataMessages', mayMiss: true },
      ]}
      row={either}
      keyOf={(row) => ('pseudoUser' in row ? row.id : `${row.id_user} ${row.date} ${row.search}`)}
      empty="Aucun propos suspect pour le moment"
    >
      {(row) =>
        'pseudoUser' in row ? (
          <CaseRow
            account={row.id_user}
            picture={row.profileImg}
            pseudo={row.pseudoUser}
            note={{ text: row.date }}
            facts={[
              { text: 'À ', strong: `@${row.pseudoElseUser}` },
              { text: row.message, tone: 'plain' },
            ]}
          />
        ) : (
          <CaseRow
            account={row.id_user}
            picture={row.profile_img}
            name={row.nom}
            pseudo={row.pseudo}
            note={{ text: row.date, strong: row.adminSeen === 0 ? ' · nouveau' : undefined }}
            facts={[{ text: 'Recherche : ', strong: row.search, tone: 'orange' }]}
          />
        )
      }
    </StaffList>
  );
}
