import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';

/** A third warning: is it enough? */
export default function AfterWarning({ account, change }: SheetProps<'modalAdminBanAsk'>) {
  const { close, replace } = useSheet();
  return (
    <DialogPanel
      danger
      icon="information-outline"
      title="Utilisateur averti avec succès"
      text={`${account.pseudo} dispose désormais de 3 avertissements. Faut-il le bannir ?`}
      action={{
        label: 'Oui, bannir',
        onPress: () => replace('modalAdminBan', { account, change }),
      }}
      cancel={close}
      cancelLabel="Non"
    />
  );
}
