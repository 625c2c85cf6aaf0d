import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { randomInt, shuffle } from '../../shared/basics/chance';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { getState } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { GameHome } from '../frame/GameHome';
import type { RoomHome } from '../room/game';
import { look } from './look';
import { drawLetter } from './rules';
import { categories, defaultSettings } from './table';
import * as texts from './texts';

/** The host chooses what is played, and invites friends to it. */
export function Settings({ home }: { home: RoomHome }) {
  const words = useTexts(texts.Baccalaureat);
  const [settings, setSettings] = useState(defaultSettings);
  const { random, rounds } = settings;

  function launch() {
    const named = categories.map((_, place) => settings.words[place] ?? '');
    if (!random && named.includes('')) return showToast(words.needCat);
    const partySettings = {
      ...settings,
      words: random ? shuffle(home.category).slice(0, categories.length) : named,
      letter: drawLetter([]),
      partyID: String(randomInt(999_999)),
    };
    pushScreen('TovreGameInvit', {
      typeContent: 'bac',
      isHost: true,
      withLive: getState().tovreLiveReducer.currentLiveData !== null,
      partySettings,
    });
  }

  function name(place: number) {
    openSheet('modalWordsCategoryBac', {
      place: `category ${place}`,
      title: `${words.category} ${place + 1}`,
      placeholder: words.enterCat,
      onDone(word) {
        if (!word) return showToast(words.needName);
        setSettings((now) => ({
          ...now,
          words: categories.map((_, each) => (each === place ? word : (now.words[each] ?? ''))),
        }));
      },
    });
  }

  return (
    <GameHome
      game="bac"
      look={look}
      welcome={words.welcome}
      actions={[{ label: words.launchInvitation, icon: 'account-multiple-plus', onPress: launch }]}
    >
      <View style={styles.panel}>
        <Text role="heading" size="heading">
          {words.settings}
        </Text>
        <View style={styles.line}>
          <Text style={styles.label}>{words.categories}</Text>
          <View style={styles.line}>
            {[true, false].map((value) => (
              <Touchable
                key={String(value)}
                role="radio"
                aria-checked={random === value}
                onPress={() => setSettings({ ...settings, random: value })}
                style={[styles.choice, random === value && styles.chosen]}
              >
                <Text weight="semi">{value ? words.random : words.choose}</Text>
              </Touchable>
            ))}
          </View>
        </View>
        {!random && (
          <View style={styles.names}>
            {categories.map((number, place) => (
              <Touchable key={number} onPress={() => name(place)} style={styles.choice}>
                <Text weight="semi">{settings.words[place] || `${words.category} ${number}`}</Text>
              </Touchable>
            ))}
          </View>
        )}
        <View style={styles.line}>
          <Text style={styles.label}>{words.nbRounds}</Text>
          <Touchable
            accessibilityLabel={`${words.nbRounds} : ${rounds}`}
            onPress={() => setSettings({ ...settings, rounds: (rounds % 10) + 1 })}
            style={[styles.choice, styles.chosen]}
          >
            <Text size="heading">{rounds}</Text>
          </Touchable>
        </View>
      </View>
    </GameHome>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'stretch',
    gap: 12,
    marginTop: 20,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.1)',
  },
  // Where a line has no room for both, what is chosen stands below its name.
  line: { ...inRow(8), flexWrap: 'wrap' },
  label: { flexGrow: 1 },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(0,0,0,.24)',
  },
  chosen: { borderColor: 'white' },
});
