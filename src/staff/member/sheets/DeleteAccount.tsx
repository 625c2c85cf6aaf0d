import { useRequest } from '../../../shared/ask/useRequest';
import { postForm } from '../../../shared/net/requests';
import { id, record } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { showToast } from '../../../shared/ui/Toast';
import { isGone } from '../../shared/useDecisions';

/** The service gives staff a key of their own for it, which is kept nowhere. */
async function deleteAccount(idUserToDelete: string, signal?: AbortSignal) {
  const key = await postForm({
    path: '/app/admin/social/messages.php',
    fields: { getToken: 1 },
    shape: record({ adminTOKEN: id }),
    signal,
  });
  if (key.outcome !== 'done') return key;
  return postForm({
    path: '/app/auth/deleteAccount.php',
    fields: { idUserToDelete, ADMIN_DELETE_SECRET_KEY: key.data.adminTOKEN },
    signal,
  });
}

export default function DeleteAccount(props: SheetProps<'modalAdminDeleteAccount'>) {
  const { account, onDeleted } = props;
  const { close } = useSheet();
  function onDone() {
    showToast('Compte supprimé avec succès', 'long');
    onDeleted();
  }
  const [send, busy] = useRequest(() => ({
    path: '/app/auth/deleteAccount.php',
    post: (signal) => deleteAccount(account.id, signal),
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
