import type { Read } from '../../shared/net/shapes';
import { id, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';

export const Movement = record({
  id,
  idUser: id,
  pseudoUser: text,
  profileImg: text,
  date: text,
  action: text,
  /** With its sign. */
  value: text,
});

/** Doro that a member has won or spent. */
export function MovementRow(movement: Read<typeof Movement>) {
  const { idUser, pseudoUser, profileImg, date, action, value } = movement;
  return (
    <CaseRow
      account={idUser}
      picture={profileImg || 'default.png'}
      pseudo={pseudoUser}
      note={{
        text: '',
        strong: `${value} Doro`,
        tone: value.startsWith('+') ? 'green' : 'danger',
      }}
      facts={[{ text: date }, { text: 'Objet : ', strong: action, tone: 'plain' }]}
    />
  );
}
