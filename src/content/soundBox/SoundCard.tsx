import { StyleSheet, View } from 'react-native';
import { useClip } from '../../shared/media/useClip';
import { pushScreen } from '../../shared/open/navigation';
import type { SoundInfo } from '../../shared/state/records';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { textShadow } from '../../shared/ui/textShadow';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { SoundBox } from './texts';

interface SoundCardProps {
  sound: SoundInfo;
  access: 'use' | 'buy' | 'reserved';
  buying: boolean;
  onUse: () => void;
  onBuy: () => void;
}

/** A sound to hear, and below it what it takes to have it. */
export function SoundCard({ sound, access, buying, onUse, onBuy }: SoundCardProps) {
  const { title, url, color, type, cost } = sound;
  const texts = useTexts(SoundBox);
  const { unableToReadAudio } = useTexts(Main);
  const colors = useColors();
  const clip = useClip(url, { sample: true, onFailed: () => showToast(unableToReadAudio) });
  const idle = clip.status === 'idle';
  const press = { use: onUse, buy: onBuy, reserved: () => pushScreen('Badges') }[access];

  return (
    <View style={[styles.card, { backgroundColor: colors.borderColor }]}>
      <Touchable
        accessibilityLabel={`${idle ? texts.listen : texts.stop} ${title}`}
        onPress={clip.toggle}
        style={[styles.sound, { backgroundColor: color }]}
      >
        <View style={styles.disc}>
          <Icon name={idle ? 'play' : 'stop'} size={22} color="white" />
        </View>
        <Text weight="semi" numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.title}>
          {title}
        </Text>
      </Touchable>
      <Touchable
        accessibilityLabel={`${texts[access]} ${title}`}
        disabled={buying}
        onPress={press}
        style={styles.foot}
      >
        {access === 'buy' && (
          <>
            <Text weight="semi">{cost}</Text>
            <Picture name="didoRizire" size={18} />
          </>
        )}
        {buying ? (
          <Spinner size={18} style={styles.spinner} />
        ) : (
          <Text weight="semi" color={access === 'reserved' ? 'quiet' : 'mainTextColor'}>
            {texts[access]}
          </Text>
        )}
        {access === 'reserved' && (
          <>
            {type === 2 && <Picture name="premium" size={18} />}
            <Picture name="detective" size={18} />
          </>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexBasis: '45%', flexGrow: 1, borderRadius: 15, overflow: 'hidden' },
  sound: { ...inRow(10), height: 75, paddingHorizontal: 12 },
  disc: { ...disc(36), backgroundColor: 'rgba(0,0,0,.25)' },
  title: { flex: 1, color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.5)') },
  foot: { ...inRow(6), justifyContent: 'center', height: 44 },
  spinner: { margin: 0 },
});
