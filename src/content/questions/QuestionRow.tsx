import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Shortened } from '../../shared/ui/Shortened';
import { fonts, sizes } from '../../shared/ui/Text';
import type { Colors } from '../../shared/ui/theme';
import { cardLook } from '../card/styles';
import type { Question } from './records';

interface QuestionRowProps {
  question: Question;
  colors: Colors;
  /** Who asked; a null picture hides them. */
  name: string;
  picture: string | null;
  onPress?: () => void;
  onOpenProfile?: () => void;
  /** What can be done with it, beside the name. */
  right?: ReactNode;
  /** Below the question. */
  children?: ReactNode;
}

/** A question that has no answer yet. */
export function QuestionRow({
  question,
  colors,
  name,
  picture,
  onPress,
  onOpenProfile,
  right,
  children,
}: QuestionRowProps) {
  const face =
    picture === null ? (
      <Picture name="userHidden" size={49} />
    ) : (
      <Face picture={picture} size={49} />
    );
  return (
    <Ground onPress={onPress} style={[cardLook(colors).card, styles.card]}>
      {onOpenProfile ? (
        <Tap label={name} onPress={onOpenProfile} style={styles.face}>
          {face}
        </Tap>
      ) : (
        <Box style={styles.face}>{face}</Box>
      )}
      <Box style={styles.names}>
        <Words lines={1} style={[styles.name, { color: colors.quiet }]}>
          {name}
        </Words>
        <Words style={[styles.date, { color: colors.date }]}>{question.datepoll}</Words>
        {right}
      </Box>
      <Shortened text={question.question}>
        {(lines) => (
          <Words lines={lines} style={[styles.question, { color: colors.secondTextColor }]}>
            {question.question}
          </Words>
        )}
      </Shortened>
      {children}
    </Ground>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 82, paddingLeft: 70, paddingRight: 15, paddingBottom: 14 },
  face: { position: 'absolute', left: 10, top: 15 },
  names: { ...inRow(6), height: 20 },
  name: { ...fonts.semi, fontSize: 13, lineHeight: 20, flexShrink: 1 },
  date: { ...fonts.regular, fontSize: 12, lineHeight: 20, flexShrink: 0 },
  question: { ...sizes.heading, marginTop: 2 },
});
