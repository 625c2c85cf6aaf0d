import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Gradient } from '../../platform/Gradient';
import type { DataNotification } from '../../shared/state/notifications';
import { inRow } from '../../shared/ui/inRow';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { Notifications } from '../texts';
import type { Page } from './categories';
import { categories, chipsOf } from './categories';

interface ChipsProps {
  /** They keep their place while the notifications are on their way. */
  isLoading: boolean;
  rows: readonly DataNotification[];
  page: Page;
  onChange: (page: Page) => void;
}

/** One kind of notification at a time; none of it while there is but one kind of everything. */
export function Chips({ isLoading, rows, page, onChange }: ChipsProps) {
  const texts = useTexts(Notifications);
  const chips = chipsOf(rows, page);
  if (isLoading) {
    return (
      <Skeleton style={[styles.chips, styles.coming]}>
        <Bone width={64} height={36} />
        <Bone width={116} height={36} />
        <Bone width={132} height={36} />
      </Skeleton>
    );
  }
  if (chips.length === 0) return null;
  return (
    <View>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        <Chip
          title={texts.all}
          unread={0}
          chosen={page === 'notifications'}
          onPress={() => onChange('notifications')}
        />
        {chips.map(({ name, unread }) => {
          const { title } = categories[name];
          return (
            <Chip
              key={name}
              title={typeof title === 'string' ? texts[title] : title.word}
              unread={unread}
              chosen={page === name}
              onPress={() => onChange(name)}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

interface ChipProps {
  title: string;
  unread: number;
  chosen: boolean;
  onPress: () => void;
}

function Chip({ title, unread, chosen, onPress }: ChipProps) {
  const colors = useColors();
  return (
    <Touchable role="tab" aria-selected={chosen} onPress={onPress} style={styles.area}>
      <View
        style={[
          styles.chip,
          { backgroundColor: colors.backgroundContentMain, borderColor: colors.borderColor },
          chosen && styles.chosen,
        ]}
      >
        {chosen && <Gradient colors={fill} angle={90} style={styles.fill} />}
        {unread > 0 && (
          <View style={[styles.count, chosen && { backgroundColor: colors.backgroundColor }]}>
            {!chosen && <Gradient colors={fill} angle={90} style={styles.fill} />}
            <Text size="badge" color={chosen ? colors.secondTextColor : 'white'}>
              {unread}
            </Text>
          </View>
        )}
        <Text weight={chosen ? 'bold' : 'medium'} color={chosen ? 'white' : colors.quiet}>
          {title}
        </Text>
      </View>
    </Touchable>
  );
}

const fill = ['rgb(215,4,99)', 'rgb(68,0,93)'] as const;

const styles = StyleSheet.create({
  chips: { gap: 8, paddingHorizontal: 16, paddingTop: 2, paddingBottom: 6 },
  coming: { flexDirection: 'row', alignItems: 'center', height: 52 },
  area: { height: 44, justifyContent: 'center' },
  chip: {
    ...inRow(6),
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderWidth: 1,
    overflow: 'hidden',
  },
  chosen: { borderWidth: 0, paddingHorizontal: 15 },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  count: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
