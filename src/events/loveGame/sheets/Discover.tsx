import { StyleSheet, View } from 'react-native';
import { PayButton } from '../../../shared/ask/PayButton';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { orNull, record } from '../../../shared/net/shapes';
import { useNavigation } from '../../../shared/open/navigation';
import type { SheetProps } from '../../../shared/open/names';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { act, Liker } from '../records';
import { RazareroHome } from '../texts';

const price = 300;

/** Who likes the member: for Doro, or for a grade that always tells. */
export default function Discover({
  userSelected,
  onDiscovered,
  onFailed,
}: SheetProps<'modalDicoverRazaRero'>) {
  const texts = useTexts(RazareroHome);
  const { or } = useTexts(Main);
  const navigation = useNavigation();
  const [discover, running] = useRequest(() =>
    trade({
      price,
      path: act,
      fields: { action: 'discoverLike', idElseUser: userSelected.id },
      shape: record({ user: orNull(Liker) }),
      sheet: 'closesWhenDone',
      onDone({ user }) {
        const known = user ?? { ...userSelected, hidden: false };
        onDiscovered(known);
        showToast(`${known.pseudo} ${texts.beenDiscovered}`, 'long');
      },
      onFailed,
    }),
  );
  return (
    <SheetPanel title={texts.discoverLike}>
      <View style={styles.body}>
        <Face veiled picture={userSelected.profile_img} size={120} />
        <PayButton
          label={texts.paygigs}
          price={price}
          busy={running}
          onPay={() => void discover()}
        />
        <Text color="quiet">{or}</Text>
        <Button
          full
          color="rgb(21, 120, 190)"
          label="Detective"
          disabled={running}
          onPress={() => navigation.replace('Badges', { goTo: 'detective' })}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ body: { alignItems: 'center', gap: 12, paddingTop: 8 } });
