import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Motion } from '../../shared/ui/Motion';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Party } from '../texts';
import type { Answer } from './answering';
import { markOf } from './answering';

const plain = {
  ground: 'rgb(231,240,253)',
  ink: 'rgb(50,50,50)',
  disc: 'white',
  sign: 'rgb(32,96,196)',
};
const looks = {
  open: plain,
  other: plain,
  chosen: { ...plain, disc: 'rgb(32,96,196)', sign: 'white' },
  right: { ground: 'rgb(0,118,10)', ink: 'white', disc: 'rgba(255,255,255,.25)', sign: 'white' },
  wrong: { ground: 'rgb(200,20,40)', ink: 'white', disc: 'rgba(255,255,255,.25)', sign: 'white' },
};

const songLook = {
  ground: 'rgba(255,255,255,.45)',
  ink: 'rgb(50,0,30)',
  disc: 'transparent',
  sign: 'rgb(190,20,70)',
};
const songLooks = {
  ...looks,
  open: songLook,
  other: songLook,
  chosen: { ...songLook, ground: 'rgba(255,255,255,.8)' },
};

export interface AnswersProps extends Pick<AnswerButtonProps, 'answer' | 'isSong'> {
  of: readonly string[];
  /** From 1. */
  onChoose: (choice: number) => void;
}

/** To choose from, below each other. */
export function Answers({ of, onChoose, ...look }: AnswersProps) {
  const isLow = useWindowDimensions().height < 700;
  const isSmall = isLow || of.some(({ length }) => length > 40);
  return of.map((text, place) => (
    <AnswerButton
      key={place}
      {...look}
      isSmall={isSmall}
      place={place}
      text={text}
      onPress={() => onChoose(place + 1)}
    />
  ));
}

interface AnswerButtonProps {
  /** From 0. */
  place: number;
  text: string;
  answer: Answer | null;
  isSmall: boolean;
  /** The title of a song, straight on a coloured ground. */
  isSong?: boolean;
  onPress: () => void;
}

function AnswerButton({ place, text, answer, isSmall, isSong, onPress }: AnswerButtonProps) {
  const words = useTexts(Party);
  const language = useLanguage();
  const mark = markOf(answer, place + 1);
  const look = (isSong ? songLooks : looks)[mark];
  const said = mark === 'right' || mark === 'wrong' ? `${text}, ${words[mark]}` : text;
  const points = mark === 'right' && answer?.points;
  return (
    <Squeeze
      accessibilityLabel={said}
      aria-pressed={answer?.choice === place + 1}
      disabled={answer !== null}
      onPress={onPress}
      style={[
        styles.answer,
        isSmall && styles.small,
        { backgroundColor: look.ground },
        mark === 'chosen' && styles.chosen,
      ]}
    >
      <View style={[styles.disc, { backgroundColor: look.disc }]}>
        {isSong ? (
          <Icon name="music-note" size={24} color={look.sign} />
        ) : (
          <Text weight="bold" color={look.sign}>
            {'ABCD'[place]}
          </Text>
        )}
      </View>
      <Text
        size={isSmall ? 'option' : 'row'}
        numberOfLines={5}
        color={look.ink}
        style={styles.text}
      >
        {text}
      </Text>
      {mark === 'chosen' && <Icon name="check-circle" size={26} color="rgb(32,96,196)" />}
      {mark === 'right' && <Icon name="check-circle" size={26} color="white" />}
      {mark === 'wrong' && <Icon name="close-circle" size={26} color="white" />}
      {!!points && (
        <Motion motion="grow" style={styles.points}>
          <Text weight="bold" style={styles.green}>
            +{decimal(points, language)} pts
          </Text>
        </Motion>
      )}
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  answer: {
    ...inRow(12),
    minHeight: 58,
    paddingVertical: 8,
    paddingHorizontal: 11,
    borderRadius: 15,
  },
  small: { minHeight: 50, paddingVertical: 5 },
  chosen: { boxShadow: 'inset 0px 0px 0px 3px rgb(60,130,235)' },
  disc: disc(36),
  text: { flex: 1 },
  points: {
    position: 'absolute',
    top: -18,
    right: -6,
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 3px 10px rgba(0,0,0,.22)',
  },
  green: { color: 'rgb(0,118,10)' },
});
