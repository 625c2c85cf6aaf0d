import { StyleSheet, View } from 'react-native';
import { session } from '../../../shared/net/session';
import type { SheetProps } from '../../../shared/open/names';
import { gradeNames } from '../../../shared/state/grades';
import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { disc } from '../../../shared/ui/disc';
import { Face } from '../../../shared/ui/Face';
import { Motion } from '../../../shared/ui/Motion';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { gradeLooks } from '../looks';
import { Badges } from '../texts';

/** Thanks for a grade, which the member wears already. */
export default function Approved({ optionBought }: SheetProps<'modalApprovedBadge'>) {
  const texts = useTexts(Badges);
  const main = useTexts(Main);
  const navigation = useNavigation();
  const { close } = useSheet();
  const picture = useStore((state) => state.profileUpdate.userInfos.profile_img);
  const { sign } = gradeLooks[optionBought];
  return (
    <DialogPanel
      head={
        <View style={styles.face}>
          <Face picture={picture} size={100} />
          <Motion motion="grow" style={styles.badge}>
            <Picture name={sign} size={38} />
          </Motion>
        </View>
      }
      title={`${session.pseudoUserSession}, ${texts.thanksPurchase}`}
      action={{
        label: `${texts.goToPage} ${gradeNames[optionBought]}`,
        onPress: () => navigation.replace('BadgesAdherant'),
      }}
      cancel={close}
      cancelLabel={main.close}
    />
  );
}

const styles = StyleSheet.create({
  face: { width: 100, height: 100, marginBottom: 16 },
  badge: { position: 'absolute', right: -5, bottom: -8, ...disc(46), backgroundColor: 'white' },
});
