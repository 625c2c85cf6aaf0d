import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { percentEncoded } from '../../shared/net/requests';
import { pushScreen } from '../../shared/open/navigation';
import { closeSheet, openSheet } from '../../shared/open/openSheet';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import type { UserInfos } from '../../shared/state/records';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Chip } from '../../shared/ui/Chip';
import { RangeSlider } from '../../shared/ui/Slider';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { forAdults } from './forAdults';
import { allHobbies, hobbyIn } from './hobbies';
import type { Criteria as CriteriaRecord } from './records';
import { act, adultsOnly, Criteria, pink, show } from './records';
import * as texts from './texts';

const leastHobbies = 3;
const mostHobbies = 5;

/** Whom the member would like to meet, saved in one go once nothing is missing. */
export default forAdults(RazareroSettings);

function RazareroSettings() {
  const words = useTexts(texts.RazareroSettings);
  const { yearsOld } = useTexts(texts.LoveGame);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const { borderColor } = useColors();
  const own = useStore((state) => state.profileUpdate.userInfos);
  const [draft, setDraft] = useState<CriteriaRecord | null>(null);
  const leave = useLeaveGuard(draft ? hold : null);
  const leaveIfClosed = (code: number) => {
    if (code !== adultsOnly) return false;
    if (leave()) pushScreen('RazareroHome');
    return true;
  };
  const criteria = useLoaded({
    path: show,
    fields: { action: 'loadSettings' },
    shape: Criteria,
    onLoaded(told) {
      if (told.isOutgrown) setDraft((now) => now ?? told);
    },
    onRefused: (_, code) => leaveIfClosed(code),
  });

  const [send, isSaving] = useRequest((next: CriteriaRecord) => ({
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
    toast: 'long',
    onDone() {
      showToast(words.savedInfos, 'long');
      // The question whether to save, if the member was on their way out.
      if (leave()) closeSheet();
    },
    onRefused: leaveIfClosed,
  }));

  function save() {
    if (!draft) return;
    const missing = missingIn(draft, own);
    if (!missing) return void send(draft);
    showToast(words[missing], 'long');
    if (missing !== 'interestedSex' && missing !== 'hobbies') pushScreen('ProfileEdit');
  }

  function hold(go: () => void) {
    openSheet('modalLeavePrevent', {
      title: words.unsaved,
      text: words.unsavedDesc,
      leave: go,
      stay: { label: words.save, onPress: save },
    });
  }

  return (
    <Loaded of={criteria}>
      {(told) => {
        const now = draft ?? told;
        const { sex, ageMin, ageMax, hobbiesChoosed: chosen } = now;
        const change = (changes: Partial<CriteriaRecord>) => {
          if (!isSaving) setDraft({ ...now, ...changes });
        };
        return (
          <>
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
                {words.groupAge} ({ageMin} - {ageMax} {yearsOld})
              </Text>
              <RangeSlider
                label={words.groupAge}
                min={18}
                max={100}
                color={pink}
                value={[ageMin, ageMax]}
                onChange={([from, to]) => change({ ageMin: from, ageMax: to })}
                style={styles.slider}
              />
              <Text size="heading">
                {words.hobbiesCat} ({chosen.length}/{mostHobbies})
              </Text>
              {chosen.length < leastHobbies && <Text color="danger">{words.atLeast}</Text>}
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
                      } else if (chosen.length < mostHobbies) {
                        change({ hobbiesChoosed: [...chosen, hobby] });
                      } else showToast(words.tooMuchHobbies);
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
            {draft && (
              <View
                style={[styles.foot, { borderTopColor: borderColor, paddingBottom: bottom + 10 }]}
              >
                <Button full color={pink} label={words.save} busy={isSaving} onPress={save} />
              </View>
            )}
          </>
        );
      }}
    </Loaded>
  );
}

/** What others have to know before they meet the member, or the game itself. */
function missingIn({ sex, hobbiesChoosed }: CriteriaRecord, own: UserInfos) {
  if (!own.profile_img || own.profile_img === 'default.png') return 'addProfilePicture';
  if (!sex) return 'interestedSex';
  if (hobbiesChoosed.length < leastHobbies) return 'hobbies';
  if (!own.nom.trim()) return 'name';
  return own.sex?.gender ? null : 'gender';
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16, paddingBottom: 40 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
  slider: { marginTop: 24, marginHorizontal: 12, marginBottom: 12 },
  foot: { paddingTop: 10, paddingHorizontal: 16, borderTopWidth: 1 },
});
