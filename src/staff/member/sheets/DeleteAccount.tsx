import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { showToast } from '../../../shared/ui/Toast';
import { deletion } from '../../shared/deletion';
import { isGone } from '../../shared/steps';

export default function DeleteAccount(props: SheetProps<'modalAdminDeleteAccount'>) {
  const { account, onDeleted } = props;
  const { close } = useSheet();
  function onDone() {
    showToast('Compte supprimé avec succès', 'long');
    onDeleted();
  }
  const [send, busy] = useRequest(() => ({
    ...deletion('/app/auth/deleteAccount.php', { idUserToDelete: account.id }),
    sheet: 'closesWhenDone',
    onDone,
    onRefused(code) {
      if (!isGone(code)) return false;
      close();
      onDone();
      return true;
    },
    onFailed() {
      showToast("Une erreur s'est produite lors de la suppression du compte");
      return true;
    },
  }));
  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title="Supprimer un compte"
      text={`L'utilisateur ${account.pseudo} (ID : ${account.id}) verra son compte supprimé de Rozider. Es-tu sur ?`}
      action={{ label: 'Oui, Supprimer le compte', busy, onPress: () => void send() }}
      cancel={close}
      cancelLabel="Non"
    />
  );
}
