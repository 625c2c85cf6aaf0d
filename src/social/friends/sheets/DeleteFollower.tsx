import { StyleSheet } from 'react-native';
import { sendRequest } from '../../../shared/ask/useRequest';
import { repeatable } from '../../../shared/net/requests';
import { useSheet } from '../../../shared/open/openSheet';
import { dispatch, getState } from '../../../shared/state/store';
import { Main } from '../../../shared/words/common';
import { Face } from '../../../shared/ui/Face';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** Asks before one of the member's followers is removed. */
export default function DeleteFollower({ follower, onGone }: SheetProps<'modalDeleteFollower'>) {
  const words = useTexts(texts.DeleteFollower);
  const main = useTexts(Main);
  const { close } = useSheet();
  const { id, pseudo, profile_img } = follower;

  function remove() {
    close();
    sendRequest({
      ...repeatable({
        path: '/app/users/userFollow.php',
        fields: { idElseUser: id, type: 0, deleteFollower: 1 },
      }),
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
