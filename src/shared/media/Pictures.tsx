import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../platform/useBackKey';
import type { ScreenProps } from '../open/names';
import { Motion } from '../ui/Motion';
import { Pager } from '../ui/Pager';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { ZoomedPhoto } from './ZoomedPhoto';

/** Pictures at full size: side by side, to zoom into, and gone with a swipe down. */
export default function Pictures({ route, navigation }: ScreenProps<'Pictures'>) {
  const { sources, start, footer } = route.params;
  const [place, setPlace] = useState(start);
  const [zoomed, setZoomed] = useState(false);
  const { close } = useTexts(Main);
  const { top, bottom } = useSafeAreaInsets();
  const leave = () => navigation.goBack();
  useBackKey(leave, useIsFocused());

  return (
    <Motion motion="fade" role="dialog" aria-modal style={styles.ground}>
      <Pager page={place} onChange={setPlace} swipe={!zoomed}>
        {sources.map((source, each) =>
          // Who votes looks through hundreds: a phone can't hold them all.
          Math.abs(each - place) > 2 ? (
            <View key={each} />
          ) : (
            <ZoomedPhoto key={each} source={source} onZoom={setZoomed} onAway={leave} />
          ),
        )}
      </Pager>
      <View style={[styles.top, { top: top + 8 }]}>
        <RoundButton icon="close" label={close} color="white" ground="shade" onPress={leave} />
        {sources.length > 1 && (
          <Text weight="semi" color="white">
            {place + 1} / {sources.length}
          </Text>
        )}
      </View>
      {footer && <View style={[styles.footer, { bottom: bottom + 32 }]}>{footer(place)}</View>}
    </Motion>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(8,0,12,.96)' },
  top: {
    position: 'absolute',
    left: 12,
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  footer: { position: 'absolute', alignSelf: 'center' },
});
