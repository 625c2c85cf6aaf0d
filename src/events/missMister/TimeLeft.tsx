import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { useSecondsTo } from '../useSecondsTo';
import type { Contest } from './records';
import { MissMisterHome } from './texts';

type Time = Pick<Contest, 'timeLeft' | 'endsAt'>;

/** A piece of text: how long the phase still lasts, in the service's words until its last minute. */
export function TimeLeft({ of: { timeLeft, endsAt } }: { of: Time }) {
  return endsAt === null ? timeLeft : <Seconds key={endsAt} to={endsAt} />;
}

function Seconds({ to }: { to: number }) {
  const { seconds } = useTexts(Main);
  return counted(Math.max(0, useSecondsTo(to)), seconds, useLanguage());
}

/** In the place of a button, once there is nothing left to do but wait. */
export function TimeBox({ of }: { of: Time }) {
  const { resultIn } = useTexts(MissMisterHome);
  return (
    <View style={styles.box}>
      <Icon name="timer-sand" size={17} color="white" />
      <Text size="rowNote" weight="semi">
        {resultIn} <TimeLeft of={of} />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...inRow(7),
    justifyContent: 'center',
    minHeight: 38,
    marginTop: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(255,255,255,.13)',
  },
});
