import { useUnsentText } from '../../../shared/media/unsent';
import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import { session } from '../../../shared/net/session';
import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { Field } from '../../../shared/ui/Field';
import { Chips } from '../../shared/Choices';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';
import { photoWaits } from '../../shared/steps';
import { actOn } from '../account';

const kinds = [
  ["Carte d'identité", 'card'],
  ['Selfie', 'selfie'],
] as const;

/** Holds an account until its member has shown who they are. */
export default function AskIdentity(props: SheetProps<'modalAdminAskVerification'>) {
  const { account, change } = props;
  const { id, pseudo } = account;
  const [typeVerif, setType] = useState<'card' | 'selfie'>('card');
  const [message, setMessage, forgetMessage] = useUnsentText(`identity of ${id}`);
  const [note, setNote, forgetNote] = useUnsentText(`note on ${id}`);
  const [isWaiting, setWaiting] = useState(false);
  const navigation = useNavigation();
  const [send] = useRequest(() =>
    actOn(props, {
      path: '/app/admin/users/userVerifications.php',
      fields: {
        idUser: id,
        type: 'askVerification',
        message: message || 0,
        messageModeration: note || 0,
        typeVerif,
      },
      unread: true,
      sheet: 'closesWhenDone',
      onRefused(code) {
        setWaiting(code === photoWaits);
        return code === photoWaits;
      },
      onDone() {
        forgetMessage();
        forgetNote();
        change({
          isUserVerification: true,
          verificationReason: message || null,
          verificationMessage: note || null,
          userVerifiedBy: session.pseudoUserSession,
          typeVerif: typeVerif === 'card' ? 'carte IDD' : 'selfie',
          verificationStatus: 'demandé',
        });
        tellDone("Une demande de vérification d'identité a été envoyée");
      },
      told: (now) => now.isUserVerification && !account.isUserVerification,
    }),
  );
  if (isWaiting) {
    return (
      <FormSheet
        title={`${pseudo} a déjà envoyé sa photo`}
        notice="Elle attend d'être vérifiée : en demander une autre la jetterait."
        button="Voir les vérifications"
        icon="card-account-details-outline"
        onSend={() => navigation.replace('UserIdentityVerification')}
      />
    );
  }
  return (
    <FormSheet
      title={`Demander une vérification à ${pseudo}`}
      notice={`L'utilisateur ${pseudo} (ID : ${id}) aura son compte bloqué et un justificatif d'identité lui sera demandé pour débloquer son compte.`}
      button="Demander la vérification"
      onSend={() => void send()}
    >
      <Chips<'card' | 'selfie'> of={kinds} chosen={typeVerif} onChoose={setType} />
      <Field
        label="Raison pour l'utilisateur (optionnel)"
        value={message}
        onChangeText={setMessage}
      />
      <Field label="Raison pour la modération (optionnel)" value={note} onChangeText={setNote} />
    </FormSheet>
  );
}
