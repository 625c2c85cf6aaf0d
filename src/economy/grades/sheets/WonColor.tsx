import { StyleSheet } from 'react-native';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { BadgesAdherant } from '../texts';

/** The member's name in the colour that came with V.I.P. */
export default function WonColor({ colorWonVIP }: SheetProps<'modalVIPColors'>) {
  const texts = useTexts(BadgesAdherant);
  const { close } = useSheet();
  const { nom, pseudo } = useStore((state) => state.profileUpdate.userInfos);
  return (
    <DialogPanel title={texts.colorGot} text={texts.colorGotDesc} cancel={close}>
      <Text color={colorWonVIP} style={styles.name}>
        {nom || pseudo}
      </Text>
    </DialogPanel>
  );
}

const styles = StyleSheet.create({
  name: {
    marginTop: 16,
    // Its shadow.
    marginBottom: 20,
    paddingVertical: 14,
    paddingHorizontal: 28,
    fontFamily: 'SignikaNegative-Bold',
    fontSize: 32,
    lineHeight: 40,
    textAlign: 'center',
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 4px 16px rgba(64,0,93,.14)',
  },
});
