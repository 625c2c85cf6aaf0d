import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { StatusChoice } from '../options/StatusChoice';
import { changeGroup, useGroupInfo } from '../state';
import { GroupOptions } from '../texts';
import { actions, seenInGroup } from '../useGroup';

/** Opens a group for everybody, or lets its moderators answer each request. */
export default function Status({ idGroup }: SheetProps<'modalGroupStatus'>) {
  const words = useTexts(GroupOptions);
  const { close, busy } = useSheet();
  const isClosed = useGroupInfo(idGroup)?.status ?? false;
  const [set] = useRequest((status: boolean) => ({
    path: actions,
    fields: { action: 'setStatus', idGroup, value: Number(status) },
    arrival: seenInGroup(idGroup, (now) => now.status === status),
    sheet: 'closesWhenDone',
    onDone() {
      changeGroup(idGroup, () => ({ status }));
      showToast(`${words.groupStatus} : ${status ? words.onRequest : words.opened}`);
    },
  }));

  return (
    <SheetPanel title={words.groupStatus} text={words.groupStatusDesc}>
      <StatusChoice
        isClosed={isClosed}
        busy={busy}
        onChoose={(status) => (status === isClosed ? close() : void set(status))}
      />
    </SheetPanel>
  );
}
