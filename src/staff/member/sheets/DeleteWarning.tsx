import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { tellDone, whenDecided } from '../../shared/DoneBar';
import { actOn } from '../account';

/** Takes a warning back. */
export default function DeleteWarning(props: SheetProps<'modalDeleteAvert'>) {
  const { account, change, idAvert } = props;
  const { close } = useSheet();
  const takeOut = () => change({ averts: account.averts.filter(({ id }) => id !== idAvert) });
  const [remove, busy] = useRequest(() =>
    actOn(props, {
      path: '/app/admin/users/userAvert.php',
      fields: { idAvert, idUser: account.id, userDeleteAvert: 1 },
      unread: true,
      sheet: 'closesWhenDone',
      onDone() {
        takeOut();
        tellDone('Avertissement supprimé');
      },
      onRefused: whenDecided(() => {
        takeOut();
        close();
      }),
      told: ({ averts }) => averts.every(({ id }) => id !== idAvert),
    }),
  );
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
