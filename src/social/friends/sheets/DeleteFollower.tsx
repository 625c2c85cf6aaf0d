import { StyleSheet } from 'react-native';
import { sendRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { dispatch, getState } from '../../../app/store/store';
import { Main } from '../../../app/texts';
import { Face } from '../../../app/ui/Face';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import type { SocialSheets } from '../../sheets';
import * as texts from '../texts';

/** Asks before one of the member's followers is removed. */
export default function DeleteFollower({ follower, onGone }: SocialSheets['modalDeleteFollower']) {
  const words = useTexts(texts.DeleteFollower);
  const main = useTexts(Main);
  const { close } = useSheet();
  const { id, pseudo, profile_img } = follower;

  function remove() {
    close();
    sendRequest({
      path: '/app/users/userFollow.php',
      fields: { idElseUser: id, type: 0, deleteFollower: 1 },
      now: () => onGone(true),
      undo: () => onGone(false),
      onDone() {
        const { followers } = getState().profileUpdate.userInfos;
        dispatch({
          type: 'EDIT_USER_INFOS',
          value: { type: 'followers', newValue: followers - 1 },
        });
      },
    });
  }

  return (
    <SheetPanel
      title={words.deleteFollower}
      text={`${words.notInform} ${pseudo} ${words.notInform2}`}
      right={<Face picture={profile_img} size={38} style={styles.face} />}
    >
      <OptionRow danger icon="account-remove-outline" label={main.delete} onPress={remove} />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ face: { marginRight: 5 } });
