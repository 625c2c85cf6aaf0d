import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { inTurn } from '../../shared/ask/inTurn';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { percentEncoded } from '../../shared/net/requests';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Chip } from '../../shared/ui/Chip';
import { RangeSlider } from '../../shared/ui/Slider';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { forAdults } from './forAdults';
import { allHobbies, hobbyIn } from './hobbies';
import type { Criteria as CriteriaRecord } from './records';
import { act, adultsOnly, Criteria, pink, show } from './records';
import * as texts from './texts';

/** Whom the member would like to meet; each change is kept at once. */
export default forAdults(RazareroSettings);

function RazareroSettings() {
  const words = useTexts(texts.RazareroSettings);
  const { yearsOld } = useTexts(texts.LoveGame);
  const language = useLanguage();
  const navigation = useNavigation();
  const own = useStore((state) => state.profileUpdate.userInfos);
  /** While they are being moved. */
  const [ages, setAges] = useState<readonly [from: number, to: number] | null>(null);
  const leaveIfClosed = (code: number) => {
    if (code === adultsOnly) navigation.replace('RazareroHome');
    return code === adultsOnly;
  };
  const criteria = useLoaded({
    path: show,
    fields: { action: 'loadSettings' },
    shape: Criteria,
    onRefused: (_, code) => leaveIfClosed(code),
  });

  /** Each change carries them all: the last one made has to be the last that arrives. */
  const [keep] = useRequest((before: CriteriaRecord, next: CriteriaRecord) =>
    inTurn('love game', {
      path: act,
      // The service takes what belongs to the account along with it, and reads all but the list encoded.
      fields: {
        action: 'editInfos',
        interestedSex: next.sex,
        interestedAgeMin: next.ageMin,
        interestedAgeMax: next.ageMax,
        hobbies: next.hobbiesChoosed,
        name: percentEncoded(own.nom),
        sex: 'null',
        bio: percentEncoded(own.bio),
      },
      files: {},
      now: () => criteria.change(() => next),
      undo: () => criteria.change((now) => (now === next ? before : now)),
      onRefused: leaveIfClosed,
    }),
  );

  return (
    <Loaded of={criteria}>
      {(now) => {
        const { sex, hobbiesChoosed: chosen } = now;
        const [from, to] = ages ?? [now.ageMin, now.ageMax];
        const change = (changes: Partial<CriteriaRecord>) => void keep(now, { ...now, ...changes });
        return (
          <ScrollView contentContainerStyle={styles.page}>
            <Text size="heading">{words.interestBy}</Text>
            <View style={styles.chips}>
              {(['H', 'F', 'X'] as const).map((value) => (
                <Chip
                  key={value}
                  label={{ H: words.male, F: words.female, X: words.both }[value]}
                  chosen={sex === value}
                  color={pink}
                  onPress={() => sex !== value && change({ sex: value })}
                />
              ))}
            </View>
            <Text size="heading">
              {words.groupAge} ({from} - {to} {yearsOld})
            </Text>
            <RangeSlider
              label={words.groupAge}
              min={18}
              max={100}
              color={pink}
              value={[from, to]}
              onChange={setAges}
              onDone={([ageMin, ageMax]) => {
                setAges(null);
                change({ ageMin, ageMax });
              }}
              style={styles.slider}
            />
            <Text size="heading">
              {words.hobbiesCat} ({chosen.length}/5)
            </Text>
            {chosen.length < 3 && <Text color="danger">{words.atLeast}</Text>}
            <View style={styles.chips}>
              {[...new Set([...allHobbies, ...chosen])].map((hobby) => (
                <Chip
                  key={hobby}
                  label={hobbyIn(language, hobby)}
                  chosen={chosen.includes(hobby)}
                  color={pink}
                  onPress={() => {
                    if (chosen.includes(hobby)) {
                      change({ hobbiesChoosed: chosen.filter((each) => each !== hobby) });
                    } else if (chosen.length < 5) change({ hobbiesChoosed: [...chosen, hobby] });
                    else showToast(words.tooMuchHobbies);
                  }}
                />
              ))}
            </View>
            <Button
              full
              kind="second"
              icon="pencil"
              label={words.myInfos}
              onPress={() => pushScreen('ProfileEdit')}
            />
          </ScrollView>
        );
      }}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16, paddingBottom: 40 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
  slider: { marginTop: 24, marginHorizontal: 12, marginBottom: 12 },
});
