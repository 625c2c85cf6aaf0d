import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../../platform/useBackKey';
import { Suggestions } from '../../../shared/media/Suggestions';
import { useUnsentText } from '../../../shared/media/unsent';
import { useSuggestions } from '../../../shared/media/useSuggestions';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { growing } from '../../../shared/ui/growing';
import { Input } from '../../../shared/ui/Input';
import { inRow } from '../../../shared/ui/inRow';
import { OnColor } from '../../../shared/ui/OnColor';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Squeeze } from '../../../shared/ui/Squeeze';
import { fonts, Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import type { StoryText } from '../../StoryLayers';
import { inkOf } from '../../StoryLayers';
import { textColors } from '../palette';
import { StoryCreate } from '../texts';

export type TextLook = Pick<
  StoryText,
  'text' | 'color' | 'backgroundColorText' | 'shadowColor' | 'textAlignItem'
>;

const plain: TextLook = {
  text: '',
  color: textColors[0],
  backgroundColorText: false,
  shadowColor: false,
  textAlignItem: 'center',
};

/** A text of a story, written as it will stand there. */
export default function StoryTextForm({
  place,
  text: edited = plain as StoryText,
  onDone,
}: SheetProps<'modalStoryTextCreate'>) {
  const texts = useTexts(StoryCreate);
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { close } = useSheet();
  const field = useRef<TextInput>(null);
  // What leads on from above may take the sheet along: then it is still there when it opens again.
  const [text, setText, forget] = useUnsentText(place, edited.text);
  const [look, setLook] = useState(() => {
    const { color, backgroundColorText, shadowColor, textAlignItem } = edited;
    return { color, backgroundColorText, shadowColor, textAlignItem };
  });
  const { color, backgroundColorText: onBubble, shadowColor: glows } = look;
  const isLeft = look.textAlignItem === 'left';
  const put = (fields: Partial<typeof look>) => setLook((now) => ({ ...now, ...fields }));
  const suggesting = useSuggestions({ text, setText, field });

  function finish() {
    forget();
    close();
    onDone({ ...look, text });
  }
  // Nothing that is written gets lost by the way out.
  useBackKey(finish, useIsFocused());

  return (
    <OnColor>
      <View
        role="dialog"
        aria-label={texts.addText}
        style={[styles.sheet, { height, paddingTop: top + 8 }]}
      >
        <View style={styles.row}>
          <Toggle
            label={texts.bubble}
            on={onBubble}
            onPress={() => put({ backgroundColorText: !onBubble, shadowColor: false })}
          >
            {(ink) => (
              <Text size="screen" color={ink}>
                A
              </Text>
            )}
          </Toggle>
          <Toggle
            label={texts.glow}
            on={glows}
            onPress={() => put({ shadowColor: !glows, backgroundColorText: false })}
          >
            {(ink) => <Icon name="weather-sunny" size={24} color={ink} />}
          </Toggle>
          <Toggle
            label={isLeft ? texts.alignCentre : texts.alignLeft}
            onPress={() => put({ textAlignItem: isLeft ? 'center' : 'left' })}
          >
            {(ink) => (
              <Icon
                name={isLeft ? 'format-align-left' : 'format-align-center'}
                size={24}
                color={ink}
              />
            )}
          </Toggle>
          <Squeeze onPress={finish} style={styles.finish}>
            <Text size="button" style={styles.finishWord}>
              {texts.finish}
            </Text>
          </Squeeze>
        </View>
        <View style={styles.middle}>
          {/* Beside the text one is done with it. */}
          <Touchable
            aria-hidden
            tabIndex={-1}
            activeOpacity={1}
            onPress={finish}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.bubble, onBubble && { backgroundColor: color }]}>
            <Input
              ref={field}
              label={texts.write}
              value={text}
              onChangeText={suggesting.write}
              multiline
              autoFocus
              submitBehavior="blurAndSubmit"
              placeholderTextColor={onBubble ? inkOf(look).color : 'rgba(255,255,255,.75)'}
              style={[styles.text, growing, styles.within, inkOf(look)]}
            />
          </View>
        </View>
        {(suggesting.members.length > 0 || suggesting.searching) && (
          <View style={styles.people}>
            <Suggestions of={suggesting} />
          </View>
        )}
        <ScrollView
          horizontal
          aria-label={texts.colors}
          keyboardShouldPersistTaps="always"
          showsHorizontalScrollIndicator={false}
          style={styles.colors}
          contentContainerStyle={styles.colorRow}
        >
          {textColors.map((each, place) => (
            <Touchable
              key={each}
              accessibilityLabel={`${texts.color} ${place + 1}`}
              aria-pressed={each === color}
              onPress={() => put({ color: each })}
              style={styles.color}
            >
              <View
                style={[styles.disc, { backgroundColor: each }, each === color && styles.chosen]}
              />
              {each === color && <Icon name="check" size={20} color="white" style={styles.check} />}
            </Touchable>
          ))}
        </ScrollView>
      </View>
    </OnColor>
  );
}

interface ToggleProps extends Pick<ComponentProps<typeof Squeeze>, 'onPress'> {
  label: string;
  on?: boolean;
  children: (ink: string) => React.ReactNode;
}

function Toggle({ label, on, onPress, children }: ToggleProps) {
  return (
    <Squeeze
      accessibilityLabel={label}
      aria-pressed={on}
      onPress={onPress}
      style={[styles.toggle, on && styles.on]}
    >
      {children(on ? 'black' : 'white')}
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  row: { ...inRow(10), paddingHorizontal: 16 },
  toggle: {
    width: 44,
    height: 44,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.12)',
  },
  on: { backgroundColor: 'white' },
  finish: {
    height: 44,
    marginLeft: 'auto',
    paddingHorizontal: 20,
    borderRadius: 22,
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  finishWord: { color: 'rgb(92,21,142)' },
  middle: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  bubble: { maxWidth: '95%', flexShrink: 1, margin: 10, padding: 8, borderRadius: 15 },
  text: { ...fonts.semi, minWidth: 60, fontSize: 20, lineHeight: 26 },
  // A long text scrolls in the room that there is.
  within: { flexShrink: 1 },
  people: {
    marginHorizontal: 10,
    paddingVertical: 8,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,.13)',
  },
  colors: { flexGrow: 0, height: 64 },
  colorRow: { alignItems: 'center', paddingHorizontal: 10 },
  color: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 32,
    height: 32,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: 'rgba(255,255,255,.85)',
  },
  chosen: { opacity: 0.5 },
  check: { position: 'absolute' },
});
