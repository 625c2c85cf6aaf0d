import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sharedValue } from '../../shared/basics/sharedValue';
import { useSteps } from '../../shared/basics/useSteps';
import { useInFront } from '../../shared/open/useInFront';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { hideToasts } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import { decidedByOthers } from './steps';

interface Done {
  key: number;
  text: string;
  /** Takes it back, where the service knows the opposite step. */
  undo?: () => void;
}

const done = sharedValue<Done | null>(null);
let lastKey = 0;

/** A moment to be seen as it is before it runs out. */
const start = [40];

/** So many milliseconds it can be read, and taken back. */
const stays = 5000;

/**
 * Tells what has been decided at the foot of the list, where it hides no name. Only the latest is told. The
 * service may refuse without a word: then the app has its own.
 */
export function tellDone(said: string, undo?: () => void): void {
  hideToasts();
  const text = said || textsNow(Main).errorOccured;
  const news = { key: (lastKey += 1), text, undo };
  done.set(news);
  setTimeout(() => done.get() === news && done.set(null), stays);
}

/** For a sheet or a page on whose case a colleague was faster: what lies below tells whose decision stands. */
export const whenDecided = (leave: () => void) => (code: number, error: string) => {
  if (code !== decidedByOthers) return false;
  leave();
  tellDone(error);
  return true;
};

/** Where it is told: on the list that the moderator looks at, or `above` the buttons at its foot. */
export function DoneBar({ above = false }) {
  const told = done.useValue();
  const isInFront = useInFront();
  const { bottom } = useSafeAreaInsets();
  if (!told || !isInFront) return null;
  return (
    <View style={[styles.place, { bottom: above ? 8 : Math.max(bottom + 8, 42) }]}>
      <Bar key={told.key} text={told.text} undo={told.undo} />
    </View>
  );
}

function Bar({ text, undo }: Omit<Done, 'key'>) {
  const runsOut = useSteps(start) > 0;
  return (
    <Motion motion="rise" role="status" style={styles.bar}>
      <Text weight="medium" style={styles.text}>
        {text}
      </Text>
      {undo && (
        <Touchable
          once
          accessibilityLabel={`Annuler : ${text}`}
          onPress={() => {
            done.set(null);
            undo();
          }}
          style={styles.undo}
        >
          <Icon name="undo" size={22} style={styles.ink} />
          <Text size="message" weight="bold" color={pink}>
            Annuler
          </Text>
        </Touchable>
      )}
      <Moving over={stays} pace="even" style={[styles.line, runsOut && styles.over]} />
    </Motion>
  );
}

const pink = 'rgb(255,178,226)';
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, pointerEvents: 'box-none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: 'rgb(44,18,56)',
    boxShadow: '0px 8px 24px rgba(40,0,60,.3)',
  },
  text: { flex: 1, paddingVertical: 8, paddingHorizontal: 16, color: 'white' },
  undo: { ...inRow(8), minHeight: 52, paddingHorizontal: 16 },
  ink: { color: pink },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, backgroundColor: pink },
  over: { transform: [{ translateX: '-100%' }] },
});
