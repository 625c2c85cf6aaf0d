/*
 * Edits a draft of a profile's filter and hands it over on confirmation only. The sheet has two
 * faces: the form with kinds, days and order, and a calendar that takes its place while a day is
 * being picked. The draft lives in Filter, above both, so it survives the switch. A day that is
 * confirmed is written into the draft and brings the form back; a cancelled one changes nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Chip } from '../../shared/ui/Chip';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { Calendar } from './Calendar';
import type { End } from './days';
import { limitsOf, writeDay } from './days';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** Which contents a profile shows, from when, and in which order. */
export default function Filter({
  filter: before,
  since,
  onConfirm,
}: SheetProps<'modalFilterProfile'>) {
  const main = useTexts(Main);
  const words = useTexts(texts.Filter);
  const { closeThen } = useSheet();
  // Starts as the filter in force, and each change makes a new object, so the opener's own filter
  // stays as it was if the sheet is dismissed.
  const [filter, setFilter] = useState(before);
  // Names the field of the filter whose day is being picked, and thereby decides which face is
  // shown. Null shows the form.
  const [end, setEnd] = useState<End | null>(null);
  const { typeContentsToShow, contentsOrder } = filter;
  // The order counts: the place plus one is the value stored, so the first kind is 1 and
  // main.pollPhotos, in place 3, is 4. Moving a label would change what it selects. The two orders
  // below are numbered the same way, 1 and 2.
  const kinds = [words.all, words.polls, words.contents, main.pollPhotos];

  if (end) {
    // Worked out from the draft rather than the filter in force, so days changed since the sheet
    // opened are taken into account.
    const limits = limitsOf(end, filter, since, new Date());
    return (
      <DayChoice
        title={end === 'dateMinSelected' ? words.dateMin : words.dateMax}
        limits={limits}
        onCancel={() => setEnd(null)}
        onConfirm={(day) => {
          // The state of end doubles as the key, so one handler writes either day.
          setFilter({ ...filter, [end]: writeDay(day) });
          setEnd(null);
        }}
      />
    );
  }
  return (
    <SheetPanel
      title={words.contentToShow}
      foot={<Button full label={main.confirm} onPress={closeThen(() => onConfirm(filter))} />}
    >
      <View role="radiogroup" style={styles.kinds}>
        {kinds.map((label, place) => (
          <Chip
            key={label}
            label={label}
            chosen={typeContentsToShow === place + 1}
            onPress={() => setFilter({ ...filter, typeContentsToShow: place + 1 })}
          />
        ))}
      </View>
      <Text size="heading" color="sheetTitle" style={styles.heading}>
        {words.plage}
      </Text>
      <View style={styles.ends}>
        <DayField label="Minimum" day={filter.dateMinSelected} onPress={setEnd} />
        <DayField label="Maximum" day={filter.dateMaxSelected} onPress={setEnd} />
      </View>
      <Text size="heading" color="sheetTitle" style={styles.heading}>
        {words.orderContents}
      </Text>
      {[words.order1, words.order2].map((label, place) => (
        <OptionRow
          key={label}
          label={label}
          checked={contentsOrder === place + 1}
          onPress={() => setFilter({ ...filter, contentsOrder: place + 1 })}
        />
      ))}
    </SheetPanel>
  );
}

interface DayFieldProps {
  /**
   * The label is also what tells the two fields apart when pressed, so translating or rewording it
   * means changing the test in DayField as well.
   */
  label: 'Minimum' | 'Maximum';
  /**
   * A day already written as text, shown as it is; null shows the word for none.
   */
  day: string | null;
  onPress: (end: End) => void;
}

function DayField({ label, day, onPress }: DayFieldProps) {
  const { none } = useTexts(texts.Filter);
  const colors = useColors();
  return (
    <Touchable
      onPress={() => onPress(label === 'Minimum' ? 'dateMinSelected' : 'dateMaxSelected')}
      style={[styles.end, { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow }]}
    >
      <Text size="date" color="quiet">
        {label}
      </Text>
      <Text size="option">{day ?? none}</Text>
    </Touchable>
  );
}

interface DayChoiceProps {
  title: string;
  limits: ReturnType<typeof limitsOf>;
  onCancel: () => void;
  onConfirm: (day: Date) => void;
}

/**
 * Keeps its own day until it is confirmed, so trying out days leaves the draft alone.
 */
function DayChoice({ title, limits, onCancel, onConfirm }: DayChoiceProps) {
  const { confirm, cancel } = useTexts(Main);
  // Read only when the calendar appears. It is mounted anew for each pick, so each one starts from
  // the limits of that moment.
  const [day, setDay] = useState(limits.first);
  return (
    <SheetPanel
      title={title}
      foot={
        <>
          <Button full label={confirm} onPress={() => onConfirm(day)} />
          <Button full kind="quiet" label={cancel} onPress={onCancel} />
        </>
      }
    >
      <Calendar {...limits} chosen={day} onChoose={setDay} />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 5 },
  heading: { paddingTop: 20, paddingBottom: 8, paddingHorizontal: 5 },
  ends: { flexDirection: 'row', gap: 8, paddingHorizontal: 5 },
  end: {
    flex: 1,
    minHeight: 55,
    paddingHorizontal: 14,
    borderRadius: 15,
    justifyContent: 'center',
  },
});
