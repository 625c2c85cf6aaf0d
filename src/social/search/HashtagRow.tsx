import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { counted } from '../../shared/words/counts';
import type { Hashtag } from './useResults';

/** A hashtag among the results, and how much there is behind it. */
export function HashtagRow({ tag }: { tag: Hashtag }) {
  const colors = useColors();
  const { followers, contentsCounted } = useTexts(Main);
  const language = useLanguage();
  const { hashtag, src, typeMSG, nbFollowers, nbContents } = tag;
  const about = [
    typeMSG,
    nbFollowers > 0 && counted(nbFollowers, followers, language),
    nbContents > 0 && counted(nbContents, contentsCounted, language),
  ].filter(Boolean);

  return (
    <Ground
      label={`#${hashtag}`}
      onPress={() => pushScreen('HashtagsShow', { hashtag })}
      style={styles.row}
    >
      {src ? (
        <Photo source={src} style={styles.picture} />
      ) : (
        <Gradient
          colors={[
            `rgb(${tag.rand1},${tag.rand2},${tag.rand3})`,
            `rgb(${tag.rand4},${tag.rand5},${tag.rand6})`,
          ]}
          style={styles.picture}
        />
      )}
      <Box style={styles.words}>
        <Words lines={1} style={[styles.name, { color: colors.secondTextColor }]}>
          #{hashtag}
        </Words>
        {about.length > 0 && (
          <Words lines={1} style={[styles.about, { color: colors.quiet }]}>
            {about.join(' · ')}
          </Words>
        )}
      </Box>
    </Ground>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(12), height: 66, paddingHorizontal: 16 },
  picture: { width: 50, height: 50, borderRadius: 10 },
  words: { flex: 1, flexShrink: 1 },
  name: sizes.row,
  about: sizes.rowNote,
});
