import { flip } from '../../shared/ask/flip';
import { useRequest } from '../../shared/ask/useRequest';
import { flag } from '../../shared/net/shapes';
import { askSettings } from '../../shared/people/ownSettings';
import { useSheet } from '../../shared/open/openSheet';
import { dispatch } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { useTexts } from '../../shared/words/texts';
import { SettingsCat } from '../texts';
import type { SheetProps } from '../../shared/open/names';

/** Opens the account to everybody, or to those whom the member accepts. */
export default function PrivateAccount({
  isPrivate,
  onChanged,
}: SheetProps<'modalConfirmPrivateSetAccount'>) {
  const texts = useTexts(SettingsCat);
  const { confirm } = useTexts(Main);
  const { close } = useSheet();
  const [send, busy] = useRequest(() =>
    flip({
      path: '/app/users/userParams.php',
      fields: { type: 'privateAccount', value: Number(!isPrivate), fromSettings: 1 },
      files: {},
      to: !isPrivate,
      stands: askSettings({ userPrivate: flag }, ({ userPrivate }) => userPrivate),
      sheet: 'closesWhenDone',
      onDone() {
        dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'private', newValue: !isPrivate } });
        onChanged();
      },
    }),
  );
  return (
    <DialogPanel
      icon={isPrivate ? 'earth' : 'lock'}
      title={isPrivate ? texts.statusPublic : texts.statusPrivate}
      text={isPrivate ? texts.public : texts.private}
      action={{ label: confirm, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
