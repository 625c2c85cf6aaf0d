import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';

export default function AskToWarn({ idUserContent: id }: SheetProps<'modalAdminAvertAsk'>) {
  const { close } = useSheet();
  const navigation = useNavigation();
  return (
    <DialogPanel
      icon="information-outline"
      title="Contenu supprimé avec succès !"
      text="Veux-tu mettre un avertissement à l'utilisateur ?"
      action={{
        label: 'Oui, avertir',
        onPress: () => navigation.replace('UserProfile', { id, showAvert: 1 }),
      }}
      cancel={close}
      cancelLabel="Non"
    />
  );
}
