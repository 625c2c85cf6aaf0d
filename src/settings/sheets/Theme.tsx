import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { UserMenu } from '../texts';
import type { SheetProps } from '../../shared/open/names';

const themes = ['auto', 'white', 'colored', 'black'] as const;
const grounds = { white: 'white', colored: '#37004d', black: 'rgb(18,18,18)' };

/** The colours of the app. "auto" is light by day and dark by night. */
export default function Theme({ onChoose }: SheetProps<'modalTheme'>) {
  const texts = useTexts(UserMenu);
  const { theme: title } = useTexts(Main);
  const { closeThen } = useSheet();
  const chosen = useStore((state) => state.mainReducer.themeStyled);
  const { thirdTextColor, mainColor } = useColors();

  return (
    <SheetPanel title={title} text={texts.themeDesc}>
      <View role="radiogroup" style={styles.row}>
        {themes.map((theme) => {
          const isChosen = theme === chosen;
          return (
            <Touchable
              key={theme}
              role="radio"
              aria-checked={isChosen}
              accessibilityLabel={texts[theme]}
              style={styles.choice}
              onPress={closeThen(() => onChoose(theme))}
            >
              <View>
                <View
                  style={[styles.swatch, { borderColor: isChosen ? mainColor : thirdTextColor }]}
                >
                  {theme === 'auto' ? (
                    <>
                      <View style={[styles.half, styles.left, { backgroundColor: grounds.white }]}>
                        <Text size="name" color={grounds.black}>
                          AU
                        </Text>
                      </View>
                      <View style={[styles.half, { backgroundColor: grounds.black }]}>
                        <Text size="name" color={grounds.white}>
                          TO
                        </Text>
                      </View>
                    </>
                  ) : (
                    <View style={[styles.half, { backgroundColor: grounds[theme] }]} />
                  )}
                </View>
                {isChosen && (
                  <View style={[styles.check, { backgroundColor: mainColor }]}>
                    <Icon name="check-bold" size={13} color="white" />
                  </View>
                )}
              </View>
              <Text
                size="username"
                weight={isChosen ? 'bold' : 'regular'}
                center
                numberOfLines={1}
                adjustsFontSizeToFit
              >
                {texts[theme]}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: 4, paddingBottom: 16 },
  choice: { flex: 1, alignItems: 'center', gap: 8 },
  swatch: {
    width: 62,
    height: 62,
    flexDirection: 'row',
    borderWidth: 2,
    borderRadius: 31,
    overflow: 'hidden',
  },
  half: { flex: 1, justifyContent: 'center' },
  left: { alignItems: 'flex-end' },
  check: { position: 'absolute', right: -2, bottom: -2, ...disc(22) },
});
