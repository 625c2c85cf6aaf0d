import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../../../shared/net/medias';
import { pushScreen } from '../../../shared/open/navigation';
import { useStore } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Avatar } from '../../../shared/ui/Avatar';
import { Card } from '../../../shared/ui/Card';
import { Moving } from '../../../shared/ui/Moving';
import { Photo } from '../../../shared/ui/Photo';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { isDark, useColors } from '../../../shared/ui/theme';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { useLow } from '../top/measures';
import { offerOfDay } from './offer';
import { useSteps } from '../../../shared/basics/useSteps';

/** Its parts come in one after the other. */
const entrance = [16, 266, 516, 766];
const allThere: number[] = [];
const title = 'Boutique du jour';

interface ShopDayProps {
  first: boolean;
  /** In one line. */
  small: boolean;
}

/** What the shop offers today alone. */
export function ShopDay({ first, small }: ShopDayProps) {
  const offer = offerOfDay.useValue();
  const hasOutline = useStore(({ homeReducers }) =>
    Boolean(homeReducers.profileOutlineColors[offer?.outlineColor?.id ?? -1]),
  );
  const profile_img = useStore((state) => state.profileUpdate.userInfos.profile_img);
  const { close } = useTexts(Main);
  const colors = useColors();
  const isLow = useLow();
  // Seen before, or arriving later, it is there at once.
  const [enters] = useState(first && Boolean(offer));
  const step = useSteps(enters ? entrance : allThere);
  const isOut = (place: number) => !enters || step > place;
  if (!offer?.contentColors.length) return null;
  const { badge, contentColors, hat, outlineColor } = offer;
  const Item = small ? Mark : Offer;
  const offers = (
    <Touchable
      accessibilityLabel={small ? title : undefined}
      style={small ? styles.marks : styles.offer}
      onPress={() => pushScreen('Doro')}
    >
      {badge && (
        <Item name="Badge" out={isOut(0)}>
          <Photo source={getMediaURL('users/badges_icons/', badge.icon)} style={styles.picture} />
        </Item>
      )}
      {outlineColor && hasOutline && (
        <Item name="Contour" out={isOut(1)}>
          <Avatar user={{ profile_img, profile_outline_color: outlineColor.id }} size={42} />
        </Item>
      )}
      <Item name="Couleurs" out={isOut(2)}>
        <View style={styles.dots}>
          {contentColors.slice(0, 3).map(({ val }) => (
            <View
              key={val}
              style={[styles.dot, { backgroundColor: val, borderColor: colors.backgroundColor }]}
            />
          ))}
        </View>
      </Item>
      {hat && (
        <Item name="Couvre-chef" out={isOut(3)}>
          <Photo source={getMediaURL('users/hats_icons/', hat.icon)} style={styles.picture} />
        </Item>
      )}
    </Touchable>
  );

  return (
    <Card style={[styles.card, small && (isLow ? styles.lowLine : styles.line)]}>
      <View style={styles.head}>
        {!small && <Picture name="gigs" size={20} />}
        <Text size="name" style={[styles.title, isDark(colors) && styles.bright]}>
          {title}
        </Text>
        {small && offers}
        <RoundButton
          icon="close"
          size={20}
          label={`${close} ${title}`}
          onPress={() => offerOfDay.set(null)}
        />
      </View>
      {!small && offers}
    </Card>
  );
}

interface OfferProps {
  name: string;
  out: boolean;
  children: ReactNode;
}

function Mark({ children }: OfferProps) {
  const isLow = useLow();
  return (
    <View style={[styles.mark, isLow && styles.lowMark]}>
      <View style={{ transform: [{ scale: isLow ? 0.45 : 0.65 }] }}>{children}</View>
    </View>
  );
}

function Offer({ name, out, children }: OfferProps) {
  const isLow = useLow();
  return (
    <Moving
      over={250}
      pace="springy"
      style={[styles.item, isLow && styles.lowItem, !out && styles.aside]}
    >
      <View style={[styles.drawing, isLow && styles.small]}>{children}</View>
      <Text size="date" color="quiet">
        {name}
      </Text>
    </Moving>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 0 },
  head: { ...inRow(8), paddingLeft: 14 },
  title: { flex: 1, color: 'rgb(0, 118, 146)' },
  bright: { color: 'rgb(58, 194, 222)' },
  offer: { flexDirection: 'row', paddingHorizontal: 6, paddingBottom: 12 },
  // As high as the whole card less a banner.
  line: { height: 66, justifyContent: 'center' },
  lowLine: { height: 45 },
  marks: { flexDirection: 'row' },
  mark: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  lowMark: { width: 24 },
  item: { flex: 1, alignItems: 'center', gap: 6 },
  lowItem: { gap: 2, marginBottom: -4 },
  aside: { opacity: 0, transform: [{ translateX: -25 }] },
  drawing: { height: 54, alignItems: 'center', justifyContent: 'center' },
  small: { height: 38, transform: [{ scale: 0.7 }] },
  picture: { width: 50, height: 50, borderRadius: 25 },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: 54 },
  dot: { width: 27, height: 27, margin: -1, borderWidth: 2, borderRadius: 14 },
});
