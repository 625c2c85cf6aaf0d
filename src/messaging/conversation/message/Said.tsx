import { StyleSheet } from 'react-native';
import { storyReaction } from '../../../shared/basics/reactions';
import { Bubble } from '../../../shared/chat/Bubble';
import { MessageWords } from '../../../shared/chat/MessageWords';
import { Words } from '../../../shared/ui/Light';
import { sizes } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { useAround } from '../around';
import { MessagesContent } from '../texts';
import { AnsweredStory } from './AnsweredStory';
import type { BodyProps } from './body';
import { Quoted } from './Quoted';

/** Words, with the message or the story that they answer. */
export function Said({ message, own, onPress, onHold }: BodyProps) {
  const texts = useTexts(MessagesContent);
  const { talk, goTo } = useAround();
  const { quoted, admin_answered, isAdmin } = message;
  const answersStory = message.is_story_react !== 0;
  const reaction = answersStory ? storyReaction(message.message) : undefined;
  // Who of the staff wrote it concerns them alone.
  const writer = admin_answered
    ? `${texts.answeredBy} ${admin_answered}`
    : isAdmin && texts.automatic;

  return (
    <>
      {answersStory && (
        <AnsweredStory message={message} own={own} reaction={reaction} onHold={onHold} />
      )}
      {!reaction && (
        <Bubble own={own} onPress={onPress} onHold={onHold}>
          {quoted && (
            <Quoted
              message={quoted}
              within={own ? 'own' : 'theirs'}
              onPress={() => goTo(quoted.id)}
            />
          )}
          <MessageWords own={own} text={message.message} />
          {talk.staffKey && writer && (
            <Words style={[styles.writer, { color: own ? 'white' : 'grey' }]}>{writer}</Words>
          )}
        </Bubble>
      )}
    </>
  );
}

const styles = StyleSheet.create({ writer: { ...sizes.date, textAlign: 'right' } });
