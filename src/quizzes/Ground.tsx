import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../platform/Gradient';
import { useQuiet } from '../shared/media/useQuiet';
import { useNavigation } from '../shared/open/navigation';
import { disc } from '../shared/ui/disc';
import type { FailedProps } from '../shared/ui/Failed';
import { Failed } from '../shared/ui/Failed';
import { inRow } from '../shared/ui/inRow';
import { OnPaper } from '../shared/ui/OnColor';
import { Orbs } from '../shared/ui/Orbs';
import { Icon } from '../shared/ui/pictures/Icon';
import type { IconName } from '../shared/ui/pictures/glyphs';
import { Squeeze } from '../shared/ui/Squeeze';
import { Text } from '../shared/ui/Text';
import { Pieces } from '../shared/ui/texts';
import { useBars } from '../shared/ui/useBars';
import { useTexts } from '../shared/words/texts';
import type { Kind } from './kinds';

interface GroundProps {
  kind: Kind;
  /** Beside the way back; without it the page has a way out of its own. */
  title?: string;
  /** Opposite the way back. */
  right?: ReactNode;
  children: ReactNode;
  /** Stays below what scrolls. */
  foot?: ReactNode;
}

/** A page with the colours of its kind in every theme: words stand on white cards or dark plates. */
export function Ground({ kind, title, right, children, foot }: GroundProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { ground, plate } = kind.look;
  const { back } = useTexts(Pieces);
  const navigation = useNavigation();
  useQuiet();
  useBars(ground[1]);
  return (
    <Gradient colors={ground} angle={180} style={[styles.page, { paddingTop: top }]}>
      <Orbs on="play" />
      <OnPaper>
        {title && (
          <View style={styles.header}>
            <Squeeze
              once
              accessibilityLabel={`${back}, ${title}`}
              onPress={navigation.goBack}
              style={[styles.plate, { backgroundColor: plate }]}
            >
              <Icon name="arrow-left" size={24} color="white" />
              <Text size="dialog" role="heading" numberOfLines={1} style={styles.title}>
                {title}
              </Text>
            </Squeeze>
            <View style={styles.right}>{right}</View>
          </View>
        )}
        {children}
        {foot && <View style={[styles.foot, { paddingBottom: Math.max(bottom, 16) }]}>{foot}</View>}
      </OnPaper>
    </Gradient>
  );
}

/** Stands on it where something couldn't be loaded. */
export const FailedCard = (props: FailedProps) => (
  <View style={styles.card}>
    <Failed {...props} />
  </View>
);

interface DiscProps {
  kind: Kind;
  icon: IconName;
  label: string;
  onPress: () => void;
  /** White with a green sign: it is done. */
  bright?: boolean;
}

/** A button of the header. */
export function Disc({ kind, icon, label, onPress, bright }: DiscProps) {
  return (
    <Squeeze
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.disc, { backgroundColor: bright ? 'white' : kind.look.plate }]}
    >
      <Icon name={icon} size={22} color={bright ? 'rgb(0,118,10)' : 'white'} />
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  foot: { paddingTop: 12, paddingHorizontal: 16 },
  page: { flex: 1 },
  header: { ...inRow(8), padding: 12, paddingTop: 6 },
  plate: {
    flexShrink: 1,
    ...inRow(10),
    height: 44,
    paddingLeft: 12,
    paddingRight: 16,
    borderRadius: 22,
  },
  title: { flexShrink: 1, color: 'white' },
  right: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  disc: disc(44),
  card: { margin: 16, borderRadius: 20, backgroundColor: 'white' },
});
