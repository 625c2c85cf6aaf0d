import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSheet } from '../open/openSheet';
import { PagedList } from '../lists/PagedList';
import { Photo } from '../ui/Photo';
import { SearchField } from '../ui/SearchField';
import { SheetPanel } from '../ui/SheetPanel';
import { Bone, Skeleton } from '../ui/Skeleton';
import { Touchable } from '../ui/Touchable';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import type { Gif } from './gifs';
import { Media } from './texts';
import { useGifs } from './useGifs';

/** The GIF catalogue: what everybody likes now, and a search. */
export default function GifPicker({ onPick }: { onPick: (gif: Gif) => void }) {
  const texts = useTexts(Media);
  const colors = useColors();
  const { closeThen } = useSheet();
  const { width, height } = useWindowDimensions();
  const [wanted, setWanted] = useState('');
  const gifs = useGifs(wanted.trim());

  return (
    // Above a keyboard it takes all the room there is.
    <SheetPanel
      title={texts.gifs}
      still
      style={{ height: Math.max(height * 0.75, Math.min(height * 0.85, 480)) }}
    >
      <SearchField label={texts.searchGif} value={wanted} onChangeText={setWanted} />
      <View style={styles.list}>
        <PagedList
          list={{ ...gifs, rows: pairsOf(gifs.rows) }}
          skeleton={
            <Skeleton style={styles.pair}>
              <Bone height={130} radius={10} style={styles.bone} />
              <Bone height={130} radius={10} style={styles.bone} />
            </Skeleton>
          }
          empty={{ icon: 'file-gif-box', title: texts.noGif, text: texts.noGifText }}
        >
          {(pair) => {
            const high = heightOf(pair, Math.min(width, 600) - 24);
            return (
              <View style={styles.pair}>
                {pair.map((gif) => (
                  <Touchable
                    key={gif.id}
                    accessibilityLabel={gif.title || texts.gifs}
                    onPress={closeThen(() => onPick(gif))}
                    style={{ width: high * gif.ratio, height: high }}
                  >
                    <Photo
                      source={gif.preview}
                      style={[
                        styles.gif,
                        { backgroundColor: colors.backgroundColorContentLoading },
                      ]}
                    />
                  </Touchable>
                ))}
              </View>
            );
          }}
        </PagedList>
      </View>
    </SheetPanel>
  );
}

/** Two lie side by side, as high as each other. */
function pairsOf(gifs: Gif[]): Gif[][] {
  return gifs.flatMap((_, place) => (place % 2 === 0 ? [gifs.slice(place, place + 2)] : []));
}

function heightOf(pair: Gif[], width: number): number {
  const ratio = pair.reduce((sum, gif) => sum + gif.ratio, 0);
  return Math.min((width - gap * (pair.length - 1)) / ratio, 240);
}

const gap = 8;

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: 12 },
  pair: { flexDirection: 'row', gap, marginBottom: gap },
  gif: { flex: 1, borderRadius: 10 },
  bone: { flex: 1 },
});
