import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '../../../shared/open/names';
import { pushScreen } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { CodeCard } from '../CodeCard';
import { Referral } from '../texts';

/** The member's code for who isn't here yet. */
export default function ShareCode({ referralCode, _share }: SheetProps<'modalShareRedeemCode'>) {
  const texts = useTexts(Referral);
  const { later } = useTexts(Main);
  const { close } = useSheet();
  return (
    <DialogPanel
      head={<Picture name="gift" size={80} style={styles.gift} />}
      title={texts.invitFriends}
      text={texts.referDesc}
      cancel={close}
      cancelLabel={later}
    >
      <View style={styles.code}>
        <CodeCard code={referralCode} onShare={_share} />
      </View>
      <Button kind="quiet" label={texts.knowMore} onPress={() => pushScreen('Referral')} />
    </DialogPanel>
  );
}

const styles = StyleSheet.create({
  gift: { marginBottom: 12 },
  code: { alignSelf: 'stretch', marginTop: 16 },
});
