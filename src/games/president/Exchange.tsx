import { StyleSheet, View } from 'react-native';
import { isMe } from '../../shared/net/session';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Room } from '../room/game';
import { nameOf } from './names';
import { PresidentCard } from './PresidentCard';
import type { President } from './rules';
import * as texts from './texts';

/** In the order in which they give. */
const titles = ['president', 'trouduc', 'vicePresident', 'viceTrouduc'] as const;

interface ExchangeProps {
  room: Room<President>;
  shown: number;
}

/** What the last party's first and last players give each other; only these two see the cards. */
export function Exchange({ room, shown }: ExchangeProps) {
  const words = useTexts(texts.President);
  const { exchange } = room.table;
  const other = shown % 2 ? shown - 1 : shown + 1;
  const [giver, taker] = [exchange[shown], exchange[other]];
  if (!giver || !taker) return null;
  const player = (id: string) => room.playersInfos.find(({ idUser }) => idUser === id);
  const isSeen = isMe(giver.idUser) || isMe(taker.idUser);
  const people = [
    { ...player(giver.idUser), title: words[titles[shown]!] },
    { ...player(taker.idUser), title: words[titles[other]!] },
  ];
  const [first, second] = people.map(({ idUser, pseudo, profileImg = '', title }) => (
    <View key={idUser} style={styles.person}>
      <Face picture={profileImg} size={92} />
      <Text size="dialog">{pseudo}</Text>
      <Text weight="semi" style={styles.title}>
        {title}
      </Text>
    </View>
  ));
  return (
    <View role="dialog" style={styles.veil}>
      <Motion key={shown} motion="fade" style={styles.step}>
        {first}
        <Text size="heading" center>
          {words.gives}
        </Text>
        <Motion motion="drop" style={styles.cards}>
          {taker.cards.map((card, place) => (
            <PresidentCard
              key={place}
              code={isSeen ? card : ''}
              width={76}
              label={isSeen ? nameOf(card, words) : words.hidden}
            />
          ))}
        </Motion>
        {second}
      </Motion>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(2,14,4,.86)' } as object,
  step: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18 },
  person: { alignItems: 'center', gap: 4 },
  title: { color: 'rgb(255,216,77)' },
  cards: { flexDirection: 'row', gap: 12 },
});
