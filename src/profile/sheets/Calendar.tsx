/*
 * Draws one month as rows of days and reports the day that is pressed. The chosen day belongs to
 * the parent and comes back through props; only the month in view is kept here. The limits act
 * twice: they stop the arrows at months with nothing to choose, and they disable single days in
 * the months at either end.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { DayLimits } from './days';
import { weeksOf, writeDay } from './days';
import * as texts from './texts';

/**
 * The first day to propose is left out, as the parent already turns it into the chosen day.
 */
interface CalendarProps extends Omit<DayLimits, 'first'> {
  chosen: Date;
  onChoose: (day: Date) => void;
}

/** A month to choose a day from. */
export function Calendar({ chosen, earliest, latest, onChoose }: CalendarProps) {
  const words = useTexts(texts.Calendar);
  const colors = useColors();
  const locale = useLanguage() === 'FR' ? 'fr-FR' : 'en-GB';
  // Set to the 1st of the chosen day's month when the calendar appears; later choices don't move
  // it. The 1st matters for stepping: a month added to 31 January would overflow past February.
  const [month, setMonth] = useState(() => new Date(chosen.getFullYear(), chosen.getMonth(), 1));
  // Returns a new date and leaves the state alone, so it also serves to look ahead in hasLater.
  // Date carries the year over: month 11 plus 1 gives January of the next year.
  const move = (by: number) => new Date(month.getFullYear(), month.getMonth() + by, 1);
  // The weekday letters below are taken from the second row, because the first can have blanks
  // before the 1st, and a blank gives no letter.
  const weeks = weeksOf(month);
  // The month in view is its 1st at midnight. With 10 March as the earliest, April can go back, as
  // 10 March comes before 1 April, but March can't. No earliest day means no end.
  const hasEarlier = !earliest || earliest < month;
  // With 15 May as the latest, April can go on, as 1 May is not after it, but May can't, as 1 June
  // is.
  const hasLater = move(1) <= latest;

  return (
    <View>
      <View style={styles.head}>
        <RoundButton
          once={false}
          icon="chevron-left"
          label={words.earlier}
          disabled={!hasEarlier}
          onPress={() => setMonth(move(-1))}
        />
        <Text size="name" center style={styles.month}>
          {month.toLocaleDateString(locale, { month: 'long', year: 'numeric' })}
        </Text>
        <RoundButton
          once={false}
          icon="chevron-right"
          label={words.later}
          disabled={!hasLater}
          onPress={() => setMonth(move(1))}
        />
      </View>
      <View style={styles.week}>
        {weeks[1]!.map((day, place) => (
          <Text key={place} size="date" color="quiet" center style={styles.day}>
            {day?.toLocaleDateString(locale, { weekday: 'narrow' })}
          </Text>
        ))}
      </View>
      {weeks.map((week, place) => (
        <View key={place} style={styles.week}>
          {week.map((day, weekday) => {
            // A blank keeps its share of the row, or the days beside it would slide under the
            // wrong weekday.
            if (!day) return <View key={weekday} style={styles.day} />;
            // Two Date objects are never equal with ===, so the written days are compared.
            const isChosen = writeDay(day) === writeDay(chosen);
            // The earliest limit is cut to midnight so that its own day stays free: 10 March at
            // 15:00 would otherwise rule out 10 March at 00:00. The latest limit needs no cut,
            // since a later hour still lets its day in.
            const isFree = !(earliest && startOf(earliest) > day) && day <= latest;
            return (
              <Touchable
                key={weekday}
                role="radio"
                aria-checked={isChosen}
                accessibilityLabel={day.toLocaleDateString(locale, { dateStyle: 'long' })}
                disabled={!isFree}
                onPress={() => onChoose(day)}
                style={styles.day}
              >
                <View style={[styles.disc, isChosen && { backgroundColor: colors.mainColor }]}>
                  <Text
                    weight={isChosen ? 'bold' : 'medium'}
                    style={[!isFree && styles.out, isChosen && styles.chosen]}
                  >
                    {day.getDate()}
                  </Text>
                </View>
              </Touchable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const startOf = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate());

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  month: { flex: 1, textTransform: 'capitalize' },
  week: { flexDirection: 'row' },
  day: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disc: disc(38),
  out: { opacity: 0.35 },
  chosen: { color: 'white' },
});
