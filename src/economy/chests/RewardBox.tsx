import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../shared/state/store';
import { Photo } from '../../shared/ui/Photo';
import type { Paint, PictureName } from '../../shared/ui/pictures/pictures';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Outlined } from '../Outlined';
import { wareURL } from '../WareCard';
import { badgeColors, hatColors } from '../wares';
import type { RewardShown } from './rewards';

/** Pictures and inks of what needs no more than these. */
const plain: Record<string, [PictureName, string]> = {
  gigs: ['gigs', '#0072b1'],
  'grade premium': ['premiumBadge', '#b3262e'],
  'grade detective': ['detectiveBadge', '#1c6c9f'],
  'grade vip': ['vip', '#8f6800'],
  emoji_packs_all: ['emoji', '#323232'],
  unlocked_profile_music: ['musicColored', '#ba0064'],
  unlocked_profile_cover: ['addPhoto', '#ac0032'],
  tovreboost: ['promoteColored', '#ba0064'],
  didorizire: ['didoRizire', '#c00073'],
};

/** One thing that was in the chest, with its name. */
export function RewardBox({ reward }: { reward: RewardShown }) {
  const { drawing, ink } = useDrawn(reward);
  return (
    <View style={styles.box}>
      {drawing}
      <View style={styles.pill}>
        <Text size="heading" center color={ink}>
          {reward.titleFR}
        </Text>
      </View>
    </View>
  );
}

function useDrawn(reward: RewardShown): { drawing: ReactNode; ink: string } {
  const { nom, pseudo } = useStore((state) => state.profileUpdate.userInfos);
  const { type, value, badgeInfo, hatInfos, colorNameInfos, outlineInfos, values } = reward;
  const ware = badgeInfo ?? hatInfos;
  if (ware) {
    const kind = badgeInfo ? 'badge' : 'hat';
    const colors = badgeInfo ? badgeColors : hatColors;
    return {
      drawing: <Photo source={wareURL(kind, ware.icon)} fit="contain" style={styles.picture} />,
      ink: colors[ware.rarity - 1] ?? '#323232',
    };
  }
  if (outlineInfos) {
    return { drawing: <Outlined outline={outlineInfos.id} size={76} />, ink: '#ca0063' };
  }
  if (colorNameInfos) {
    const { color } = colorNameInfos;
    return {
      drawing: (
        <Text size="screen" style={[styles.name, { color, borderColor: color }]}>
          {nom || pseudo}
        </Text>
      ),
      ink: color,
    };
  }
  if (values.length) {
    const dots = values.map((color, place) => (
      <View key={place} style={[styles.dot, { backgroundColor: color.value }]} />
    ));
    return { drawing: <View style={styles.dots}>{dots}</View>, ink: '#323232' };
  }
  const [picture, ink] = plain[type] ?? plain[`${type} ${value}`] ?? [undefined, '#323232'];
  return { drawing: picture && <Picture name={picture} size={80} color={ink as Paint} />, ink };
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 8,
    width: 250,
    maxWidth: '100%',
    padding: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.75)',
    boxShadow: '0px 12px 32px rgba(0,0,0,.2)',
  },
  pill: {
    maxWidth: '100%',
    paddingVertical: 7,
    paddingHorizontal: 15,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  picture: { width: 80, height: 80 },
  name: { padding: 10, borderWidth: 1, borderRadius: 15, backgroundColor: 'white' },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 5, maxWidth: 180 },
  dot: { width: 26, height: 26, borderRadius: 13 },
});
