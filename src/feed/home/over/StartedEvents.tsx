import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../shared/open/navigation';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { disc } from '../../../shared/ui/disc';
import { Moving } from '../../../shared/ui/Moving';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { useSteps } from '../../../shared/basics/useSteps';
import type { StartedEvent } from './events';
import { startedEvents } from './events';

/** Says which events have just begun, beside the create button, and goes away by itself. */
export function StartedEvents({ hidden }: { hidden: boolean }) {
  const events = startedEvents.useValue();
  if (!events.length) return null;
  const key = events.map(({ title }) => title).join();
  return <Pill key={key} events={events} hidden={hidden} />;
}

/** It opens, tells, falls silent, closes and is gone. */
const moments = [1750, 2750, 7250, 8250, 8750];

function Pill({ events, hidden }: { events: readonly StartedEvent[]; hidden: boolean }) {
  const texts = useTexts(Home);
  const { and } = useTexts(Main);
  const colors = useColors();
  const { navigate } = useNavigation();
  const step = useSteps(moments);
  const isOpen = step >= 1 && step < 4;
  const tells = step === 2;
  const [first, second] = events;

  useEffect(() => {
    if (step === moments.length) startedEvents.set([]);
  }, [step]);

  return (
    <Moving
      over={isOpen ? 1000 : 500}
      pace="springy"
      style={[
        styles.pill,
        { backgroundColor: colors.backgroundColor, borderColor: colors.borderColor },
        { opacity: isOpen ? 1 : 0, transform: [{ scaleX: isOpen ? 1 : 0 }] },
        hidden && styles.hidden,
      ]}
    >
      <Moving over={500} style={{ opacity: tells ? 1 : 0 }}>
        <Touchable style={styles.content} onPress={() => navigate('TovreGame')}>
          <View style={styles.icons}>
            {events.map(({ title, icon }) => (
              <View key={title} style={[styles.icon, { backgroundColor: colors.backgroundColor }]}>
                <Picture name={icon} size={27} />
              </View>
            ))}
          </View>
          <Text
            size="username"
            numberOfLines={2}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={1.3}
            style={styles.words}
          >
            {second
              ? `${texts.events} ${first!.title} ${and} ${second.title} ${texts.inProgressMultiple}`
              : `${texts.event} ${first!.title} ${texts.inProgress}`}
          </Text>
        </Touchable>
      </Moving>
    </Moving>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: 63,
    bottom: 30,
    width: '78%',
    height: 50,
    borderWidth: 1,
    borderTopLeftRadius: 15,
    borderBottomLeftRadius: 15,
    boxShadow: '0px 4px 16px rgba(64,0,93,.14)',
    transformOrigin: 'right',
  },
  hidden: { display: 'none' },
  content: { ...inRow(8), height: 48, paddingLeft: 12, paddingRight: 26 },
  icons: { flexDirection: 'row', paddingLeft: 17 },
  icon: { ...disc(30), marginLeft: -17 },
  words: { flex: 1 },
});
