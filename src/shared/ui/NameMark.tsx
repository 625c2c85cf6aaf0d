import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { getMediaURL } from '../net/medias';
import { gradeNames } from '../state/grades';
import type { UserLook } from '../state/records';
import { useStore } from '../state/store';
import type { MemberMark } from './memberMark';
import { memberMark } from './memberMark';
import { Tap } from './Light';
import { Photo } from './Photo';
import { Picture } from './pictures/Picture';
import { sameLook, square } from './sameLook';
import { useColors } from './theme';

export interface NameMarkProps {
  user: Partial<UserLook>;
  id: string;
  size: number;
  titlesFirst?: boolean;
  /** What a press on this mark does; null where the press belongs to what lies below. */
  action?: (mark: MemberMark) => (() => void) | null;
  style?: ViewStyle;
}

/** The badge that a member chose, or what they have earned: a title, a grade, years. */
export function NameMark({ user, id, size, titlesFirst, action, style }: NameMarkProps) {
  const { backgroundColor } = useColors();
  const mark = useStore(({ mainReducer }) => memberMark(user, id, mainReducer, titlesFirst));
  const badge = useStore(({ mainReducer }) =>
    mark === 'badge' ? mainReducer.badges.find((each) => each.id === user.badge)?.icon : undefined,
  );
  if (!mark || (mark === 'badge' && !badge)) return null;

  const onPress = action?.(mark);
  const look: StyleProp<ImageStyle> = [
    lookOf(size + 2 * ring, backgroundColor),
    !onPress && (style as ImageStyle),
  ];
  const drawn = badge ? (
    <Photo source={getMediaURL('users/badges_icons/', badge)} style={[square(size), look]} />
  ) : (
    <Picture name={mark as Exclude<MemberMark, 'badge'>} size={size} style={look} />
  );
  if (!onPress) return drawn;
  return (
    <Tap label={names[mark] ?? 'Badge'} style={[style, reach(size)]} onPress={onPress}>
      {drawn}
    </Tap>
  );
}

/** A finger needs 24 at least, and hits what lies beside it; but not on the face, which has a press of its own. */
const reach = sameLook((size: number) => {
  const room = 10 + Math.max(0, 24 - size);
  return { paddingRight: room, paddingBottom: room, marginRight: -room, marginBottom: -room };
});

/** Those that lead somewhere of their own. */
const names: { [Mark in MemberMark]?: string } = {
  miss: 'Miss Rozider',
  mister: 'Mister Rozider',
  vip: gradeNames.vip,
  detective: gradeNames.detective,
  premiumBadge: gradeNames.premium,
};

/** Between the mark and the face that it lies on. */
const ring = 1.5;

const lookOf = sameLook((size: number, ground: string) => ({
  width: size,
  height: size,
  borderWidth: ring,
  borderRadius: size / 2,
  borderColor: ground,
  backgroundColor: ground,
  overflow: 'hidden' as const,
}));
