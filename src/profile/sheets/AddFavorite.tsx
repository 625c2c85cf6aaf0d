import { useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../app/net/useRequest';
import { useSheet } from '../../app/sheets/openSheet';
import { dispatch } from '../../app/store/store';
import { Button } from '../../app/ui/Button';
import { Face } from '../../app/ui/Face';
import { Motion } from '../../app/ui/Motion';
import { Icon } from '../../app/ui/pictures/Icon';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { Text } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
import { setFavorite } from '../actions/setFavorite';
import type { ProfileSheets } from '../sheets';
import { Marked } from './Marked';
import * as texts from './texts';

/** Keeps somebody among the member's favourites. */
export default function AddFavorite({ user, onAdded }: ProfileSheets['modalAddUserFavorite']) {
  const words = useTexts(texts.AddFavorite);
  const { busy } = useSheet();
  const [isAdded, setAdded] = useState(false);
  const [add] = useRequest(() => ({
    ...setFavorite(user.id),
    sheet: 'stays',
    onDone() {
      onAdded();
      setAdded(true);
    },
  }));

  useEffect(() => {
    if (!isAdded) return;
    // The star is seen to its end.
    dispatch({ type: 'SET_STATUS_MODAL_REQUEST', value: true });
    const end = setTimeout(() => {
      dispatch({ type: 'SET_STATUS_MODAL_REQUEST', value: false });
      dispatch({ type: 'CLOSE_MODAL', value: true });
    }, 1450);
    return () => clearTimeout(end);
  }, [isAdded]);

  return (
    <SheetPanel>
      <View style={styles.body}>
        <Marked mark={<Icon name="star" size={20} color={gold} />}>
          <Face picture={user.profileImg} size={80} />
        </Marked>
        <Text size="dialog" center style={styles.title}>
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
              color={gold}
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
  title: { marginTop: 16, marginBottom: 8, color: gold },
  star: { paddingVertical: 24, animationDuration: '700ms' } as ViewStyle,
  button: { marginTop: 20 },
});
