import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Media } from '../../platform/media.types';
import { SendingBar } from '../../shared/media/SendingBar';
import { sendUnsent } from '../../shared/media/sendUnsent';
import type { UnsentMessage } from '../../shared/media/unsent';
import { seenIn } from '../../shared/net/requests';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { CheckRow } from '../../shared/ui/CheckRow';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { act, home } from './records';
import { VuzidIrizo } from './texts';

interface OwnPhotoProps {
  photo: Media;
  unsent: UnsentMessage;
  theme: string;
  onAgain: () => void;
  onSent: () => void;
}

/** The photo just taken, before it takes part. The device keeps it until then. */
export function OwnPhoto({ photo, unsent, theme, onAgain, onSent }: OwnPhotoProps) {
  const texts = useTexts(VuzidIrizo);
  const main = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const [saved, setSaved] = useState(true);
  const { text: legend, sending } = unsent.message;

  async function send() {
    const isSent = await sendUnsent(
      unsent,
      async () => 0,
      () => ({
        path: act,
        fields: { action: 'sendVuzidirizo', legendVuzidirizo: legend, saved: saved ? 1 : 0 },
        files: { photo: { ...photo, name: 'tempIMG' } },
        shape: () => true,
        arrival: seenIn(home, ({ isParticipate }) => isParticipate),
      }),
    );
    if (isSent) onSent();
  }

  return (
    <View style={[styles.page, { paddingBottom: bottom + 16 }]}>
      {theme !== '' && (
        <Text size="heading" center>
          {main.theme} : {theme}
        </Text>
      )}
      <View style={styles.frame}>
        <Photo source={photo.uri} style={styles.photo} />
        <Touchable
          disabled={!!sending}
          onPress={() =>
            openSheet('modalLegendVuzidirizo', {
              theme,
              legend,
              onDone: (text) => unsent.change({ text }),
            })
          }
          style={styles.legend}
        >
          <Text weight="semi" center numberOfLines={3}>
            {legend.trim() ? legend : `+ ${texts.addLegend}`}
          </Text>
        </Touchable>
      </View>
      <View style={styles.panel}>
        <CheckRow
          label={texts.onProfile}
          checked={saved}
          disabled={!!sending}
          onChange={setSaved}
        />
        <Button
          ground="loggedOut"
          label={main.participe}
          busy={!!sending}
          onPress={() => void send()}
        />
        <SendingBar sending={sending} color="white" />
        {!sending && (
          <Button kind="quiet" ground="loggedOut" label={texts.otherPicture} onPress={onAgain} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, padding: 16 },
  frame: { flex: 1, borderRadius: 15, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
  legend: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 12,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 22,
    backgroundColor: 'rgba(20,4,30,.56)',
  },
  panel: { gap: 4, padding: 12, borderRadius: 20, backgroundColor: 'rgba(60,4,20,.72)' },
});
