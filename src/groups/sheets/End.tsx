import { StackActions } from '@react-navigation/native';
import { useRequest } from '../../shared/ask/useRequest';
import type { Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import type { SheetProps } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { dispatch } from '../../shared/state/store';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { quoted, useLanguage, useTexts } from '../../shared/words/texts';
import { GroupPicture } from '../GroupPicture';
import { GroupOptions } from '../texts';
import { actions, leftOf } from '../useGroup';

/**
 * Asks before the member's time in a group ends, and leads them out of its pages. Members leave; with
 * its owner the group goes.
 */
export default function End({ group }: SheetProps<'modalGroupEnd'>) {
  const words = useTexts(GroupOptions);
  const language = useLanguage();
  const main = useTexts(Main);
  const navigation = useNavigation();
  const { close, busy } = useSheet();
  const { id, id_user, icon, title } = group;
  const isOwner = isMe(id_user);
  const form = isOwner
    ? { path: '/app/contents/contentDelete.php', fields: { type: 'group', idContent: id } }
    : { path: actions, fields: { action: 'leaveGroup', idGroup: id } };
  const [send] = useRequest(() => ({
    ...form,
    async post(signal?: AbortSignal): Promise<Reply> {
      const arrival = leftOf(id);
      const reply = await postForm({ ...form, arrival, signal });
      if (reply.outcome !== 'refused') return reply;
      // Somebody else may have ended it meanwhile.
      const now = await postForm({ ...arrival.look, signal });
      return now.outcome === 'done' && now.data ? now : reply;
    },
    sheet: 'stays',
    onDone() {
      dispatch({ type: 'SET_GROUP', value: null });
      navigation.dispatch(StackActions.popToTop());
      showToast(isOwner ? words.deleted : words.left);
    },
  }));

  return (
    <DialogPanel
      danger={isOwner}
      head={<GroupPicture icon={icon} size={75} style={{ marginBottom: 14 }} />}
      title={`${isOwner ? words.deleteGrp : main.leave} ${quoted(title, language)}`}
      text={isOwner ? words.deleteGrpDesc : words.leaveDesc}
      action={{
        label: isOwner ? main.delete : main.leave,
        busy,
        onPress: () => void send(),
      }}
      cancel={close}
    />
  );
}
