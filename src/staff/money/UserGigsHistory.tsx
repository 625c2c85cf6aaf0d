import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { StaffList } from '../shared/StaffList';
import { Movement, MovementRow } from './Movement';

/** What a member has won and spent. */
export default function UserGigsHistory({ route }: ScreenProps<'UserGigsHistory'>) {
  const { idUser, pseudoUser } = route.params;
  useHeader({ title: `Historique de ${pseudoUser}` });
  return (
    <StaffList
      path="/app/admin/economy/userGigs.php"
      fields={{ userGigsHistory: 1, choosedUser: idUser }}
      rows={[
        { title: 'Tout', rows: 'dataGigsHistoryUser' },
        { title: 'Gains', rows: 'dataGigsHistoryAdd' },
        { title: 'Pertes', rows: 'dataGigsHistoryLost' },
      ]}
      row={Movement}
      empty="Aucun mouvement"
    >
      {(movement) => <MovementRow {...movement} />}
    </StaffList>
  );
}
