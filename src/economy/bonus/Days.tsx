import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Gradient } from '../../platform/Gradient';
import { gradeIn } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { days, lastDay } from './bonuses';
import { cardWidth, DayCard } from './DayCard';
import { night, paleBlue } from './night';
import { GigsBuy } from './texts';
import type { Terms } from './useReceived';

interface DaysProps {
  bonusDay: number;
  bonusGot: boolean;
  bonusWeekAlreadyGot: boolean;
  /** What those of the past days were. */
  termsOf: (day: number, bonusDay: number) => Terms | undefined;
  isClaiming: boolean;
  onClaim: () => void;
}

/** Seven days in a row: those behind, today's, and what the next ones bring. */
export function Days({
  bonusDay,
  bonusGot,
  bonusWeekAlreadyGot,
  termsOf,
  isClaiming,
  onClaim,
}: DaysProps) {
  const texts = useTexts(GigsBuy);
  const language = useLanguage();
  const colors = useColors();
  const grade = useStore(gradeIn);
  const { width } = useWindowDimensions();
  const cards = useRef<ScrollView>(null);
  const inARow = bonusGot ? bonusDay : bonusDay - 1;
  const today = (bonusDay - 1) * (cardWidth + gap) - (width - cardWidth) / 2 + 16;
  useEffect(() => cards.current?.scrollTo({ x: Math.max(0, today), animated: false }), [today]);

  return (
    <>
      <View style={styles.head}>
        <Text size="heading" role="heading">
          {texts.bonus}
        </Text>
        {inARow > 1 && (
          <View style={styles.streak}>
            <Icon name="fire" size={18} color="rgb(255, 112, 40)" />
            <Text size="counter" weight="semi" color="quiet">
              {counted(inARow, texts.streak, language)}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.discs} aria-hidden>
        {days.map((day) => {
          const isTaken = day < bonusDay || (day === bonusDay && bonusGot);
          const isToday = day === bonusDay;
          return (
            <View key={day} style={styles.day}>
              <View style={[styles.ring, isToday && { borderColor: paleBlue }]}>
                {isTaken ? (
                  <Gradient colors={night} angle={160} style={styles.disc}>
                    <Icon name="check-bold" size={18} color={paleBlue} />
                  </Gradient>
                ) : (
                  <View style={[styles.disc, { backgroundColor: colors.borderColor }]}>
                    <Picture
                      name={day === lastDay ? (grade ?? 'premium') : 'gigs'}
                      size={day === lastDay ? 26 : 20}
                      style={!isToday && day !== lastDay && styles.faint}
                    />
                  </View>
                )}
              </View>
              <Text
                size="date"
                weight={isToday ? 'bold' : undefined}
                color={isToday ? undefined : 'quiet'}
              >
                {isToday ? texts.today : `${texts.dayShort}${day}`}
              </Text>
            </View>
          );
        })}
      </View>
      <ScrollView
        ref={cards}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {days.map((day) => (
          <DayCard
            key={day}
            day={day}
            state={
              day === bonusDay ? (bonusGot ? 'got' : 'open') : day < bonusDay ? 'past' : 'ahead'
            }
            terms={termsOf(day, bonusDay) ?? { grade, hadGrade: bonusWeekAlreadyGot }}
            isClaiming={isClaiming}
            onClaim={onClaim}
          />
        ))}
      </ScrollView>
    </>
  );
}

const gap = 20;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 22,
    marginBottom: 8,
    paddingHorizontal: 16,
  },
  streak: inRow(5),
  discs: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 16,
    paddingHorizontal: 10,
  },
  day: { alignItems: 'center', gap: 2 },
  ring: { padding: 2, borderWidth: 2, borderRadius: 22, borderColor: 'transparent' },
  disc: disc(34),
  faint: { opacity: 0.55 },
  cards: { gap, paddingHorizontal: 16 },
});
