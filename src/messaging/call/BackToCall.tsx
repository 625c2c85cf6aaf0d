import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { useScreenInFront } from '../../shared/open/useInFront';
import type { CallData } from '../../shared/state/call';
import { Above } from '../../shared/ui/Above';
import { Face } from '../../shared/ui/Face';
import { headerHeight } from '../../shared/ui/headerHeight';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { useTexts } from '../../shared/words/texts';
import { Call } from './texts';

/** Leads back to the call from the screens that lie over the tabs, which have a way of their own. */
export function BackToCall({ call }: { call: CallData }) {
  const texts = useTexts(Call);
  const { top } = useSafeAreaInsets();
  const screen = useScreenInFront();
  if (!screen || screen === 'TabsStack' || screen === 'Call') return null;
  return (
    <Above>
      <View style={[styles.place, { top: top + headerHeight + 8 }]}>
        <Motion motion="drop">
          <Squeeze
            accessibilityLabel={`${texts.backTo} ${call.pseudoElseUser}`}
            onPress={() => pushScreen('Call')}
            style={styles.pill}
          >
            <Face picture={call.profileImgElseUser} size={34} />
            <Icon name="phone" size={20} color="white" />
          </Squeeze>
        </Motion>
      </View>
    </Above>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 12 },
  pill: {
    height: 44,
    paddingLeft: 5,
    paddingRight: 14,
    borderRadius: 22,
    ...inRow(8),
    backgroundColor: 'rgb(24,128,44)',
    boxShadow: '0px 4px 16px rgba(26,6,36,.3)',
  },
});
