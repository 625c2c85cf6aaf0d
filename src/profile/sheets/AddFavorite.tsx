/*
 * Lets the member confirm that somebody joins their favourites, then shows the success in the same
 * sheet before it goes away. Pressing the button sends the request; its onDone flips isAdded,
 * which swaps the title and replaces the explanation and button with a growing star. The same flag
 * starts the effect that times the departure, so nothing here leaves the sheet until the request
 * has succeeded.
 */
import { useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { userKept } from '../../content/favorites/kept';
import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { setFavorite } from '../../shared/people/bonds';
import { Marked } from './Marked';
import * as texts from './texts';
import { deepGold } from '../../shared/ui/theme';
import type { SheetProps } from '../../shared/open/names';

/** Keeps somebody among the member's favourites. */
export default function AddFavorite({ user, onChange }: SheetProps<'modalAddUserFavorite'>) {
  const words = useTexts(texts.AddFavorite);
  const { busy, hold, leave } = useSheet();
  // False until the request is done, never set on the press itself, so a request that fails leaves
  // the explanation and the button in place for another try.
  const [isAdded, setAdded] = useState(false);
  const [add] = useRequest(() => ({
    ...setFavorite({
      idUser: user.id,
      to: true,
      show: onChange,
      onDone() {
        setAdded(true);
        userKept.send();
      },
    }),
    sheet: 'stays',
  }));

  // Does nothing on the first render, as isAdded is still false. Once it is true, the sheet is
  // held, and the timer gives the hold back before it leaves.
  useEffect(() => {
    if (!isAdded) return;
    // The star is seen to its end.
    const release = hold();
    // The star grows for 700 ms (see styles.star), so 1450 ms leaves it about 750 ms at full size.
    // Lengthen both together.
    const end = setTimeout(() => {
      release();
      leave();
    }, 1450);
    // Without this, a sheet taken down early would still have leave called by the pending timer.
    return () => clearTimeout(end);
  }, [isAdded, hold, leave]);

  return (
    <SheetPanel>
      <View style={styles.body}>
        <Marked mark={<Icon name="star" size={20} color={gold} />}>
          <Face picture={user.profileImg} size={80} />
        </Marked>
        <Text size="dialog" color="gold" center style={styles.title}>
          {isAdded
            ? `${user.pseudo} ${words.addedFav}`
            : `${words.addFav} ${user.pseudo} ${words.toFavorites}`}
        </Text>
        {isAdded ? (
          <Motion motion="grow" style={styles.star}>
            <Icon name="star" size={50} color={gold} />
          </Motion>
        ) : (
          <>
            <Text color="quiet" center>
              {`${words.explain1} ${user.pseudo} ${words.explain2}`}
            </Text>
            <Button
              full
              label={words.add}
              color={deepGold}
              busy={busy}
              onPress={() => void add()}
              style={styles.button}
            />
          </>
        )}
      </View>
    </SheetPanel>
  );
}

const gold = 'rgb(255, 204, 0)';

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingTop: 20, paddingHorizontal: 10 },
  title: { marginTop: 16, marginBottom: 8 },
  star: { paddingVertical: 24, animationDuration: '700ms' } as ViewStyle,
  button: { marginTop: 20 },
});
