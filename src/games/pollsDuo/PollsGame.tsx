import { subjects } from './subjects';
import { StyleSheet, View } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Awaiting } from '../frame/Awaiting';
import { ChatButton, PartyChat } from '../../shared/chat/PartyChat';
import { GameHeader } from '../frame/GameHeader';
import { GameHome } from '../frame/GameHome';
import type { GameLook } from '../frame/GamePlace';
import { GamePlace } from '../frame/GamePlace';
import { Halves, Versus } from '../frame/Versus';
import type { PollsDuo } from './game';
import { voteOf } from './game';
import { Recap } from './Recap';
import { Round } from './Round';
import * as texts from './texts';
import { useDuo } from './useDuo';

const look: GameLook = {
  ground: ['#041c3b', '#00606e', '#00652a'],
  strong: 'white',
  ink: '#041c3b',
};
const colors = ['rgb(0, 190, 210)', 'rgb(0, 200, 90)'] as const;
const pieces = ['pollsDuo', 'voteBlank', 'commentBlank', 'pollsDuo'] as const;
const drawn = pieces.map((name, place) => <Picture key={place} name={name} size={38} />);

/** Two members answer the same polls together, and see how often they think alike. */
export default function PollsGame({ route }: ScreenProps<'PollsGame'>) {
  const words = useTexts(texts.PollsGame);
  const { letsGo } = useTexts(Main);
  const [duo, tell] = useDuo(route.params);
  const interests = subjects.useValue();
  const { stage, me, other, chat } = duo;
  const name = other.pseudo;
  const canTalk = ['start', 'round', 'end'].includes(stage) && !duo.hasLeft;

  return (
    <GamePlace look={look}>
      {stage === 'start' && <Halves colors={colors} />}
      <Flash duo={duo} />
      <GameHeader game="poll_duo" isHome={stage === 'home'}>
        {canTalk && <ChatButton chat={chat} tell={tell} />}
      </GameHeader>
      {stage === 'home' && (
        <GameHome
          game="poll_duo"
          look={look}
          welcome={words.welcome}
          pieces={drawn}
          actions={[
            {
              label: `${words.invite} ${name}`,
              icon: 'send',
              onPress: () => tell({ type: 'invite' }),
            },
            {
              label: words.subjects,
              icon: 'pound',
              onPress: () => pushScreen('InterestSearch', { idElseUser: other.idUser }),
            },
          ]}
        >
          <Text center color="quiet" style={styles.subjects}>
            {interests.length ? interests.map((tag) => `#${tag}`).join('  ') : words.allSubjects}
          </Text>
        </GameHome>
      )}
      {stage === 'inviting' && (
        <Awaiting
          pieces={drawn}
          text={`${words.waitingFor} ${name}...`}
          cancel={{ label: words.cancelInvitation, onPress: () => tell({ type: 'withdraw' }) }}
        />
      )}
      {stage === 'joining' && <Awaiting pieces={drawn} text={`${words.joining} ${name}...`} />}
      {stage === 'start' && (
        <Versus text={letsGo} me={me} other={other} colors={colors} ink={look.ink} />
      )}
      {stage === 'round' && <Round duo={duo} colors={colors} tell={tell} />}
      {stage === 'end' && <Recap duo={duo} look={look} />}
      {canTalk && chat.isOpen && <PartyChat place={String(duo.partyID)} chat={chat} tell={tell} />}
    </GamePlace>
  );
}

/** The ground lights up for a moment once both have answered: green if they think alike, else red. */
function Flash({ duo }: { duo: PollsDuo }) {
  const [own, others] = [voteOf(duo, duo.me), voteOf(duo, duo.other)];
  if (duo.stage !== 'round' || !own || !others) return null;
  return <Light color={own === others ? '#1c8a50' : '#8d0732'} />;
}

/** It comes and goes, in milliseconds. */
const moments = [20, 520];

function Light({ color }: { color: string }) {
  const isOn = useSteps(moments) === 1;
  return (
    <View aria-hidden style={styles.flash}>
      <Moving
        over={250}
        style={[styles.light, { backgroundColor: color, opacity: isOn ? 0.75 : 0 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  subjects: { paddingTop: 12, paddingHorizontal: 24 },
  flash: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } as object,
  light: { flex: 1 },
});
