import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import { session } from '../../../shared/net/session';
import { record, text } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { showToast } from '../../../shared/ui/Toast';
import { Chips } from '../../shared/Choices';
import { FormSheet } from '../../shared/FormSheet';
import { actOn } from '../account';

const times = [
  ['10 minutes', 1],
  ['30 minutes', 2],
  ['1 heure', 3],
  ['6 heures', 4],
  ['1 jour', 5],
  ['1 semaine', 6],
  ['Définitif', 7],
] as const;

/** Takes a member's contents out of the feeds, without telling them. */
export default function ShadowBan(about: SheetProps<'modalAdminShadowBan'>) {
  const { account, change } = about;
  const { id, pseudo } = account;
  const [timeNb, setTimeNb] = useState(0);
  const [send] = useRequest(() =>
    actOn(about, {
      path: '/app/admin/users/userBan.php',
      fields: { shadowBan: 1, idUser: id, timeNb, level: 1 },
      shape: record({ until: text }),
      sheet: 'closesWhenDone',
      onDone({ until }) {
        const by = session.pseudoUserSession;
        const banShadow = { started: '1s', until, auto: false, banned_by: by };
        change({ isBannedShadow: true, banShadow });
      },
      told: ({ isBannedShadow, banShadow }) => isBannedShadow && banShadow,
    }),
  );
  return (
    <FormSheet
      title={`Shadowban ${pseudo}`}
      notice={`L'utilisateur ${pseudo} (ID : ${id}) sera shadowban, c'est à dire que ses contenus ne seront plus affichés dans les catégories à l'accueil pendant la durée determinée. Il ne sera pas au courant de ceci.`}
      button={`Shadowban ${pseudo}`}
      onSend={() => (timeNb ? void send() : showToast('Choisis une durée'))}
    >
      <Chips<number> of={times} chosen={timeNb} onChoose={setTimeNb} />
    </FormSheet>
  );
}
