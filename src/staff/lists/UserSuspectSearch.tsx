/*
 * Shows suspicious searches and suspicious messages as two sections of a single StaffList, filled
 * from one answer. Both kinds of entry pass through the same shape, so the key and the drawing
 * tell them apart by whether 'author' is in the row: content goes to ContentCard, a search to
 * CaseRow.
 */
import type { Read, Shape } from '../../shared/net/shapes';
import { id, numberOr, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { contentKey, StaffContent } from '../shared/content';
import { ContentCard } from '../shared/ContentCard';
import { StaffList } from '../shared/StaffList';

/**
 * adminSeen falls back to 1, so a search gets its "nouveau" mark only when the service really says
 * 0.
 */
const Search = record({
  id_user: id,
  nom: text,
  pseudo: text,
  profile_img: text,
  search: text,
  date: text,
  adminSeen: numberOr(1),
});
type Row = Read<typeof Search> | StaffContent;
/**
 * StaffContent is tried first; Search gets the value only when that gives null or undefined.
 */
const either: Shape<Row> = (value) => StaffContent(value) ?? Search(value);

/** Who has looked for what nobody should, or written it. */
export default function UserSuspectSearch() {
  return (
    <StaffList
      path="/app/admin/users/userSuspectSearchShow.php"
      rows={[
        { title: 'Recherches', rows: 'dataUsers' },
        { title: 'Messages', rows: 'dataMessages' },
      ]}
      row={either}
      keyOf={(row) =>
        'author' in row ? contentKey(row) : `${row.id_user} ${row.date} ${row.search}`
      }
      empty="Aucun propos suspect pour le moment"
    >
      {(row) =>
        'author' in row ? (
          <ContentCard item={row} />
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
