import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { shortCount } from '../../shared/words/counts';
import { getMediaURL } from '../../shared/net/medias';
import { balanceIn } from '../../shared/state/balance';
import { useStore } from '../../shared/state/store';
import { Avatar } from '../../shared/ui/Avatar';
import { Moving } from '../../shared/ui/Moving';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useLanguage } from '../../shared/words/texts';
import type { DailyShop } from '../../shared/state/home';
import { useDailyShop } from './useMenu';

/** By turns what the member has to spend, and what the shop sells today. */
export function ShopWindow() {
  const shop = useDailyShop();
  const turn = useTurns();
  const showsBalance = turn % 4 < 2;
  return (
    <Moving over={500} style={[styles.row, turn % 2 === 1 && styles.hidden]}>
      {showsBalance ? <Balance /> : shop && <Teaser shop={shop} />}
    </Moving>
  );
}

/**
 * Counts up: even numbers last for 5.5 s, in which something shows, odd ones for the half second
 * between.
 */
function useTurns(): number {
  const [turn, setTurn] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(setTurn, turn % 2 ? 500 : 5500, turn + 1);
    return () => clearTimeout(timer);
  }, [turn, isFocused]);
  return turn;
}

function Balance() {
  const language = useLanguage();
  const gigs = useStore(balanceIn);
  return (
    <>
      <Text size="name">{shortCount(gigs, language)}</Text>
      <Picture name="gigs" size={22} />
    </>
  );
}

function Teaser({ shop: { badge, hat, outlineColor, contentColors } }: { shop: DailyShop }) {
  const picture = useStore((state) => state.profileUpdate.userInfos.profile_img);
  const hasOutline = useStore(({ homeReducers }) =>
    Boolean(outlineColor && homeReducers.profileOutlineColors[outlineColor.id]),
  );
  return (
    <>
      {badge && (
        <Photo source={getMediaURL('users/badges_icons/', badge.icon)} style={styles.ware} />
      )}
      {hat && (
        <Photo
          source={getMediaURL('users/hats_icons/', hat.icon)}
          fit="contain"
          style={styles.ware}
        />
      )}
      {outlineColor && hasOutline && (
        <Avatar
          user={{ profile_img: picture, profile_outline_color: outlineColor.id }}
          size={24}
          style={styles.outline}
        />
      )}
      {contentColors.length > 0 && (
        <View style={styles.colors}>
          {contentColors.slice(0, 3).map(({ val }) => (
            <View key={val} style={[styles.color, { backgroundColor: val }]} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(6), height: 32 },
  hidden: { opacity: 0 },
  ware: { width: 26, height: 26 },
  outline: { margin: 4 },
  colors: { width: 26, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 2 },
  color: { width: 12, height: 12, borderRadius: 6 },
});
