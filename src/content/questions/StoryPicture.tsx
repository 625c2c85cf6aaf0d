import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { QuestionBubble } from './QuestionBubble';
import { shareStory } from './shareStory';
import { QuestionsReceived } from './texts';

export type StoryApp = 'Instagram' | 'Snapchat';

interface StoryPictureProps {
  app: StoryApp;
  onShared: () => void;
}

/** Milliseconds that the member's face and the fonts have to load before the picture is taken. */
const drawnAfter = 500;

/** Invites others to ask. Drawn behind the screen, where only the picture taken of it sees it. */
export function StoryPicture({ app, onShared }: StoryPictureProps) {
  const texts = useTexts(QuestionsReceived);
  const face = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  const picture = useRef<View>(null);
  const take = useEffectEvent(() => void shareStory(picture).then(onShared));
  useEffect(() => {
    const drawn = setTimeout(() => take(), drawnAfter);
    return () => clearTimeout(drawn);
  }, []);

  return (
    <View ref={picture} aria-hidden collapsable={false} style={styles.picture}>
      <Gradient colors={['rgb(64,0,93)', 'rgb(249,0,102)']} style={styles.ground}>
        <Orbs on="page" />
        <Picture name="logoNoBorder" size={64} />
        <View style={styles.question}>
          <QuestionBubble picture={face}>
            <Text center style={styles.words}>
              {texts.askAno}
            </Text>
          </QuestionBubble>
        </View>
        {app === 'Instagram' ? (
          <View style={styles.row}>
            <Arrow to="right" />
            <Text weight="bold" numberOfLines={1} style={styles.pill}>
              {texts.copyHere}
            </Text>
            <Arrow to="left" />
          </View>
        ) : (
          <View style={styles.column}>
            <Arrows to="down" />
            <View style={styles.strip} />
            <Arrows to="up" />
          </View>
        )}
        <Text size="option" center color="white">
          {texts.servicies}
        </Text>
      </Gradient>
    </View>
  );
}

function Arrow({ to }: { to: keyof typeof turns }) {
  const turned = { transform: [{ rotate: turns[to] }] };
  return <Icon name="arrow-right-bold" size={34} color="white" style={turned} />;
}

const turns = { right: '0deg', down: '90deg', left: '180deg', up: '270deg' };

function Arrows({ to }: { to: 'down' | 'up' }) {
  return (
    <View style={styles.arrows}>
      <Arrow to={to} />
      <Arrow to={to} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The shape of a story.
  picture: { position: 'absolute', top: 0, left: 0, width: 360, height: 640 },
  ground: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 56,
    paddingBottom: 48,
    overflow: 'hidden',
  },
  question: { width: '80%' },
  words: {
    fontFamily: 'SignikaNegative-Bold',
    fontSize: 24,
    lineHeight: 30,
    textTransform: 'uppercase',
    color: 'rgb(50,50,50)',
  },
  row: inRow(10),
  pill: {
    paddingHorizontal: 20,
    lineHeight: 46,
    borderRadius: 23,
    overflow: 'hidden',
    color: 'rgb(119,16,128)',
    backgroundColor: 'white',
  },
  column: { alignSelf: 'stretch', gap: 10 },
  arrows: { flexDirection: 'row', justifyContent: 'center', gap: 90 },
  strip: { height: 56, backgroundColor: 'rgba(255,255,255,.1)' },
});
