import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatShapes } from '../../shared/chat/ChatShapes';
import { pushScreen } from '../../shared/open/navigation';
import { closeSheet, openSheet } from '../../shared/open/openSheet';
import { useOnTop } from '../../shared/open/useInFront';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { Failed } from '../../shared/ui/Failed';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { StateView } from '../../shared/ui/StateView';
import { showToast } from '../../shared/ui/Toast';
import { useBars } from '../../shared/ui/useBars';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { newestIn, newLine, sideOf } from './chat';
import { Entry } from './Entry';
import { Inside } from './Inside';
import { OnNight } from './Night';
import { closed, waits } from './room';
import * as texts from './texts';
import { useRoom } from './useRoom';

/** The room that is open at night: a chat, a song for everybody, and duels for Doro. */
export default function ZuzozOdov() {
  const words = useTexts(texts.ZuzozOdov);
  const { leave: leaveWord } = useTexts(Main);
  const [room, tell] = useRoom(goOut);
  const { me, failure, isInside } = room;
  const isClosed = failure?.code === closed;
  const isWaiting = waits(room);
  useBars('rgb(0,0,0)');
  const leave = useLeaveGuard(
    isWaiting
      ? (go) =>
          openSheet('modalZuzozOdovLeave', {
            title: words.leaveZuzozOdov,
            text: words.saveDesc,
            leave: go,
            dark: true,
          })
      : null,
    false,
  );

  const isOnTop = useOnTop();
  function goOut() {
    // Nothing is left to launch or to accept there.
    if (isOnTop) closeSheet();
    leave();
  }

  const isOpen = useStore((state) => state.mainReducer.zuzozOdovStatus);
  const wasOpen = useRef(isOpen);
  const close = useEffectEvent(() => {
    showToast(words.zuzozodovClosed, 'long');
    goOut();
  });
  const load = () => tell({ type: 'open' });
  const open = useEffectEvent(() => isClosed && load());
  useEffect(() => {
    if (wasOpen.current && !isOpen) close();
    else if (isOpen) open();
    wasOpen.current = isOpen;
  }, [isOpen]);

  function challenge() {
    if (!me || isWaiting) return;
    openSheet('modalZuzozOdovLaunchDuel', {
      me: me.id,
      newest: newestIn(room),
      onLaunched: (launched) => {
        tell({ type: 'launched', line: newLine(sideOf(me), launched) });
      },
    });
  }

  useHeader({
    right: isInside && (
      <>
        <RoundButton
          icon={<Picture name="roulette" size={26} />}
          label={words.roulette}
          onPress={() => (isWaiting ? showToast(words.waitJustPrice) : pushScreen('Roulette'))}
        />
        <RoundButton
          icon="sword-cross"
          label={words.duel}
          color="white"
          disabled={isWaiting}
          onPress={challenge}
        />
      </>
    ),
  });

  return (
    <OnNight>
      <View style={styles.page}>
        {isClosed && !isInside ? (
          <StateView
            icon="weather-night"
            sticker="😴"
            title={words.sleeps}
            text={words.sleepsDesc}
            action={{ label: leaveWord, onPress: leave }}
          />
        ) : !me ? (
          failure ? (
            <Failed error={failure.error} onRetry={load} />
          ) : (
            <ChatShapes />
          )
        ) : isInside ? (
          <Inside room={room} me={me} tell={tell} onClosed={goOut} />
        ) : (
          <Entry onEnter={(self) => tell({ type: 'entered', me: self })} onFailed={load} />
        )}
      </View>
    </OnNight>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'rgb(0,0,0)' } });
