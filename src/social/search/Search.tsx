import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sendRequest } from '../../shared/ask/useRequest';
import { postForm, repeatable } from '../../shared/net/requests';
import type { ListHandle } from '../../shared/lists/LongList.types';
import { Pieces } from '../../shared/ui/texts';
import { RoundButton } from '../../shared/ui/RoundButton';
import { SearchField } from '../../shared/ui/SearchField';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { useSignal } from '../../shared/basics/signal';
import { soughtIn } from '../../shared/basics/typed';
import { recentWords } from '../../shared/state/recentSearches';
import { tabPressedAgain } from '../../shared/state/signals';
import { Gradient } from '../../platform/Gradient';
import { useBackKey } from '../../platform/useBackKey';
import { nothingAsked, submitted, typed } from './asked';
import { forgetUsers, withWords } from './history';
import { Home } from './Home';
import { Recents } from './Recents';
import { Results } from './Results';
import * as texts from './texts';
import { useHome } from './useHome';

const path = '/app/utils/searchShow.php';

/** The second tab: people and things to discover, and a field that finds them. */
export default function Search() {
  const words = useTexts(texts.Search);
  const { back } = useTexts(Pieces);
  const { dawn, secondTextColor } = useColors();
  const { top } = useSafeAreaInsets();
  const [asked, setAsked] = useState(nothingAsked);
  const home = useHome();
  const field = useRef<TextInput>(null);
  const results = useRef<ListHandle>(null);
  /** Whether the results in view have been scrolled. */
  const scrolled = useRef<boolean[]>([]);
  const { text, focused, searched, page } = asked;
  const isOpen = focused || searched;

  function leave() {
    Keyboard.dismiss();
    setAsked(nothingAsked);
  }
  useBackKey(leave, useIsFocused() && isOpen);

  function toTop() {
    results.current?.scrollToOffset({ offset: 0, animated: true });
  }

  useSignal(tabPressedAgain, (tab) => {
    if (tab !== 'Search') return;
    if (focused) leave();
    else if (!searched) field.current?.focus();
    else if (scrolled.current[page]) toTop();
    else leave();
  });

  function stopTyping() {
    // The results stay, and so do the recent searches.
    setAsked((now) => ({ ...now, focused: now.focused && !now.searched }));
    if (!text.trim()) return;
    recentWords.set(withWords(recentWords.get(), text));
    void postForm({ path, fields: { textSearched: text } });
  }

  function forget() {
    forgetUsers();
    recentWords.clear();
    sendRequest(repeatable({ path, fields: { deleteSearchHistory: true }, unread: true }));
  }

  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      <Gradient colors={[dawn, 'transparent']} style={styles.dawn} />
      <View style={styles.bar}>
        {isOpen && (
          <RoundButton
            icon="arrow-left"
            label={back}
            size={25}
            color={secondTextColor}
            style={styles.back}
            onPress={leave}
          />
        )}
        <SearchField
          ref={field}
          label={words.searchRozider}
          value={text}
          style={styles.fill}
          onFocus={() => setAsked((now) => ({ ...now, focused: true }))}
          onBlur={stopTyping}
          onChangeText={(next) => setAsked((now) => typed(next, now))}
          onSubmitEditing={() => setAsked((now) => submitted(now.text, now))}
        />
      </View>
      {searched ? (
        <Results
          ref={results}
          text={soughtIn(text)}
          page={page}
          onPage={(next) => {
            if (next === page) toTop();
            else setAsked((now) => ({ ...now, page: next }));
          }}
          onScrolled={(place, isScrolled) => {
            scrolled.current[place] = isScrolled;
          }}
        />
      ) : focused ? (
        <Recents
          onSearch={(search) => {
            Keyboard.dismiss();
            setAsked((now) => submitted(search, now));
          }}
          onForget={forget}
        />
      ) : (
        <Home groups={home.groups} members={home.members} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dawn: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 60, paddingHorizontal: 16 },
  back: { marginLeft: -12 },
});
