import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { tellDone } from '../shared/DoneBar';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import type { OnAccount } from './account';

/** What is special about an account, in a word each. The network is tested by a touch. */
export function Marks({ account, change }: OnAccount) {
  const { pseudo, ip, platform } = account;
  function tellFind() {
    change({ hasVpn: true });
    tellDone(`⚠️ ${pseudo} possède un VPN !`);
  }
  const [test, isTesting] = useRequest(() => ({
    path: '/app/auth/registerCheck.php',
    fields: { checkVPNAdmin: account.id, action: 'checkVpn' },
    // Here 0 is good news, and anything else a find, unless it is explained: then nothing was tested.
    onDone: tellFind,
    onRefused(code, error) {
      if (error) return false;
      if (code) tellFind();
      else tellDone('✅ Vérification terminé, pas de VPN detecté');
      return true;
    },
  }));

  return (
    <View style={styles.marks}>
      <Touchable
        aria-busy={isTesting}
        disabled={isTesting}
        hitSlop={10}
        onPress={() => (ip ? void test() : tellDone("L'utilisatuer ne possède pas d'IP"))}
      >
        <Mark text={account.hasVpn ? 'VPN' : 'Tester le VPN'} tone="orange" />
      </Touchable>
      {account.isPremium && <Mark text="Premium" tone="plain" />}
      {account.isDetective && <Mark text="Detective" tone="plain" />}
      {account.isVIP && <Mark text="VIP" tone="plain" />}
      <Mark text={platform === 'ios' ? 'iOS' : 'Android'} tone="quiet" />
    </View>
  );
}

function Mark({ text, tone }: { text: string; tone: Tone }) {
  const { ink, ground } = useTones()[tone];
  return (
    <View style={[styles.mark, { backgroundColor: ground }]}>
      <Text size="date" weight="bold" color={ink}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  mark: { height: 24, paddingHorizontal: 10, borderRadius: 12, justifyContent: 'center' },
});
