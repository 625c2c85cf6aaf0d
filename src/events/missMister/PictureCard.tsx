import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../../shared/net/medias';
import { disc } from '../../shared/ui/disc';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { looks } from './looks';
import type { Candidate, Category } from './records';

interface PictureCardProps {
  candidate: Candidate;
  category: Category;
  /** The member has voted: for this one, or for another. */
  vote?: 'this' | 'other' | false;
  /** What a touch does, where it isn't to see more of them. */
  label?: string;
  onPress: () => void;
  /** Below the name. */
  children?: ReactNode;
  /** Their own words, at the foot. */
  speech?: string;
  style?: StyleProp<ViewStyle>;
}

/** Somebody who runs, by their picture. */
export function PictureCard({
  candidate: { nom, pseudo, profile_img },
  category,
  vote,
  label = nom || pseudo,
  onPress,
  children,
  speech,
  style,
}: PictureCardProps) {
  const isMine = vote === 'this';
  return (
    <Squeeze
      accessibilityLabel={label}
      aria-pressed={isMine}
      onPress={onPress}
      style={[styles.card, vote === 'other' && styles.other, style]}
    >
      <Photo source={getMediaURL('users/avatars/', profile_img)} style={styles.photo} />
      <Gradient colors={shade} style={styles.shade} />
      <View style={[styles.words, isMine && styles.beside]}>
        <Text size="dialog" numberOfLines={1} style={styles.name}>
          {nom || pseudo}
        </Text>
        {children}
      </View>
      {speech && (
        <Text center numberOfLines={4} style={styles.speech}>
          {speech}
        </Text>
      )}
      {isMine && (
        <>
          <View style={styles.frame} />
          <View style={styles.check}>
            <Icon name="check-bold" size={24} color={looks[category].check} />
          </View>
        </>
      )}
    </Squeeze>
  );
}

const shade = ['rgba(30,8,56,.72)', 'rgba(30,8,56,0)'] as const;

const styles = StyleSheet.create({
  card: { borderRadius: 15, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,.1)' },
  other: { opacity: 0.5 },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 74 },
  words: { paddingVertical: 10, paddingHorizontal: 12 },
  speech: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 12,
    ...textShadow(0, 1, 3, 'rgba(0,0,0,.8)'),
  },
  beside: { paddingRight: 56 },
  name: { textTransform: 'capitalize', ...textShadow(0, 1, 3, 'rgba(0,0,0,.6)') },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 3, borderColor: 'white', borderRadius: 15 },
  check: {
    position: 'absolute',
    top: 10,
    right: 10,
    ...disc(38),
    backgroundColor: 'white',
    boxShadow: '0px 4px 12px rgba(30,8,56,.4)',
  },
});
