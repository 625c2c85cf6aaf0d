import { useUnsentText } from '../../../shared/media/unsent';
import { useRequest } from '../../../shared/ask/useRequest';
import { session } from '../../../shared/net/session';
import type { SheetProps } from '../../../shared/open/names';
import { Field } from '../../../shared/ui/Field';
import { showToast } from '../../../shared/ui/Toast';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';
import { actOn } from '../account';

/** Marks a member for the rest of the team, and says why. */
export default function Pin(about: SheetProps<'modalAdminTag'>) {
  const { account, change } = about;
  const [text, setText, forget] = useUnsentText(`tag ${account.id}`);
  const [send] = useRequest(() =>
    actOn(about, {
      path: '/app/admin/users/userProfile.php',
      fields: { setProfileInfos: 1, type: 'tag', value: text, idUser: account.id },
      sheet: 'closesWhenDone',
      onDone() {
        forget();
        const tagInfo = { pseudoUser: session.pseudoUserSession, tag: text, date: '1s' };
        change({ isTagged: true, tagInfo });
        tellDone('Compte taggé avec succès');
      },
      told: ({ isTagged, tagInfo }) => isTagged && tagInfo?.tag.trim() === text.trim(),
    }),
  );
  return (
    <FormSheet
      title={`Tagger ${account.pseudo}`}
      notice="Légende le tag afin d'expliquer pourquoi cet utilisateur est taggé"
      button="Tagger"
      onSend={() => (text.trim() ? void send() : showToast("Entre un tag pour l'utilisateur"))}
    >
      <Field multiline label="Raison de l'épingle..." value={text} onChangeText={setText} />
    </FormSheet>
  );
}
