import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';

/** Asks before a part of the service is opened or closed for everybody. */
export default function Switching({ what, to, onSend }: SheetProps<'modalAdminAvertServicing'>) {
  const { close, busy } = useSheet();
  return (
    <DialogPanel
      icon="information-outline"
      title="Modifier la valeur"
      text={`Veux-tu vraiment ${to ? 'activer' : 'désactiver'} ${what} ?`}
      danger={!to}
      action={{ label: 'Confirmer', busy, onPress: onSend }}
      cancel={close}
    />
  );
}
