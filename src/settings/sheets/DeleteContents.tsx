import { profileOutdated } from '../../shared/state/signals';
import type { WithOptions } from '../../content/options/openOptions';
import { takeAway } from '../../content/options/requests';
import { onceAmong } from '../../shared/ask/onceAmong';
import { useRequest } from '../../shared/ask/useRequest';
import { isMe, session } from '../../shared/net/session';
import { changed, id, number, record } from '../../shared/net/shapes';
import { useSheet } from '../../shared/open/openSheet';
import { ownProfile } from '../../shared/people/ownProfile';
import { knownContents } from '../../shared/state/contents';
import { isBy } from '../../shared/state/ids';
import type { DataContent } from '../../shared/state/records';
import { Main } from '../../shared/words/common';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { SettingsCat } from '../texts';
import type { SheetProps } from '../../shared/open/names';

/** A comment that was shown on belongs to whoever did that. */
function isOwn(content: DataContent): content is WithOptions {
  if ('idUserRepost' in content) return isMe(content.idUserRepost);
  return isBy(content, session.idUserSession);
}

/** A profile without contents: one that has had some has lost them since. */
const Emptied = changed(record({ id, nbContentsUser: number }), ({ id, nbContentsUser }) =>
  nbContentsUser === 0 ? [{ id }] : [],
);

/** All that the member has published goes at once. */
export default function DeleteContents({ onDeleted }: SheetProps<'modalDeleteAllContents'>) {
  const texts = useTexts(SettingsCat);
  const main = useTexts(Main);
  const { close } = useSheet();
  const [send, busy] = useRequest(() => ({
    ...onceAmong(
      { path: '/app/contents/contentDelete.php', fields: { type: 'allContents', idContent: 1 } },
      ownProfile(Emptied),
      () => true,
    ),
    sheet: 'closesWhenDone',
    onDone() {
      knownContents().filter(isOwn).forEach(takeAway);
      // It tells how many there are.
      profileOutdated.send();
      showToast(texts.deletedContents);
      onDeleted();
    },
  }));
  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteContents}
      text={texts.deleteContentsDesc}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
