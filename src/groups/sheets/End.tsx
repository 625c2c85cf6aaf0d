import { StackActions } from '@react-navigation/native';
import { useRequest } from '../../shared/ask/useRequest';
import type { Form, Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { navigationRef } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { dispatch } from '../../shared/state/store';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { GroupPicture } from '../GroupPicture';
import type { GroupInfo } from '../records';
import { leftOf } from '../useGroup';

interface EndProps extends Pick<Form, 'path' | 'fields'> {
  group: GroupInfo;
  /** What is done, as the button says it. */
  label: string;
  title: string;
  text: string;
  /** Said once it has happened. */
  done: string;
  danger?: boolean;
}

/** Asks before the member's time in a group ends, and leads them out of its pages. */
export function End({ group, label, title, text, done, danger, ...form }: EndProps) {
  const { close, busy } = useSheet();
  const [send] = useRequest(() => ({
    ...form,
    async post(signal?: AbortSignal): Promise<Reply> {
      const arrival = leftOf(group.id);
      const reply = await postForm({ ...form, arrival, signal });
      if (reply.outcome !== 'refused') return reply;
      // Somebody else may have ended it meanwhile.
      const now = await postForm({ ...arrival.look, signal });
      return now.outcome === 'done' && now.data ? now : reply;
    },
    sheet: 'stays',
    onDone() {
      dispatch({ type: 'SET_GROUP', value: null });
      navigationRef.dispatch(StackActions.popToTop());
      showToast(done);
    },
  }));

  return (
    <DialogPanel
      danger={danger}
      head={<GroupPicture icon={group.icon} size={75} style={{ marginBottom: 14 }} />}
      title={`${title} « ${group.title} »`}
      text={text}
      action={{ label, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
