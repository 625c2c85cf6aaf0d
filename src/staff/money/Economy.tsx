import { id, record, text, textOrNull } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Takings } from './Takings';

const path = '/app/admin/economy/paymentsHistory.php';
const Payment = record({
  id,
  id_user: id,
  profile_img: text,
  nom: text,
  pseudo: text,
  date: text,
  type: text,
  platform: text,
  price: text,
  offered_to: textOrNull,
  orderID: textOrNull,
});

/** What members have paid with money. */
export default function Economy() {
  return (
    <StaffList
      path={path}
      fields={{ showLastPayments: 1 }}
      coded
      rows="dataUsers"
      row={Payment}
      empty="Aucun paiement"
      head={() => <Takings />}
    >
      {({ id: deletePayment, nom, pseudo, profile_img: picture, ...payment }, decide) => (
        <CaseRow
          account={payment.id_user}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: payment.date }}
          facts={[
            [
              { text: 'Achat de ', strong: payment.type, tone: 'plain' },
              { text: `sur ${payment.platform}` },
              { text: 'pour ', strong: `${payment.price}€`, tone: 'orange' },
            ],
            payment.offered_to !== null && {
              text: 'Offert à userID = ',
              strong: payment.offered_to,
              tone: 'green',
            },
            payment.orderID !== null && { text: payment.orderID, selectable: true },
          ]}
          small={[
            {
              label: 'Supprimer le paiement',
              icon: 'close',
              tone: 'quiet',
              onPress: () =>
                decide({
                  path,
                  fields: { deletePayment },
                  asks: {
                    title: 'Supprimer ce paiement ?',
                    text: `${payment.price}€ de ${pseudo} ne compteront plus dans les revenus.`,
                    button: 'Supprimer',
                  },
                  done: 'Paiement supprimé',
                }),
            },
          ]}
        />
      )}
    </StaffList>
  );
}
