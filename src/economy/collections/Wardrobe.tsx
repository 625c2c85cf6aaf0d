import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import type { BadgeInfo } from '../../shared/state/records';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { column } from '../../shared/ui/column';
import { inRow } from '../../shared/ui/inRow';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { WareKind } from '../WareCard';
import { wareURL } from '../WareCard';
import type { ShelfProps } from './Shelf';
import { Shelf } from './Shelf';
import { Collection } from './texts';
import { useWear } from './useWear';

interface WardrobeProps {
  kind: WareKind;
  desc: string;
  /** Of the row of what the shop sells. */
  shop: string;
  /** What is worn now: its label, its name and its picture, and what else can be done with it. */
  worn: { label: string; name: string; drawing: ReactNode; right?: ReactNode };
  /** Above everything. */
  top?: ReactNode;
  /** Rows before that of the shop. */
  shelves?: readonly ShelfProps[];
}

/** The entry that is never for sale. */
export const reservedWare = '83';

/** A collection of things to wear, with the one that is worn below. */
export function Wardrobe({ kind, desc, shop, worn, top, shelves = [] }: WardrobeProps) {
  const texts = useTexts(Collection);
  const colors = useColors();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const catalogue = useStore(({ mainReducer }) =>
    kind === 'badge' ? mainReducer.badges : mainReducer.hats,
  );
  const owned = useStore(({ profileUpdate }) =>
    kind === 'badge' ? profileUpdate.userBadges : profileUpdate.userHats,
  );
  const current = useStore(({ profileUpdate }) => profileUpdate.userInfos[kind]);
  const { remove } = useWear(kind);
  const open = useWareSheet(kind);
  useHeader({
    right: (
      <Button small kind="quiet" label={texts.toShop} onPress={() => navigation.navigate('Doro')} />
    ),
  });

  const pieces = catalogue
    .filter(({ id }) => id !== reservedWare)
    .map((ware) => ({
      key: ware.id,
      name: ware.name,
      drawing: <Photo source={wareURL(kind, ware.icon)} fit="contain" style={styles.ware} />,
      isOwned: owned.includes(ware.id),
      isWorn: ware.id === current,
      onPress: () => open(ware),
    }));

  return (
    <View style={styles.page}>
      {top}
      <ScrollView contentContainerStyle={styles.scrolled}>
        <Text color="quiet" style={styles.desc}>
          {desc}
        </Text>
        {shelves.map((shelf) => (
          <Shelf key={shelf.title} {...shelf} />
        ))}
        <Shelf title={shop} pieces={pieces} />
      </ScrollView>
      <View
        style={[
          styles.foot,
          {
            borderTopColor: colors.borderColor,
            backgroundColor: colors.backgroundColor,
            paddingBottom: bottom + 16,
          },
        ]}
      >
        {worn.drawing}
        <View style={styles.words}>
          <Text size="username" color="quiet">
            {worn.label}
          </Text>
          <Text size="heading">{worn.name}</Text>
        </View>
        {worn.right}
        {current !== null && current !== '-1' && (
          <Button small danger kind="second" label={texts.delete} onPress={remove} />
        )}
      </View>
    </View>
  );
}

/** Opens one of them; once it is worn there, the member is brought back to where they came from. */
export function useWareSheet(kind: WareKind): (ware: BadgeInfo) => void {
  const navigation = useNavigation();
  const isDone = useRef(false);
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (isDone.current && navigation.canGoBack()) navigation.goBack();
        isDone.current = false;
      }),
    [navigation],
  );
  const onWorn = () => {
    isDone.current = true;
  };
  return (ware) =>
    kind === 'badge'
      ? openSheet('modalBadgeBuy', { kind, ware, onWorn })
      : openSheet('modalHatBuy', { kind, ware, onWorn });
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scrolled: { ...column, paddingTop: 12, paddingBottom: 24 },
  desc: { paddingHorizontal: 16 },
  ware: { width: 50, height: 50 },
  foot: { ...inRow(12), paddingTop: 12, paddingHorizontal: 16, borderTopWidth: 1 },
  words: { flex: 1 },
});
