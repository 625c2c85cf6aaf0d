import { StyleSheet, View } from 'react-native';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Page } from './Page';
import type { Interests } from './useInterests';

interface SecondInterestsProps {
  interests: Interests;
  onNext: () => void;
}

export function SecondInterests({ interests, onNext }: SecondInterestsProps) {
  const words = useTexts(UserNew);
  const { groups, chosen, choose } = interests;
  return (
    <Page title={words.secondaryHobbies} text={words.secondaryHobbiesDesc} onNext={onNext}>
      {groups.map(({ title, data }) => (
        <View key={title} style={styles.group}>
          <Text size="heading" role="heading" color="white">
            {title.charAt(0).toUpperCase() + title.slice(1)}
          </Text>
          <View style={styles.chips}>
            {data.map((name) => {
              const picked = chosen.includes(name);
              return (
                <Touchable
                  key={name}
                  aria-pressed={picked}
                  style={[styles.chip, picked && styles.picked]}
                  onPress={() => choose(name)}
                >
                  <Text weight="semi" style={picked ? styles.violet : styles.white}>
                    {picked ? '✓' : '+'} {name}
                  </Text>
                </Touchable>
              );
            })}
          </View>
        </View>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.25)',
  },
  picked: { backgroundColor: 'white' },
  white: { color: 'white' },
  violet: { color: 'rgb(119,16,128)' },
});
