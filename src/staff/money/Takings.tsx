import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { list, number, record, text, there } from '../../shared/net/shapes';
import { Card } from '../../shared/ui/Card';
import { Text } from '../../shared/ui/Text';
import { Bars } from '../shared/Bars';
import { Figure } from '../shared/Figure';

const Sums = record({
  winDay: there(number),
  winDayNB: number,
  winWeek: number,
  winWeekNB: number,
  winMonth: number,
  winMonthNB: number,
  /** The last days, today at the end. */
  winDays: list(record({ day: text, win: number })),
});

const euros = (sum: number) => `${sum.toLocaleString('fr-FR')}€`;
const counted = (label: string, count: number) => (count ? `${label} (${count})` : label);

/** How much comes in. */
export function Takings() {
  const sums = useLoaded({
    path: '/app/admin/economy/paymentsHistory.php',
    fields: { mainData: 1 },
    bare: true,
    shape: Sums,
  });
  return (
    <View style={styles.takings}>
      <Text size="heading" role="heading">
        Estimations des revenus
      </Text>
      <Loaded of={sums}>
        {({ winDays: days, ...win }) => {
          const total = days.reduce((sum, day) => sum + day.win, 0);
          return (
            <>
              <View style={styles.figures}>
                <Figure
                  label={counted("Aujourd'hui", win.winDayNB)}
                  value={euros(win.winDay)}
                  tone="orange"
                />
                <Figure
                  label={counted('Semaine', win.winWeekNB)}
                  value={euros(win.winWeek)}
                  tone="orange"
                />
                <Figure
                  label={counted('Mois', win.winMonthNB)}
                  value={euros(win.winMonth)}
                  tone="orange"
                />
              </View>
              {days.length > 0 && (
                <Card style={styles.card}>
                  <View style={styles.head}>
                    <View>
                      <Text weight="bold">{`${days.length} derniers jours`}</Text>
                      <Text size="username" color="quiet">
                        {`${euros(Math.round(total / days.length))} par jour en moyenne`}
                      </Text>
                    </View>
                    <Text size="dialog">{euros(total)}</Text>
                  </View>
                  <Bars
                    label="Revenus par jour"
                    unit="€"
                    bars={days.map(({ day, win: value }) => ({ day, value }))}
                  />
                </Card>
              )}
            </>
          );
        }}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  takings: { gap: 12, padding: 16, paddingBottom: 4 },
  figures: { flexDirection: 'row', gap: 8 },
  card: { width: '100%', padding: 14 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
});
