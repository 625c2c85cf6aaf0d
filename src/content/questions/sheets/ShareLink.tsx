import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { inRow } from '../../../shared/ui/inRow';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Squeeze } from '../../../shared/ui/Squeeze';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import type { StoryApp } from '../StoryPicture';
import { QuestionsReceived } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const apps = {
  Instagram: { icon: 'instagram', steps: 'explainQuestionShare', place: 'stepSticker' },
  Snapchat: { icon: 'snapchat', steps: 'questionAskSnapchat', place: 'stepSnapLink' },
} as const;

/** How the member's link gets onto a story, and the way there. */
export default function ShareLink({ onShare }: SheetProps<'modalShareQuestion'>) {
  const texts = useTexts(QuestionsReceived);
  const colors = useColors();
  const { closeThen } = useSheet();
  const [app, setApp] = useState<StoryApp>('Instagram');
  const { steps, place } = apps[app];

  return (
    <View style={styles.sheet}>
      <View role="radiogroup" style={styles.choices}>
        {(Object.keys(apps) as StoryApp[]).map((name) => (
          <Squeeze
            key={name}
            role="radio"
            aria-checked={name === app}
            onPress={() => setApp(name)}
            style={[
              styles.choice,
              { backgroundColor: colors.backgroundColorModal },
              name !== app && styles.other,
            ]}
          >
            <Picture name={apps[name].icon} size={24} />
            <Text size="option">{name}</Text>
          </Squeeze>
        ))}
      </View>
      <SheetPanel
        title={`${texts.howCopy} ${app}`}
        foot={
          <Button
            full
            icon="share-variant"
            label={texts.shareTitle}
            onPress={closeThen(() => onShare(app))}
          />
        }
      >
        <Picture name={steps} size={240} style={styles.steps} />
        {[texts.stepCopy, texts[place], texts.stepPaste].map((step, before) => (
          <View key={step} style={styles.step}>
            <Text size="counter" center style={[styles.number, { backgroundColor: colors.tint }]}>
              {before + 1}
            </Text>
            <Text style={styles.words}>{step}</Text>
          </View>
        ))}
      </SheetPanel>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginBottom: 12 },
  choice: { ...inRow(8), height: 48, paddingHorizontal: 18, borderRadius: 24 },
  other: { opacity: 0.3 },
  steps: { alignSelf: 'center', marginVertical: 8 },
  step: { ...inRow(10), minHeight: 34, paddingHorizontal: 5 },
  number: { width: 26, lineHeight: 26, borderRadius: 13, overflow: 'hidden' },
  words: { flex: 1 },
});
