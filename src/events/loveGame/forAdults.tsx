import type { ComponentType } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppEvent } from '../../shared/ask/appSocket';
import { record } from '../../shared/net/shapes';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { StateView } from '../../shared/ui/StateView';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { LoveGame } from './texts';

/** Each screen of the game: whoever isn't an adult, or no longer, is out at once. */
export function forAdults<Props extends object>(Screen: ComponentType<Props>) {
  return function ForAdults(props: Props) {
    const age = useStore(({ profileUpdate }) => profileUpdate.userInfos.birthdate.age);
    const [isOut, setOut] = useState(false);
    useAppEvent('razareroClosed', record({}), () => setOut(true));
    const isAdult = age !== null && age >= 18 && !isOut;
    return isAdult ? <Screen {...props} /> : <ClosedDoor isUnknown={age === null} />;
  };
}

/** `why`: as the service says it. */
export function ClosedDoor({ isUnknown = false, why }: { isUnknown?: boolean; why?: string }) {
  const texts = useTexts(LoveGame);
  const { close } = useTexts(Main);
  const navigation = useNavigation();
  const { backgroundColor } = useColors();
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <StateView
        icon="heart"
        sticker="🔒"
        title={isUnknown ? texts.ageUnknown : texts.adultsOnly}
        text={isUnknown ? texts.ageUnknownDesc : why || texts.adultsOnlyDesc}
        action={
          isUnknown
            ? {
                label: texts.tellAge,
                onPress: () => pushScreen('ProfileEdit', { setBirthdate: 1 }),
              }
            : undefined
        }
      />
      <Button kind="quiet" label={close} onPress={() => navigation.goBack()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
});
