import { useState } from 'react';
import { useRequest } from '../../shared/ask/useRequest';
import { isMe } from '../../shared/net/session';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { OptionRow } from '../../shared/ui/OptionRow';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { tellDone } from '../shared/DoneBar';
import { FormSheet } from '../shared/FormSheet';
import { Account } from './Account';

const permissions: readonly [value: number, label: string, icon: IconName][] = [
  [4, 'Certification', 'check-decagram'],
  [1, 'Modérateur', 'shield-outline'],
  [2, 'Admin', 'shield-lock-outline'],
  [3, 'Fondateur', 'shield-crown-outline'],
];

/** Makes somebody one of the staff, or certifies their account. */
export default function GivePermission({
  member,
  onDone,
}: SheetProps<'modalOptionsPermissionsStatus'>) {
  const { busy } = useSheet();
  const [chosen, setChosen] = useState(-1);
  const [send] = useRequest(() => ({
    path: '/app/admin/users/userPermissions.php',
    fields: { setPermission: 1, value: chosen, idElseUser: member.id },
    toast: 'long',
    sheet: 'closesWhenDone',
    onDone() {
      tellDone(`ID ${member.id} défini avec succès de la modération`);
      onDone();
    },
  }));
  return (
    <FormSheet
      title="Statut de l'utilisateur"
      button="Confirmer"
      disabled={chosen < 0}
      onSend={() => void send()}
    >
      <Account {...member} />
      {permissions.map(([value, label, icon]) => (
        <OptionRow
          key={value}
          icon={icon}
          label={label}
          checked={value === chosen}
          // Nobody changes their own role: it might be the last of its kind.
          disabled={busy || (value < 4 && isMe(member.id))}
          onPress={() => setChosen(value)}
        />
      ))}
    </FormSheet>
  );
}
