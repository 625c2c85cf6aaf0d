import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { uptime } from '../../platform/uptime';
import { useAppEvent } from '../../shared/ask/appSocket';
import { postForm } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { id, number, record, text } from '../../shared/net/shapes';
import { dispatch, getState } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { isSeen } from '../actions';
import { currentLive, say, tellRoom } from '../live';
import { LiveRoom } from '../texts';

const Told = record({
  roomID: id,
  type: text,
  idUser: text,
  profileImg: text,
  gift: record({ type: text, value: number, position: number }),
});

interface Falling {
  type: string;
  /** 0: nobody has said yet. */
  value: number;
  position: number;
  winner: string | null;
  at: number;
}

const falls = 6000;
const shows = 2500;

/** Something falls through the room: whoever touches it first has it. */
export function Gift() {
  const { catchGift } = useTexts(LiveRoom);
  const { height } = useWindowDimensions();
  const [gift, setGift] = useState<Falling | null>(null);
  const [isLow, setLow] = useState(false);
  /** The member has touched it: they catch no other, whoever else may say so. */
  const hasReached = useRef(false);

  useAppEvent('TovreLive_gift', Told, (told) => {
    if (told.roomID !== currentLive()?.roomID) return;
    if (told.type === 'spawn') {
      setLow(false);
      hasReached.current = false;
      return setGift({ ...told.gift, winner: null, at: uptime() });
    }
    const { type, value } = told.gift;
    setGift((now) => now && { ...now, type, value, winner: told.profileImg });
    if (!isMe(told.idUser) || !hasReached.current || value <= 0) return;
    hasReached.current = false;
    vibrate(50);
    const field = type === 'gigs' ? 'gigs' : 'didorizire';
    const newValue = getState().profileUpdate.userInfos[field] + value;
    dispatch({ type: 'EDIT_USER_INFOS', value: { type: field, newValue } });
    const won = type === 'gigs' ? 'gigs' : 'DidoRizire';
    say('wonGift', `récupère ${value} ${won} tombés du ciel !`);
    void postForm({
      path: '/app/contents/lives/tovreLiveActions.php',
      fields: { gotGift: 1, wonType: type, wonValue: value },
      unread: true,
    });
  });
  const isWon = !!gift?.winner;
  const at = gift?.at;
  useEffect(() => {
    if (!at) return;
    const timer = setTimeout(() => setGift(null), isWon ? shows : falls);
    return () => clearTimeout(timer);
  }, [at, isWon]);

  if (!gift) return null;
  const isGigs = gift.type === 'gigs';
  const name = isGigs ? 'Doro' : 'DidoRizire';
  return (
    <Moving
      key={gift.at}
      over={isLow && !isWon ? falls : 0}
      pace="even"
      onLayout={() => setLow(true)}
      style={[
        styles.gift,
        {
          transform: [
            { translateX: gift.position },
            { translateY: isWon ? height / 3 : isLow ? height : -100 },
          ],
        },
      ]}
    >
      <Motion motion={isWon ? 'grow' : 'shake'} key={String(isWon)}>
        <Touchable
          accessibilityLabel={`${catchGift} ${gift.value || ''} ${name}`}
          disabled={isWon}
          onPress={() => {
            const { profile_img: profileImg } = getState().profileUpdate.userInfos;
            if (isSeen() && tellRoom('gift', { profileImg })) hasReached.current = true;
          }}
          style={styles.touch}
        >
          {gift.value > 0 && <Text size="heading" style={styles.value}>{`+${gift.value}`}</Text>}
          {gift.winner ? (
            <Face picture={gift.winner} size={56} />
          ) : (
            <Picture name={isGigs ? 'gigs' : 'didoRizire'} size={56} />
          )}
        </Touchable>
      </Motion>
    </Moving>
  );
}

const styles = StyleSheet.create({
  gift: { position: 'absolute', top: 0, alignSelf: 'center', zIndex: 5 },
  touch: { minWidth: 84, alignItems: 'center', padding: 12 },
  value: textShadow(0, 1, 4, 'rgba(40,0,40,.8)'),
});
