import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { Grade } from '../../shared/state/grades';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { Rarity } from '../../shared/words/rarities';
import { useTexts } from '../../shared/words/texts';
import { bonusOf, lastDay } from './bonuses';
import { night, paleBlue } from './night';
import { GigsBuy } from './texts';
import type { Terms } from './useReceived';

export const cardWidth = 210;

interface DayCardProps {
  day: number;
  state: 'past' | 'got' | 'open' | 'ahead';
  /** They decide what the day brings: its last one a grade, and a colour to who has had that grade. */
  terms: Terms;
  isClaiming: boolean;
  onClaim: () => void;
}

const grades: readonly Grade[] = ['premium', 'detective', 'vip'];

/** Of the colour that the last day brings later on. */
const rarityOf = {
  none: 'common',
  premium: 'rare',
  detective: 'legendary',
  vip: 'legendary',
} as const;

/** What one of the seven days brings; today's is to be pressed. */
export function DayCard({ day, state, terms, isClaiming, onClaim }: DayCardProps) {
  const texts = useTexts(GigsBuy);
  const rarities = useTexts(Rarity);
  const { days } = useTexts(Main);
  const colors = useColors();
  const { grade: own, hadGrade } = terms;
  const isOpen = state === 'open';
  const bringsColor = day === lastDay && hadGrade;

  /** In words: a number of Doro, or what the last day brings. */
  function bringing(grade: Grade | null): string {
    if (day !== lastDay) return String(bonusOf(day, grade));
    if (bringsColor) return texts[`${rarityOf[grade ?? 'none']}Color`];
    return grade ? `+7 ${days}` : `3 ${days}`;
  }
  const said = `${texts.day} ${day} : ${bringing(own)}${day === lastDay ? '' : ' Doro'}`;
  const coin = (size: number) => day !== lastDay && <Picture name="gigs" size={size} />;

  return (
    <Squeeze
      accessibilityLabel={state === 'ahead' ? said : `${said}, ${isOpen ? texts.get : texts.got}`}
      aria-busy={isClaiming && isOpen}
      disabled={!isOpen || isClaiming}
      onPress={onClaim}
      style={[
        styles.card,
        { borderColor: colors.borderColor, backgroundColor: colors.borderColor },
        isOpen || state === 'got' ? { borderColor: paleBlue } : styles.aside,
      ]}
    >
      <Gradient colors={night} angle={160} style={styles.top}>
        <Orbs />
        <View style={styles.amount}>
          {day === lastDay && !bringsColor && <Picture name={own ?? 'premium'} size={22} />}
          <Text size="dialog" color={paleBlue}>
            {bringing(own)}
          </Text>
          {coin(22)}
        </View>
        {state !== 'got' && (
          <View style={styles.grades}>
            {grades.map((grade) => (
              <View
                key={grade}
                style={[styles.grade, bringsColor && styles.byWords, grade === own && styles.own]}
              >
                <Picture name={grade} size={17} />
                <Text size={day === lastDay ? 'date' : 'option'} numberOfLines={1} color={paleBlue}>
                  {bringsColor ? rarities[rarityOf[grade]] : bringing(grade)}
                </Text>
                {coin(14)}
              </View>
            ))}
          </View>
        )}
      </Gradient>
      <View style={[styles.foot, isOpen && styles.open]}>
        {isOpen && isClaiming ? (
          <Spinner size={20} color={night[1]} />
        ) : (
          <View style={styles.status}>
            {(state === 'got' || state === 'past') && (
              <Icon name="check-circle" size={18} color="online" />
            )}
            <Text weight="medium" color="quiet" style={isOpen && styles.dark}>
              {isOpen ? texts.get : state === 'ahead' ? '' : texts.got}
            </Text>
          </View>
        )}
        <Text size="name" style={isOpen && styles.dark}>{`${texts.day} ${day}`}</Text>
      </View>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  card: { width: cardWidth, minHeight: 140, borderWidth: 1, borderRadius: 15, overflow: 'hidden' },
  aside: { opacity: 0.55 },
  top: { flex: 1, minHeight: 98, overflow: 'hidden' },
  amount: { flex: 1, ...inRow(7), justifyContent: 'center' },
  grades: {
    flexDirection: 'row',
    minHeight: 38,
    borderTopWidth: 1,
    borderTopColor: 'rgba(131,207,227,.25)',
  },
  grade: { flex: 1, ...inRow(3), justifyContent: 'center' },
  /** Some of them are long. */
  byWords: { flexBasis: 'auto' },
  own: { backgroundColor: 'rgba(131,207,227,.16)' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 14,
  },
  open: { backgroundColor: paleBlue },
  dark: { color: night[1] },
  status: inRow(6),
});
