import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GroupOptions } from '../texts';

/** Somebody has got what the member gave them. */
export default function ApprovedGift({
  userToOffer,
  gigsNB,
}: SheetProps<'modalApprovedGigsOffer'>) {
  const { receivedUser } = useTexts(GroupOptions);
  const { congrats } = useTexts(Main);
  const { close } = useSheet();
  const own = useStore(({ profileUpdate }) => profileUpdate.userInfos.pseudo);
  return (
    <DialogPanel
      head={
        <View style={styles.face}>
          <Face picture={userToOffer.profile_img} size={100} />
          <Motion motion="grow" style={styles.gigs}>
            <Picture name="gigs" size={40} />
          </Motion>
        </View>
      }
      title={`${own}, ${congrats}`}
      text={`${userToOffer.pseudo} ${receivedUser} ${gigsNB} Doro`}
      cancel={close}
    />
  );
}

const styles = StyleSheet.create({
  face: { marginBottom: 16 },
  gigs: { position: 'absolute', right: -8, bottom: -4 },
});
