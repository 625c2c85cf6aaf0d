import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import { number, record } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { Field } from '../../../shared/ui/Field';
import { Text } from '../../../shared/ui/Text';
import { Chips } from '../../shared/Choices';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';
import { once } from '../../shared/steps';
import { catchUp, useAccount } from '../account';

const actions = [
  ['- Retirer', 3],
  ['Définir', 2],
  ['+ Ajouter', 1],
] as const;

/** Gives a member Doro, takes some, or sets how many they have. */
export default function Gigs(props: SheetProps<'modalAdminGigs'>) {
  const about = useAccount(props);
  const { account, change } = about;
  const { pseudo, gigs } = account;
  const [action, setAction] = useState(0);
  const [amount, setAmount] = useState('');
  const isWhole = /^\d+$/.test(amount);
  const whole = Number(amount);
  const next = [null, gigs + whole, whole, gigs - whole][action];
  const [send] = useRequest(() =>
    once({
      path: '/app/admin/economy/userGigs.php',
      fields: { userGigs: amount, actionType: action, idUser: account.id },
      shape: record({ currentUserGigs: number }),
      sheet: 'closesWhenDone',
      onDone({ currentUserGigs }) {
        tellDone(`${pseudo} possède désormais ${currentUserGigs} Doro`);
        change({ gigs: currentUserGigs });
      },
      onFailed: () => void catchUp(about),
    }),
  );
  return (
    <FormSheet
      title="Gerer les gigs"
      right={<Text weight="bold">{`${gigs} Doro`}</Text>}
      button="Confirmer"
      disabled={!action || !isWhole}
      onSend={() => void send()}
    >
      <Chips<number> of={actions} chosen={action} onChoose={setAction} />
      <Field
        autoFocus
        label="Entre la somme"
        inputMode="numeric"
        value={amount}
        // Copied from where it stands, it has blanks between its digits.
        onChangeText={(typed) => setAmount(typed.replace(/\s/g, ''))}
      />
      {next != null && isWhole && (
        <Text center>{`${pseudo} possèdera désormais ${next} Doro`}</Text>
      )}
    </FormSheet>
  );
}
