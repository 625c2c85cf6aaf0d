import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { dispatch } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Reconnecting } from '../../shared/ui/Reconnecting';
import { Text } from '../../shared/ui/Text';
import { useAskToLeave } from '../../shared/ui/useAskToLeave';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Disc, Ground } from '../Ground';
import type { Kind } from '../kinds';
import { Party } from '../texts';

interface EventPageProps {
  kind: Kind;
  /** On a plate beside the way out. */
  title?: string;
  subtitle?: ReactNode;
  /** At the right end of that plate. */
  timer?: ReactNode;
  right?: ReactNode;
  /** What leaving now would cost; null: nothing. */
  loss: string | null;
  isSure: boolean;
  /** Without a header: the ranking has a button of its own. */
  bare?: boolean;
  children: ReactNode;
}

/** A page on which everybody plays at once: nothing may cover it, and leaving it is asked about. */
export function EventPage(props: EventPageProps) {
  const { kind, title, subtitle, timer, right, loss, isSure, bare, children } = props;
  const { quit, stay } = useTexts(Party);
  const { leave } = useTexts(Main);
  const navigation = useNavigation();

  useEffect(() => {
    dispatch({ type: 'SET_DEZARODADER_SHOWED', value: true });
    return () => dispatch({ type: 'SET_DEZARODADER_SHOWED', value: false });
  }, []);

  useAskToLeave(loss === null ? null : { title: quit, text: loss, stay });

  return (
    <Ground kind={kind}>
      {!bare && (
        <View style={styles.header}>
          <Disc kind={kind} icon="close" label={leave} onPress={navigation.goBack} />
          {title && (
            <View style={[styles.plate, { backgroundColor: kind.look.plate }]}>
              <View style={styles.names}>
                <Text
                  size="option"
                  weight="bold"
                  role="heading"
                  maxFontSizeMultiplier={1.2}
                  numberOfLines={1}
                  style={white}
                >
                  {title}
                </Text>
                <Text
                  size="date"
                  weight="medium"
                  maxFontSizeMultiplier={1.2}
                  numberOfLines={1}
                  style={white}
                >
                  {subtitle}
                </Text>
              </View>
              {timer && <View style={styles.timer}>{timer}</View>}
            </View>
          )}
          {right}
        </View>
      )}
      <View style={styles.page}>
        {children}
        <Reconnecting covers isSure={isSure} />
      </View>
    </Ground>
  );
}

const white = { color: 'white' };

const styles = StyleSheet.create({
  header: { ...inRow(8), padding: 12, paddingTop: 6 },
  plate: { flex: 1, ...inRow(12), height: 44, paddingHorizontal: 16, borderRadius: 22 },
  names: { flex: 1 },
  timer: { width: '36%' },
  page: { flex: 1 },
});
