/*
 * Lets the member try outlines on a large preview of their own picture, in two pages: those they
 * own and those for sale. An outline is known throughout by its position in the catalogue kept in
 * the store, with 0 for none. Pressing an owned one sets the preview and tells the caller at once;
 * pressing one for sale opens the shop sheet, and the purchase then ends in the same choose. Both
 * pages are drawn by Grid, which reads the catalogue again to name the rarities.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenParams } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { Avatar } from '../../shared/ui/Avatar';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { Icon } from '../../shared/ui/pictures/Icon';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { outlineRarity, Rarity } from '../../shared/words/rarities';
import { useTexts } from '../../shared/words/texts';
import { Done } from './Done';
import * as texts from './texts';

/** The staff's own: never sold. */
const staffOutline = 47;

/**
 * Narrows the screen's parameters to the outline case, so outline and onPick are typed as numbers
 * here.
 */
type OutlinesProps = Extract<ScreenParams['ProfileEditModal'], { type: 'outlineColors' }>;

/** The ring around the member's picture: one of their own, or one to buy. */
export function Outlines({ outline, onPick }: OutlinesProps) {
  const words = useTexts(texts.Outlines);
  const colors = useColors();
  const navigation = useNavigation();
  // Starts from the outline handed in and from then on lives here; the preview and the check mark
  // both follow it.
  const [chosen, setChosen] = useState(outline);
  // 0 is the member's own outlines, 1 the shop. The tabs and the pager share this value, so a
  // swipe and a press on a tab stay in step.
  const [page, setPage] = useState(0);
  const infos = useStore((state) => state.profileUpdate.userInfos);
  const owned = useStore((state) => state.profileUpdate.userColorsOutline);
  const all = useStore((state) => state.homeReducers.profileOutlineColors);
  // Keeps the positions, not the entries, of what has a value1. If the first of three entries has
  // none, the result is [1, 2]. Filtering the entries first would renumber them and break the
  // match with owned.
  const places = all.flatMap(({ value1 }, place) => (value1 ? [place] : []));
  // With places 1, 2, 5 and 47 and only 2 owned, 1 and 5 are left for sale.
  const forSale = places.filter((place) => !owned.includes(place) && place !== staffOutline);
  useHeader({
    title: words.title,
    right: chosen !== outline && <Done onPress={() => navigation.goBack()} />,
  });

  // Shared by the member's own page and by a finished purchase, so the preview and the caller are
  // told together.
  function choose(place: number) {
    setChosen(place);
    onPick(place);
  }

  // The member's own page puts 0 first, which is how an outline is taken off, and drops owned
  // positions whose catalogue entry has no value1. The shop gets no chosen value, so none of its
  // tiles is marked.
  return (
    <View style={[styles.page, { backgroundColor: colors.backgroundColor }]}>
      <View style={styles.preview}>
        <Avatar
          user={{ profile_img: infos.profile_img, profile_outline_color: chosen }}
          size={115}
        />
      </View>
      <PageTabs
        page={page}
        onChange={setPage}
        tabs={[
          { title: `${words.myOutlines} (${owned.length}/${places.length})` },
          { title: words.shop },
        ]}
      />
      <Pager page={page} onChange={setPage}>
        {[
          owned.length === 0 ? (
            <StateView
              key="own"
              icon="palette-outline"
              sticker="😰"
              title={words.dontHave}
              text={words.dontHaveDesc}
              action={{ label: words.shop, onPress: () => setPage(1) }}
            />
          ) : (
            <Grid
              key="own"
              places={[0, ...owned.filter((place) => all[place]?.value1)]}
              chosen={chosen}
              onPress={choose}
            />
          ),
          forSale.length === 0 ? (
            <StateView key="shop" icon="palette-outline" sticker="🎉" title={words.ownAll} />
          ) : (
            <Grid
              key="shop"
              places={forSale}
              onPress={(place) =>
                openSheet('modalShopOutlineColor', {
                  id: place,
                  rarity: all[place]?.rarity ?? 0,
                  ofAnyDay: true,
                  // Runs after the purchase and not on the press: closing the sheet without buying
                  // leaves the chosen outline as it was.
                  onBought: () => choose(place),
                })
              }
            />
          ),
        ]}
      </Pager>
    </View>
  );
}

interface GridProps {
  places: number[];
  /**
   * Without it no tile is marked, as undefined equals no position.
   */
  chosen?: number;
  onPress: (place: number) => void;
}

/** The member's own face, as each of them would frame it. */
function Grid({ places, chosen, onPress }: GridProps) {
  const words = useTexts(texts.Outlines);
  const { bottom } = useSafeAreaInsets();
  const { backgroundColor } = useColors();
  const rarities = useTexts(Rarity);
  const all = useStore((state) => state.homeReducers.profileOutlineColors);
  const { profile_img } = useStore((state) => state.profileUpdate.userInfos);

  // The order of the tests matters: 0 and the staff's outline have names of their own and must be
  // caught before the rarity is looked up. A position missing from the catalogue counts as rarity
  // 0, and a rarity without a word gives an empty name.
  function nameOf(place: number): string {
    if (!place) return words.none;
    if (place === staffOutline) return 'Admin';
    const rarity = outlineRarity(all[place]?.rarity ?? 0);
    return rarity ? rarities[rarity] : '';
  }
  return (
    <ScrollView contentContainerStyle={[styles.grid, { paddingBottom: bottom + 24 }]}>
      {places.map((place) => (
        <Touchable
          key={place}
          accessibilityLabel={place ? `${words.title} ${place}, ${nameOf(place)}` : words.none}
          aria-pressed={place === chosen}
          onPress={() => onPress(place)}
          style={styles.tile}
        >
          <Avatar bold user={{ profile_img, profile_outline_color: place }} size={50} />
          <Text size="date" color="quiet" numberOfLines={1}>
            {nameOf(place)}
          </Text>
          {place === chosen && (
            <View style={[styles.check, { backgroundColor }]}>
              <Icon name="check-circle" size={22} color="mainColor" />
            </View>
          )}
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * The check is positioned absolutely, so a tile keeps its 74 by 92 points whether chosen or not.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  preview: { alignItems: 'center', paddingVertical: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, padding: 16 },
  tile: { width: 74, height: 92, gap: 9, alignItems: 'center', justifyContent: 'center' },
  check: { position: 'absolute', right: 0, bottom: 24, borderRadius: 12, padding: 1 },
});
