import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useNavigation } from '../../shared/open/navigation';
import type { PollAnswer } from '../../shared/state/records';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { percentShown } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { GameButton } from '../frame/GameButton';
import type { GameLook } from '../frame/GamePlace';
import type { Player } from '../handOver';
import type { Poll, PollsDuo } from './game';
import { percentOf, voteOf } from './game';
import * as texts from './texts';

/** How much the two think alike, and each poll with what they have answered. */
export function Recap({ duo, look }: { duo: PollsDuo; look: GameLook }) {
  const words = useTexts(texts.PollsGame);
  const { close } = useTexts(Main);
  const language = useLanguage();
  const navigation = useNavigation();
  const { polls, hasLeft, other } = duo;
  return (
    <>
      <ScrollView contentContainerStyle={styles.body}>
        <Motion motion="rise">
          <Text role="heading" size="title" center>
            {words.isOver}
          </Text>
        </Motion>
        {hasLeft || !polls.length ? (
          <Text size="message" center>
            {hasLeft ? `${other.pseudo} ${words.hasLeft}` : ''}
          </Text>
        ) : (
          <Motion motion="grow" style={styles.share}>
            <Text style={styles.percent}>{percentShown(percentOf(duo), language)}</Text>
            <Text size="message" center>
              {words.common}
            </Text>
          </Motion>
        )}
        {polls.map((poll, place) => (
          <Answered key={poll.id} duo={duo} poll={poll} place={place} />
        ))}
      </ScrollView>
      <GameButton
        look={look}
        label={close}
        onPress={() => navigation.goBack()}
        style={styles.foot}
      />
    </>
  );
}

/** Nothing for a poll that neither has answered. */
function Answered({ duo, poll, place }: { duo: PollsDuo; poll: Poll; place: number }) {
  const { me, other } = duo;
  const own = voteOf(duo, me, place);
  const others = voteOf(duo, other, place);
  if (!own && !others) return null;
  const areSame = own === others;
  const answer = (number: number, ...by: Player[]) =>
    number > 0 && (
      <View
        role="group"
        aria-label={by.map(({ pseudo }) => pseudo).join(' & ')}
        style={styles.answer}
      >
        {by.map(({ idUser, profileImg }) => (
          <Face key={idUser} picture={profileImg} size={25} />
        ))}
        <Text size="option" style={styles.text}>
          {poll[`answer${number}` as PollAnswer]}
        </Text>
      </View>
    );
  return (
    <View style={[styles.card, areSame && styles.same]}>
      <View style={styles.answer}>
        {areSame && <Icon name="check-circle" size={20} color="white" />}
        <Text size="message" weight="semi" style={styles.text}>
          {poll.questions}
        </Text>
      </View>
      {areSame ? (
        answer(own, me, other)
      ) : (
        <>
          {answer(own, me)}
          {answer(others, other)}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: 16 },
  share: { alignItems: 'center', paddingVertical: 12 },
  percent: { fontSize: 56, lineHeight: 64, fontFamily: 'SignikaNegative-Bold' },
  card: { gap: 10, padding: 14, borderRadius: 15, backgroundColor: 'rgba(0,0,0,.2)' },
  same: { backgroundColor: 'rgba(0,150,70,.45)' },
  answer: inRow(8),
  text: { flex: 1 },
  foot: { marginHorizontal: 16, marginTop: 12 },
});
