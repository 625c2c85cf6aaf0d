import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { useSteps } from '../../shared/basics/useSteps';
import { getMediaURL } from '../../shared/net/medias';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Confetti } from '../../shared/ui/Confetti';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Picture } from '../../shared/ui/pictures/Picture';
import { playSound } from '../../shared/ui/sounds';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Reward } from './records';
import { TovreNoel } from './texts';

interface OpeningProps {
  gift: number;
  /** null until the service has drawn it. */
  reward: Reward | null;
  onLeave: () => void;
}

/** The chosen gift, and then what was in it. */
export function Opening({ gift, reward, onLeave }: OpeningProps) {
  const { opens } = useTexts(TovreNoel);
  const box = <Picture name={`christmas/gift${gift as 1}`} size={128} />;
  return reward ? (
    <Revealed reward={reward} onLeave={onLeave}>
      {box}
    </Revealed>
  ) : (
    <Motion motion="drop" role="status" aria-label={opens} style={styles.middle}>
      {box}
    </Motion>
  );
}

/** It shakes for so long. */
const moments = [5000];

/** Over the whole page, once the gift is open. */
export function Cheers() {
  return useSteps(moments) > 0 && <Confetti />;
}

interface RevealedProps {
  reward: Reward;
  onLeave: () => void;
  children: React.ReactNode;
}

function Revealed({ reward, onLeave, children }: RevealedProps) {
  const { youWin } = useTexts(TovreNoel);
  const { leave } = useTexts(Main);
  const isShown = useSteps(moments) > 0;
  useEffect(() => playSound('christmas_opening'), []);

  if (!isShown) {
    return (
      <View style={styles.middle}>
        <Motion motion="hop">{children}</Motion>
      </View>
    );
  }
  return (
    <View style={styles.middle}>
      <Motion motion="grow" style={styles.card}>
        <Text size="heading" center style={styles.ink}>
          {youWin}
        </Text>
        <Drawing reward={reward} />
        <Text size="dialog" role="heading" center style={styles.ink}>
          {reward.titleFR}
        </Text>
      </Motion>
      <Button ground="loggedOut" label={leave} onPress={onLeave} />
    </View>
  );
}

const pictures: Record<string, PictureName | undefined> = {
  premium: 'premiumBadge',
  detective: 'detectiveBadge',
  gigs: 'gigs',
  badge: 'christmas/gift1',
};

function Drawing({ reward: { title, badgeInfo, colorsOutline } }: { reward: Reward }) {
  const { profile_img } = useStore((state) => state.profileUpdate.userInfos);
  const badge = useStore(({ mainReducer }) =>
    mainReducer.badges.find(({ id }) => id === badgeInfo?.id),
  );
  const [first, second = first] = colorsOutline;
  if (title === 'badge' && badge) {
    const source = getMediaURL('users/badges_icons/', badge.icon);
    return <Photo source={source} fit="contain" style={styles.picture} />;
  }
  if (title === 'outline_colors' && first && second) {
    return (
      <Gradient colors={[first, second]} style={styles.ring}>
        <Face picture={profile_img} size={76} />
      </Gradient>
    );
  }
  const picture = pictures[title];
  return picture && <Picture name={picture} size={70} />;
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, minHeight: 320 },
  card: {
    alignItems: 'center',
    gap: 14,
    minWidth: 250,
    padding: 24,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0px 12px 32px rgba(0,0,0,.25)',
  },
  ink: { color: '#264d3b' },
  picture: { width: 70, height: 70 },
  ring: disc(85),
});
