import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';

/** Takes a warning back. */
export default function DeleteWarning(props: SheetProps<'modalDeleteAvert'>) {
  const { account, change, idAvert } = props;
  const [remove, busy] = useRequest(() => ({
    path: '/app/admin/users/userAvert.php',
    fields: { idAvert, idUser: account.id, userDeleteAvert: 1 },
    sheet: 'closesWhenDone',
    onDone() {
      change({ averts: account.averts.filter(({ id }) => id !== idAvert) });
      showToast('Avertissement supprimé');
    },
  }));
  return (
    <SheetPanel title="Action sur l'avertissement">
      <OptionRow
        danger
        icon="trash-can-outline"
        label="Supprimer l'avertissement"
        busy={busy}
        onPress={() => void remove()}
      />
    </SheetPanel>
  );
}
