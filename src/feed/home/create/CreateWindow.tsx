import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { openStoryCamera } from '../../../shared/media/openStoryCamera';
import { pushScreen } from '../../../shared/open/navigation';
import { learnOwnGroup } from '../../../shared/state/conversationPages';
import { getState } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { disc } from '../../../shared/ui/disc';
import { Moving } from '../../../shared/ui/Moving';
import type { IconName } from '../../../shared/ui/pictures/glyphs';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Squeeze } from '../../../shared/ui/Squeeze';
import { Text } from '../../../shared/ui/Text';
import { isDark, useColors } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import { Blur, blurs } from '../../../platform/Blur';
import { Gradient } from '../../../platform/Gradient';
import { useBackKey } from '../../../platform/useBackKey';
import { Home } from '../texts';
import { useSteps } from '../../../shared/basics/useSteps';

export interface CreateWindowProps {
  onClose: () => void;
  /** Everything has come out: from now on the button below chooses. */
  onUnfolded: () => void;
}

/** What can be created: one thing above the other, over the create button. */
export default function CreateWindow({ onClose, onUnfolded }: CreateWindowProps) {
  const texts = useTexts(Home);
  const main = useTexts(Main);
  const colors = useColors();
  const dark = isDark(colors);
  const { height } = useWindowDimensions();
  // On a short phone what can be created reaches up to where the title stands, and beyond it on a lower one.
  const isShort = height < 620;
  const isLow = height < 560;
  const step = useSteps(moments);
  const unfolded = useEffectEvent(onUnfolded);
  useEffect(() => {
    if (step === moments.length) unfolded();
  }, [step]);
  useBackKey(onClose, useIsFocused());
  useEffect(() => void learnOwnGroup(), []);

  function write(typeContent: 'poll_photos' | 'opinion') {
    onClose();
    pushScreen('contentCreate', { typeContent });
  }
  function createLive() {
    onClose();
    pushScreen('TovreLiveLobby', { create: 1 });
  }
  async function createStory() {
    if (await openStoryCamera()) onClose();
  }
  function createGroup() {
    if (getState().messages.group) {
      showToast(texts.alreadyGrp);
      return;
    }
    onClose();
    pushScreen('GroupCreate');
  }

  return (
    <View style={styles.window}>
      <Blur
        style={[
          styles.window,
          { backgroundColor: dark ? `rgba(0,0,0,${cover})` : `rgba(255,255,255,${cover})` },
        ]}
      />
      <Squeeze accessibilityLabel={main.close} onPress={onClose} style={styles.window} />
      {height > 400 && (
        <Text
          role="heading"
          center
          style={[styles.title, dark && styles.white, isShort && styles.high]}
        >
          {texts.newContent}
        </Text>
      )}
      <View style={styles.entries}>
        <Unfolding out={step > 1}>
          <View style={isLow ? styles.beside : styles.column}>
            <View style={styles.column}>
              <Entry label="Live" icon="access-point" onPress={createLive} live />
              <Entry label="Story" icon="camera-plus" onPress={() => void createStory()} />
            </View>
            <View style={styles.column}>
              <Entry label={texts.group} icon="account-group" onPress={createGroup} />
              {!isLow && <View style={styles.gap} />}
              <Entry
                label="Duel photos"
                icon="image-multiple"
                onPress={() => write('poll_photos')}
              />
            </View>
          </View>
        </Unfolding>
        <Unfolding out={step > 0}>
          <View style={styles.entry}>
            <Label>Post</Label>
            <Squeeze accessibilityLabel="Post" onPress={() => write('opinion')}>
              <Disc icon="feather" />
            </Squeeze>
          </View>
        </Unfolding>
        <View style={[styles.entry, styles.poll]}>
          <Label>{main.poll}</Label>
        </View>
      </View>
    </View>
  );
}

/** How much of the feed below is hidden. */
const cover = blurs ? 0.7 : 0.95;

/** The post comes out first, then what stands above it. */
const moments = [16, 100, 250];

function Unfolding({ out, children }: { out: boolean; children: ReactNode }) {
  return (
    <Moving
      over={150}
      pace="springy"
      style={[styles.column, { opacity: out ? 1 : 0, transform: [{ translateY: out ? 0 : 15 }] }]}
    >
      {children}
    </Moving>
  );
}

interface EntryProps {
  label: string;
  icon: IconName;
  onPress: () => void;
  live?: boolean;
}

function Entry({ label, icon, onPress, live }: EntryProps) {
  return (
    <Squeeze onPress={onPress} style={styles.entry}>
      <Label>{label}</Label>
      <Disc icon={icon} live={live} />
    </Squeeze>
  );
}

function Label({ children }: { children: string }) {
  return (
    <Text size="button" weight="semi">
      {children}
    </Text>
  );
}

function Disc({ icon, live }: { icon: IconName; live?: boolean }) {
  return (
    <Gradient
      colors={live ? ['rgb(219, 33, 46)', 'rgb(91, 12, 104)'] : ['white', 'white']}
      style={styles.disc}
    >
      <Icon name={icon} size={25} color={live ? 'white' : 'rgb(119, 16, 128)'} />
    </Gradient>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  title: {
    position: 'absolute',
    top: 80,
    left: 16,
    right: 16,
    fontFamily: 'SignikaNegative-Bold',
    fontSize: 23,
    lineHeight: 29,
    color: 'rgb(159, 0, 98)',
    pointerEvents: 'none',
  } as object,
  white: { color: 'white' },
  high: { top: 20 },
  entries: { position: 'absolute', right: 25, bottom: 25, gap: 20, pointerEvents: 'box-none' },
  column: { alignItems: 'flex-end', gap: 12 },
  beside: { flexDirection: 'row', gap: 16 },
  entry: inRow(12),
  gap: { height: 34 },
  poll: { height: 60, paddingRight: 67, alignSelf: 'flex-end' },
  disc: { ...disc(50), boxShadow: '0px 4px 16px rgba(64,0,93,.14)' },
});
