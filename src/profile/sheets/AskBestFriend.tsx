/*
 * Sends a request to be best friends, paid in Doro, under a name picked from a fixed list. The
 * chips set the name, and the button sends only once there is one; before that it shows a toast
 * that asks for it. The request is built by trade, which gets the price shown under the button.
 * The opener is told through onAsked however the request ends, while the success toast is kept for
 * a request that went through.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pairName, pairNames } from '../../shared/people/pairNames';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Chip } from '../../shared/ui/Chip';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import * as texts from './texts';
import { TwoFaces } from '../../shared/people/TwoFaces';
import type { SheetProps } from '../../shared/open/names';

/** In Doro. */
const price = 100;

/** Asks somebody to be the member's best friend, under a name for the two of them. */
export default function AskBestFriend({ user, onAsked }: SheetProps<'modalAskBFF'>) {
  const words = useTexts(texts.AskBestFriend);
  const language = useLanguage();
  const { busy } = useSheet();
  // Null until a chip is pressed, and never null again. It holds the entry of pairNames.FR itself,
  // not the translated label, so what is sent doesn't depend on the language of the one who asks;
  // pairName translates it just for display.
  const [name, setName] = useState<string | null>(null);
  // The constant price is used both here and in the foot of the sheet, so the amount passed on and
  // the amount shown can't drift apart.
  const [ask] = useRequest(() =>
    trade({
      path: '/app/social/bff/BFFActions.php',
      fields: { action: 'ask', idElseUser: user.id, name },
      price,
      sheet: 'closesWhenDone',
      // onAsked also runs on refusal and failure, so an opener must not take it as proof that the
      // request was made.
      onDone() {
        onAsked();
        showToast(`${words.BFFSended} ${user.pseudo}`);
      },
      onRefused: onAsked,
      onFailed: onAsked,
    }),
  );

  return (
    <SheetPanel
      title={words.BFFDesc}
      text={words.BFFDesc2}
      foot={
        <>
          <Button
            full
            label={`${words.ask} ${user.pseudo} ${words.inBFF}`}
            busy={busy}
            onPress={() => (name === null ? showToast(words.BFFStatus) : void ask())}
          />
          <View style={styles.price}>
            <Text weight="bold">{price}</Text>
            <Picture name="gigs" size={20} label="Doro" />
          </View>
        </>
      }
    >
      <TwoFaces picture={user.profileImg} sign="bff" />
      <View style={styles.names}>
        {pairNames.FR.map((each) => (
          <Chip
            key={each}
            label={pairName(each, language)}
            chosen={each === name}
            disabled={busy}
            onPress={() => setName(each)}
            style={styles.name}
          />
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 5 },
  name: { flexGrow: 1, minWidth: '40%', justifyContent: 'center', height: 44, borderRadius: 15 },
  price: { ...inRow(6), justifyContent: 'center', paddingTop: 10, paddingBottom: 4 },
});
