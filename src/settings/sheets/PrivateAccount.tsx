import { useRequest } from '../../app/net/useRequest';
import { useSheet } from '../../app/sheets/openSheet';
import { dispatch } from '../../app/store/store';
import { Main } from '../../app/texts';
import { DialogPanel } from '../../app/ui/DialogPanel';
import { useTexts } from '../../app/ui/texts';
import type { SettingsSheets } from '../sheets';
import { SettingsCat } from '../texts';

/** Opens the account to everybody, or to those whom the member accepts. */
export default function PrivateAccount({
  isPrivate,
  onChanged,
}: SettingsSheets['modalConfirmPrivateSetAccount']) {
  const texts = useTexts(SettingsCat);
  const { confirm } = useTexts(Main);
  const { close } = useSheet();
  const [send, busy] = useRequest(() => ({
    path: '/app/users/userParams.php',
    fields: { type: 'privateAccount', value: Number(!isPrivate), fromSettings: 1 },
    files: {},
    sheet: 'closesWhenDone',
    onDone() {
      dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'private', newValue: !isPrivate } });
      onChanged();
    },
  }));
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
