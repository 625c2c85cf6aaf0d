import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { randomBetween } from '../../shared/basics/chance';
import { useSteps } from '../../shared/basics/useSteps';
import { Face } from '../../shared/ui/Face';
import { Moving } from '../../shared/ui/Moving';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { decimal } from '../../shared/words/counts';
import { useLanguage } from '../../shared/words/texts';
import type { Vote } from './evening';

/** It rises and sways from the first on, fades at the third, and is gone at the last. */
const moments = [30, 600, 1250, 1500];

/** Somebody has answered: they float by, on the left if they were right. */
export function VoteBubble({ vote, onFinish }: { vote: Vote; onFinish: () => void }) {
  const { width } = useWindowDimensions();
  const language = useLanguage();
  const step = useSteps(moments);
  const [{ side, bottom, rise }] = useState(() => ({
    side: randomBetween(0, width / 4),
    bottom: 20 + randomBetween(0, 80),
    rise: 120 + randomBetween(0, 80),
  }));
  const finish = useEffectEvent(onFinish);
  const isOver = step === moments.length;
  useEffect(() => {
    if (isOver) finish();
  }, [isOver]);

  const { scoreRound, profile_img } = vote;
  return (
    <Moving
      over={1500}
      pace="even"
      style={[
        styles.place,
        { bottom, left: scoreRound > 0 ? side : width - side - 80 },
        { transform: [{ translateY: step > 0 ? -rise : 0 }] },
      ]}
    >
      <Moving
        over={step > 2 ? 250 : 600}
        style={{
          opacity: step > 2 ? 0 : 1,
          transform: [{ translateX: step === 0 ? 0 : step === 1 ? 15 : -15 }],
        }}
      >
        <View style={styles.bubble}>
          <Face picture={profile_img} size={30} />
        </View>
        <View style={styles.badge}>
          {scoreRound > 0 ? (
            <Text size="badge" color="white">
              +{decimal(scoreRound, language)}
            </Text>
          ) : (
            <Icon name="close-thick" size={12} color="rgb(255,110,110)" />
          )}
        </View>
      </Moving>
    </Moving>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: 80 },
  bubble: {
    alignSelf: 'flex-start',
    padding: 7,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,.1)',
  },
  badge: {
    position: 'absolute',
    left: 26,
    bottom: -4,
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
});
