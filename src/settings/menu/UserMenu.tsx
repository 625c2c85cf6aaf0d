/*
 * Puts the menu together: a head that stays in place, and below it a scrolling list with the
 * team's notice, the cards and the entries. `useMenu` loads the data once for both, and the cards
 * and entries get their parts of it as props. The notice doesn't come from there but from the
 * news, and takes no room while there is none.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { text } from '../../shared/net/shapes';
import { tabPressedAgain } from '../../shared/state/signals';
import { newsOf, useToldNews } from '../../shared/state/told';
import { column } from '../../shared/ui/column';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useSignal } from '../../shared/basics/signal';
import { MenuCards } from './MenuCards';
import { Entries } from './Entries';
import { Head } from './Head';
import { useMenu } from './useMenu';

/** The fifth tab: the member's own card, and the ways to all that is theirs. */
export default function UserMenu() {
  const menu = useMenu();
  const list = useRef<ScrollView>(null);
  // The signal tells which tab was pressed, so presses on other tabs are passed over.
  useSignal(tabPressedAgain, (tab) => {
    if (tab === 'UserMenu') list.current?.scrollTo({ y: 0, animated: true });
  });

  return (
    <View style={styles.fill}>
      <Head />
      <ScrollView ref={list} bounces={false} overScrollMode="never" contentContainerStyle={column}>
        <TeamNotice />
        <MenuCards visitors={menu.dataUsers} gotDailyBonus={menu.gotDailyBonus} />
        <Entries favourites={menu.favUsers} />
      </ScrollView>
    </View>
  );
}

const Notice = newsOf({ adminInfo: text });

/** What the team has to say to everybody. */
function TeamNotice() {
  const [notice, setNotice] = useState('');
  // null leaves the last notice standing, while an empty text goes through and takes it away.
  useToldNews(Notice, ({ adminInfo }) => adminInfo !== null && setNotice(adminInfo));
  const { borderColor } = useColors();
  // Has to stay below the hooks, which must run in the same order on every drawing.
  if (!notice) return null;
  return (
    <View style={[styles.notice, { borderColor }]}>
      <Text color="quiet" center>
        {notice}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { paddingVertical: 12, paddingHorizontal: 16, borderBottomWidth: 1 },
});
