import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordButton } from '../../shared/media/RecordButton';
import { Suggestions } from '../../shared/media/Suggestions';
import type { Suggesting } from '../../shared/media/useSuggestions';
import { VoiceNote } from '../../shared/media/VoiceNote';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { MainHashtags, useMainHashtags } from './MainHashtags';
import { OwnColors } from './OwnColors';
import { ContentCreate } from './texts';
import type { useNewContent } from './useNewContent';

interface ToolsProps {
  content: ReturnType<typeof useNewContent>;
  suggesting: Suggesting;
  onDuration: () => void;
  onEmojis: () => void;
}

/** What can be added to a content, within reach of the thumb. */
export function Tools({ content, suggesting, onDuration, onEmojis }: ToolsProps) {
  const colors = useColors();
  const texts = useTexts(ContentCreate);
  const hashtags = useMainHashtags();
  const [coloring, setColoring] = useState(false);
  const { form, change, attachment, voice, busy } = content;
  const { kind, subject, color } = form;
  const isSuggesting =
    suggesting.searching || suggesting.members.length + suggesting.hashtags.length > 0;
  const isPost = kind === 'opinion';
  const tool = { size: 27, color: colors.active, disabled: busy || voice.recording };

  return (
    <View style={[styles.tools, { borderTopColor: colors.borderColor }]}>
      <View style={busy && styles.still}>
        {voice.recording ? (
          <VoiceNote recorder={voice} style={styles.listening} />
        ) : isSuggesting ? (
          <Suggestions of={suggesting} />
        ) : coloring ? (
          <OwnColors chosen={color} onChoose={(chosen) => change({ color: chosen })} />
        ) : (
          <MainHashtags
            hashtags={hashtags}
            subject={subject}
            onAdd={(name) => change({ subject: `${subject} #${name}`.trimStart() })}
          />
        )}
      </View>
      <View style={styles.row}>
        {kind !== 'poll_photos' && (
          <RoundButton
            {...tool}
            icon="image-plus"
            label={texts.addMedia}
            onPress={attachment.choose}
          />
        )}
        {kind === 'poll' && (
          <RoundButton
            {...tool}
            icon="timer-outline"
            label={texts.timesVotes}
            onPress={onDuration}
          />
        )}
        {isPost && (
          <>
            <RoundButton
              {...tool}
              icon="emoticon-happy-outline"
              label={texts.chooseEmoji}
              onPress={onEmojis}
            />
            <RoundButton
              {...tool}
              icon="file-gif-box"
              label={texts.addGif}
              onPress={() => openSheet('modalGifs', { onPick: (gif) => change({ gif }) })}
            />
            <RecordButton {...tool} recorder={voice} disabled={busy} />
          </>
        )}
        <RoundButton
          {...tool}
          icon={coloring && !isSuggesting ? 'palette' : 'palette-outline'}
          label={texts.colors}
          selected={coloring && !isSuggesting}
          onPress={() => {
            // What it offers would lie over the colours.
            suggesting.clear();
            setColoring(isSuggesting || !coloring);
          }}
          style={styles.last}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { borderTopWidth: 1 },
  // What is on its way is no longer written on.
  still: { opacity: 0.4, pointerEvents: 'none' },
  // The button that is held reaches above its row.
  listening: { marginTop: 8, marginBottom: 20, marginHorizontal: 12 },
  row: { ...inRow(8), height: 52, paddingHorizontal: 8 },
  last: { marginLeft: 'auto' },
});
