import { StyleSheet, View } from 'react-native';
import { balanceIn } from '../../shared/state/balance';
import { useStore } from '../../shared/state/store';
import { Announced } from '../../shared/ui/Announced';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Room } from './room';
import * as texts from './texts';

interface StandingProps {
  room: Pick<Room, 'isSure' | 'isBack' | 'online'>;
}

/** What the member has, and who is there; or that the line is coming back. */
export function Standing({ room: { isSure, isBack, online } }: StandingProps) {
  const words = useTexts(texts.ZuzozOdov);
  const language = useLanguage();
  const gigs = useStore(balanceIn);
  return (
    <View style={styles.line}>
      <Text>
        {words.myGigs}
        <Text weight="bold">{grouped(gigs, language)}</Text>
      </Text>
      <Picture name="gigs" size={18} />
      <View style={styles.gap} />
      {!isSure ? (
        <Announced role="status" style={styles.badge}>
          <Spinner size={12} color="white" style={styles.spinner} />
          <Text size="date">{words.connection}</Text>
        </Announced>
      ) : isBack ? (
        <Announced role="status" style={[styles.badge, styles.back]}>
          <Icon name="check" size={13} color="white" />
          <Text size="date">{words.connected}</Text>
        </Announced>
      ) : (
        <>
          <View style={styles.dot} />
          <Text size="username" color="quiet">{`${online.length} ${words.online}`}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...inRow(6), height: 36, paddingHorizontal: 16 },
  gap: { flex: 1 },
  badge: {
    ...inRow(6),
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: 'rgb(25,25,25)',
  },
  back: { backgroundColor: 'rgb(58,110,42)' },
  spinner: { marginVertical: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgb(74,204,100)' },
});
