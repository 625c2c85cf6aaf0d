import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { postForm } from '../../shared/net/requests';
import type { Fields } from '../../shared/net/requests';
import { BrandGround } from '../../shared/ui/BrandGround';
import { Button } from '../../shared/ui/Button';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useSignedOut } from './useSignedOut';

interface GateCardProps {
  title: string;
  text: string;
  /** Tells the service which gate is shown. */
  notice: Fields;
  /** Disabled while there is nothing to send yet. */
  action: { label: string; onPress: () => void; busy?: boolean; disabled?: boolean };
  children?: ReactNode;
}

/** Stands between a member and the app until something is settled. */
export function GateCard({ title, text, notice, action, children }: GateCardProps) {
  const { top, bottom } = useSafeAreaInsets();
  useGateNotice(notice);
  useSignedOut(!!action.busy);

  return (
    <BrandGround>
      <FormScroll
        contentContainerStyle={[styles.place, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
      >
        <View style={styles.card}>
          <View style={styles.tile}>
            <Picture name="logoNoBorderColored" size={44} />
          </View>
          <Text size="screen" center role="heading" style={styles.words}>
            {title}
          </Text>
          <Text size="message" center style={[styles.words, styles.text]}>
            {text}
          </Text>
          <View style={styles.fields}>{children}</View>
          <Button full ground="loggedOut" {...action} style={styles.action} />
        </View>
      </FormScroll>
    </BrandGround>
  );
}

function useGateNotice(fields: Fields): void {
  const flags = JSON.stringify(fields);
  useEffect(() => {
    void postForm({ path: '/app/utils/upToDate.php', fields: JSON.parse(flags) });
  }, [flags]);
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 12 },
  card: {
    width: '100%',
    maxWidth: 360,
    alignItems: 'center',
    // On a narrow phone a field has room for its name.
    paddingHorizontal: 14,
    paddingVertical: 24,
    borderRadius: 20,
    backgroundColor: 'rgba(20,0,32,.42)',
  },
  tile: {
    width: 68,
    height: 68,
    marginBottom: 16,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  words: { color: 'white', marginHorizontal: 10 },
  text: { marginTop: 10, marginBottom: 20 },
  fields: { alignSelf: 'stretch', gap: 12 },
  action: { marginTop: 16 },
});
