import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Loaded } from '../../shared/ask/Loaded';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { changeLive } from '../live';
import * as texts from '../texts';
import { livesPage, useLives } from '../useLives';
import { voiceEffects, voicePrice } from '../voiceEffects';

/** Other voices to speak with, for those who have earned enough. */
export function Voices() {
  const { editingVoice, editingVoiceDesc } = useTexts(texts.Extras);
  const page = useLives(true);
  return (
    <View style={styles.part}>
      <Text role="heading" size="name">
        {editingVoice}
      </Text>
      <Text size="username" color="quiet">
        {editingVoiceDesc}
      </Text>
      <View style={styles.place}>
        <Loaded of={page}>
          {({ voiceEffectsUser }) => (
            <Tiles
              owned={voiceEffectsUser}
              onBought={(id) =>
                page.change((now) => ({ ...now, voiceEffectsUser: [...now.voiceEffectsUser, id] }))
              }
            />
          )}
        </Loaded>
      </View>
    </View>
  );
}

function Tiles({ owned, onBought }: { owned: readonly number[]; onBought: (id: number) => void }) {
  const { removeEffect, currentVoice, use, buy } = useTexts(texts.Extras);
  const current = useStore((state) => state.tovreLiveReducer.currentLiveData?.voiceUser ?? 0);
  const [wanted, setWanted] = useState(0);
  const [purchase, isBuying] = useRequest((id: number) =>
    trade({
      path: '/app/contents/lives/tovreLiveActions.php',
      fields: { buyVoiceEffect: 1, id },
      arrival: seenIn(livesPage(true), ({ voiceEffectsUser }) => voiceEffectsUser.includes(id)),
      sheet: 'stays',
      onDone() {
        onBought(id);
        const newValue = getState().profileUpdate.userInfos.didorizire - voicePrice;
        dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'didorizire', newValue } });
      },
    }),
  );

  function press(id: number): void {
    if (owned.includes(id)) return speakAs(id);
    setWanted(id);
    void purchase(id);
  }

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {current > 0 && (
        <Squeeze onPress={() => speakAs(0)} style={[styles.tile, styles.none]}>
          <Icon name="close" size={24} color="white" />
          <Text weight="semi" center style={styles.white}>
            {removeEffect}
          </Text>
        </Squeeze>
      )}
      {voiceEffects.map(({ id, name, color }) => {
        const isOwned = owned.includes(id);
        const isCurrent = id === current;
        const does = isCurrent ? currentVoice : isOwned ? use : `${buy} ${voicePrice}`;
        return (
          <Squeeze
            key={id}
            accessibilityLabel={`${name}, ${does}`}
            aria-pressed={isCurrent}
            disabled={isBuying}
            onPress={() => press(id)}
            style={[styles.tile, { backgroundColor: color }]}
          >
            <Text size="name" center maxFontSizeMultiplier={1.2} style={styles.white}>
              {name}
            </Text>
            <View style={styles.band}>
              {isBuying && wanted === id ? (
                <Spinner size={16} color="white" style={styles.spinner} />
              ) : (
                <>
                  {isCurrent && <Icon name="check" size={15} color="white" />}
                  <Text size="date" style={styles.white}>
                    {does}
                  </Text>
                  {!isOwned && <Picture name="didoRizire" size={14} />}
                </>
              )}
            </View>
          </Squeeze>
        );
      })}
    </ScrollView>
  );
}

const speakAs = (voiceUser: number) => changeLive(() => ({ voiceUser }));

const styles = StyleSheet.create({
  part: { gap: 2, paddingHorizontal: 5, paddingBottom: 12 },
  place: { minHeight: 104, justifyContent: 'center' },
  row: { gap: 8, paddingTop: 8 },
  tile: {
    width: 124,
    height: 92,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: 15,
    overflow: 'hidden',
  },
  none: { backgroundColor: 'rgb(110,0,79)' },
  white: { color: 'white' },
  band: { ...inRow(4), minHeight: 20 },
  spinner: { margin: 0 },
});
