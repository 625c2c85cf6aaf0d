import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Orbs } from '../../shared/ui/Orbs';
import { Pager } from '../../shared/ui/Pager';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { duelColors, NightFace, priceColors } from './Night';
import type { Line, Self } from './records';
import type { Room, RoomEvent } from './room';
import { isPrice, waits } from './room';
import * as texts from './texts';

interface ChallengesProps {
  room: Room;
  me: Self;
  tell: (event: RoomEvent) => void;
}

/** Who waits for an opponent, one beside the other. */
export function Challenges({ room, me, tell }: ChallengesProps) {
  const { challenges } = room;
  const [place, setPlace] = useState(0);
  const page = Math.min(place, challenges.length - 1);
  if (challenges.length === 0) return null;

  return (
    <Motion motion="rise" style={styles.strip}>
      <Pager key={challenges.length} page={page} onChange={setPlace} style={styles.pager}>
        {challenges.map((line) => (
          <Challenge key={line.id} line={line} room={room} me={me} tell={tell} />
        ))}
      </Pager>
      {challenges.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {challenges.map(({ id }, each) => (
            <View key={id} style={[styles.dot, each === page && styles.current]} />
          ))}
        </View>
      )}
    </Motion>
  );
}

function Challenge({ line, room, me, tell }: ChallengesProps & { line: Line }) {
  const words = useTexts(texts.ZuzozOdov);
  const { has, youHave } = useTexts(Main);
  const { type, id_user, pseudo, profileImg, anonymous, isPlayed } = line;
  const isDuel = type === 'launchDuel';
  const own = id_user === me.id;

  return (
    <Gradient
      colors={isDuel ? duelColors : priceColors}
      angle={90}
      role="group"
      aria-label={`${pseudo} ${isDuel ? words.launchedDuel2 : words.launchedJustPrice}`}
      style={styles.card}
    >
      <Orbs on="banner" />
      <View style={styles.faces}>
        <NightFace picture={profileImg} hidden={anonymous} size={35} style={styles.ring} />
        <View style={[styles.sign, { backgroundColor: isDuel ? 'rgb(60,0,52)' : 'rgb(92,20,12)' }]}>
          <Icon name={isDuel ? 'sword-cross' : 'tag-outline'} size={20} color="white" />
        </View>
      </View>
      <View style={styles.middle}>
        <View style={!isDuel && styles.pill}>
          <Text size="row" numberOfLines={1} style={styles.white}>
            {own ? youHave : pseudo}
          </Text>
          <Text numberOfLines={1} style={styles.white}>
            {`${own ? '' : `${has} `}${isDuel ? words.launchedDuel2 : words.launchedJustPrice}`}
          </Text>
        </View>
      </View>
      {isPlayed || isPrice(room.accepted)(line) ? (
        <Spinner size={26} color="white" />
      ) : (
        !own && (
          <Button
            color="black"
            label={words.see}
            accessibilityLabel={`${words.see} ${pseudo}`}
            disabled={waits(room) || room.accepted !== null}
            onPress={() => openSheet('modalZuzozOdovAccept', { challenge: line, me, tell })}
          />
        )
      )}
    </Gradient>
  );
}

const styles = StyleSheet.create({
  strip: { height: 100, borderRadius: 20, boxShadow: '0px 0px 40px rgba(249,40,90,.3)' },
  pager: { flex: 1, borderRadius: 20 },
  card: { flex: 1, ...inRow(12), paddingHorizontal: 14, paddingBottom: 8, overflow: 'hidden' },
  faces: { flexDirection: 'row', alignItems: 'center' },
  ring: { borderWidth: 3, borderColor: 'white', borderRadius: 21 },
  sign: { ...disc(38), marginLeft: -8 },
  middle: { flex: 1, alignItems: 'flex-start' },
  pill: {
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'rgba(70,0,0,.62)',
  },
  white: { color: 'white' },
  dots: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,.5)' },
  current: { width: 16, backgroundColor: 'white' },
});
