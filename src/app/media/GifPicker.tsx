/*
 * Shows a sheet with a search field over a two-column masonry of GIFs. The typed text lives here
 * and drives `useGifs`, whose list `PagedList` draws. A tap closes the sheet and hands the whole
 * GIF to the caller through `onPick`.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSheet } from '../sheets/openSheet';
import { PagedList } from '../ui/lists/PagedList';
import { Photo } from '../ui/Photo';
import { SearchField } from '../ui/SearchField';
import { SheetPanel } from '../ui/SheetPanel';
import { Touchable } from '../ui/Touchable';
import { useColors } from '../ui/theme';
import { useTexts } from '../ui/texts';
import type { Gif } from './gifs';
import { Media } from './texts';
import { useGifs } from './useGifs';

/** The GIF catalogue: what everybody likes now, and a search. */
export default function GifPicker({ onPick }: { onPick: (gif: Gif) => void }) {
  const texts = useTexts(Media);
  const colors = useColors();
  const { close } = useSheet();
  const { width, height } = useWindowDimensions();
  const [wanted, setWanted] = useState('');
  // Trimmed for the query only: the field keeps its spaces while typing, yet "cat" and "cat " ask
  // for the same list.
  const gifs = useGifs(wanted.trim());
  // Half the sheet's width less 14, with the width capped at 600: a 390 wide window gives 181, a
  // 1024 wide one 286. The height below follows from `ratio`, width over height, so the space is
  // known before the picture arrives.
  const column = Math.min(width, 600) / 2 - 14;

  return (
    <SheetPanel title={texts.gifs} still style={{ height: height * 0.75 }}>
      <SearchField label={texts.searchGif} value={wanted} onChangeText={setWanted} />
      <View style={styles.list}>
        <PagedList
          list={gifs}
          masonry
          numColumns={2}
          keyOf={({ id }) => id}
          empty={{ icon: 'file-gif-box', title: texts.noGif, text: texts.noGifText }}
        >
          {(gif) => (
            <Touchable
              accessibilityLabel={gif.title || texts.gifs}
              onPress={() => {
                // Closing comes first, so whatever `onPick` opens is asked for after this sheet
                // was told to go.
                close();
                onPick(gif);
              }}
              style={styles.gif}
            >
              <Photo
                source={gif.preview}
                style={{
                  width: column,
                  height: column / gif.ratio,
                  borderRadius: 10,
                  backgroundColor: colors.backgroundColorContentLoading,
                }}
              />
            </Touchable>
          )}
        </PagedList>
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: 12 },
  gif: { padding: 4, alignItems: 'center' },
});
