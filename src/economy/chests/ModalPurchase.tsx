import { useEffect } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hideSystemBars } from '../../platform/systemBars';
import { useSteps } from '../../shared/basics/useSteps';
import { useQuiet } from '../../shared/media/useQuiet';
import type { ScreenProps } from '../../shared/open/names';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { Confetti } from '../../shared/ui/Confetti';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { playSound } from '../../shared/ui/sounds';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { chestKinds } from '../chestKinds';
import { Festive } from '../Festive';
import { RewardBox } from './RewardBox';
import { ChestBuy } from './texts';

/** Three times the chest shakes and rests, then it opens: at these milliseconds, whatever happens. */
const moments = [600, 1400, 1800, 2600, 3000, 3800];

/** A chest opens and shows what was in it. */
export default function ModalPurchase({ route, navigation }: ScreenProps<'ModalPurchase'>) {
  const { chest, rewards } = route.params;
  const texts = useTexts(ChestBuy);
  const { close } = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const kind = chestKinds.find(({ number }) => number === chest) ?? chestKinds[0]!;
  const step = useSteps(moments);
  const isOpen = step === moments.length;
  const shakes = !isOpen && step % 2 === 1;
  // On a small phone the rewards need the room.
  const isShort = height < 700;
  const size = isShort ? height * 0.18 : Math.min(188, height * 0.22);
  const footHeight = isShort ? 90 : 140;
  useLeaveGuard(isOpen ? null : () => {});
  useQuiet();

  useEffect(() => {
    hideSystemBars(true);
    return () => hideSystemBars(false);
  }, []);
  useEffect(() => {
    if (shakes) playSound('chest_open_waiting');
    if (isOpen) playSound('chest_opened');
  }, [shakes, isOpen]);

  const drawing = <Picture name={isOpen ? kind.opened : kind.closed} size={size} />;
  return (
    <Festive whole colors={kind.colors}>
      {isOpen && <Rays center={footHeight + 24 + size / 2} />}
      <View style={[styles.top, isShort && styles.shortTop]}>
        {isOpen && (
          <Motion motion="grow">
            <Text size="screen" role="heading" center>
              {texts.youGot}
            </Text>
          </Motion>
        )}
      </View>
      <ScrollView contentContainerStyle={styles.rewards}>
        {isOpen &&
          rewards.map((reward, place) => (
            <Motion key={place} motion="rise">
              <RewardBox reward={reward} />
            </Motion>
          ))}
      </ScrollView>
      <Moving over={500} style={[styles.chest, { transform: [{ scale: shakes ? 1.25 : 1 }] }]}>
        <Motion motion="drop">
          {shakes ? <Motion motion="shake">{drawing}</Motion> : drawing}
        </Motion>
      </Moving>
      <View style={[styles.foot, { minHeight: footHeight, paddingBottom: bottom + 24 }]}>
        {isOpen && (
          <Squeeze accessibilityLabel={close} onPress={navigation.goBack} style={styles.close}>
            <Text size="dialog" color={kind.colors[0]}>
              {close}
            </Text>
          </Squeeze>
        )}
      </View>
      {isOpen && (
        <Confetti count={16} over={[1500, 2600]} piece={<Picture name="gigs" size={22} />} />
      )}
    </Festive>
  );
}

const raysSize = 1100;

/** Light from the chest, which turns slowly; `center` is how high above the screen's lower edge. */
function Rays({ center }: { center: number }) {
  return (
    <View aria-hidden style={[styles.light, { bottom: center - raysSize / 2 }]}>
      <Motion motion="spin" style={slow}>
        <Picture name="chestIcons/rays" size={raysSize} />
      </Motion>
    </View>
  );
}

const slow = { animationDuration: '40s' } as ViewStyle;

const styles = StyleSheet.create({
  top: { height: 96, justifyContent: 'flex-end', paddingHorizontal: 24 },
  shortTop: { height: 60 },
  rewards: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 32,
  },
  chest: { alignItems: 'center', marginBottom: 24 },
  light: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  foot: { justifyContent: 'flex-end' },
  close: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: '60%',
    minHeight: 54,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 8px 24px rgba(0,0,0,.25)',
  },
});
