import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { getMediaURL } from '../net/medias';
import type { OutlineColor, UserLook } from '../state/records';
import type { StoreState } from '../state/store';
import { useStore } from '../state/store';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Face } from './Face';
import type { FaceProps, Ring } from './Face.types';
import { Box, Tap } from './Light';
import type { NameMarkProps } from './NameMark';
import { NameMark } from './NameMark';
import { Photo } from './Photo';
import { Picture } from './pictures/Picture';
import { sameLook, square } from './sameLook';
import { storyRing } from './storyRing';
import { Touchable } from './Touchable';
import { useColors } from './theme';

export interface AvatarProps extends Pick<NameMarkProps, 'titlesFirst'>, Pick<FaceProps, 'bold'> {
  /** The member's record. What it tells of their outline, hat and mark is drawn. */
  user: Pick<UserLook, 'profile_img'> & Partial<UserLook>;
  /** Their id, for what the app itself knows of them: stories, staff, who hides. */
  id?: string;
  /** Of the picture. Its rings lie around it: leave 5 free on every side. */
  size: number;
  /** Shows the ring of current stories. */
  stories?: boolean;
  online?: boolean;
  /** Posted without a name: nothing of the member shows. */
  anonymous?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  markAction?: NameMarkProps['action'];
  style?: StyleProp<ViewStyle>;
}

/** A member's picture with everything they wear. For the picture alone there is `Face`. */
export function Avatar({
  user,
  id = '',
  size,
  bold,
  stories = false,
  online = false,
  anonymous = false,
  titlesFirst,
  onPress,
  onLongPress,
  markAction,
  style,
}: AvatarProps) {
  const colors = useColors();
  const outline = useStore(
    ({ homeReducers }) => homeReducers.profileOutlineColors[user.profile_outline_color || -1],
  );
  const story = useStore((state) => (stories ? storyRing(state.storiesReducer, id) : null));
  const isThere = useStore((state) => online && !anonymous && !hidesPresence(state, id));
  const texts = useTexts(Main);

  const ringed = user.profile_outline_color !== undefined;
  const face = anonymous ? (
    <Picture name="userHidden" size={ringed ? size - 4 : size} style={ringed && styles.hidden} />
  ) : (
    <Face
      picture={user.profile_img}
      size={size}
      ring={ringed ? ringOf(outline) : undefined}
      bold={bold}
      dashes={story ? { new: 'rgb(231,0,96)', seen: colors.thirdTextColor }[story] : undefined}
    />
  );
  const mark = !anonymous && user.badge !== undefined && (
    <NameMark
      user={user}
      id={id}
      size={Math.round(size / 4) + 6}
      titlesFirst={titlesFirst}
      action={markAction}
      style={styles.mark}
    />
  );
  const whole = square(size);
  // A button on a button can't be reached by those who hear the screen: it stands beside it.
  const isApart = Boolean(mark && markAction && onPress);
  const place = isApart ? whole : [whole, style];
  const shown = (
    <>
      {face}
      {isThere && <Presence size={size} ground={colors.backgroundColor} />}
      {!isApart && mark}
      {!anonymous && user.hat && <Hat id={user.hat} size={size} />}
    </>
  );

  // Who listens to the screen needn't stop at what they can't press.
  if (!onPress && !onLongPress) return <Box style={place}>{shown}</Box>;
  const name = isThere ? `${user.pseudo}, ${texts.online}` : user.pseudo;
  const label = anonymous ? undefined : name;
  const pressed = onLongPress ? (
    <Touchable accessibilityLabel={label} onPress={onPress} onLongPress={onLongPress} style={place}>
      {shown}
    </Touchable>
  ) : (
    <Tap label={label} slop={Math.max(0, (44 - size) / 2)} onPress={onPress} style={place}>
      {shown}
    </Tap>
  );
  if (!isApart) return pressed;
  return (
    <Box style={[whole, style]}>
      {pressed}
      {mark}
    </Box>
  );
}

function Presence({ size, ground }: { size: number; ground: string }) {
  const dot = Math.round(size / 5) + 2;
  return <Box style={[styles.dot, round(dot, ground), size > 60 && styles.largeDot]} />;
}

const round = sameLook((size: number, borderColor: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  borderColor,
}));

function Hat({ id, size: face }: { id: string; size: number }) {
  const hat = useStore(({ mainReducer }) => mainReducer.hats.find((each) => each.id === id)?.icon);
  const large = face > 60;
  // On a small face it stays low enough for the row above.
  const size = large ? 65 : Math.round(face * 0.64);
  const top = Math.round(size * (large ? -0.65 : -0.6));
  return (
    hat && (
      <Photo
        source={getMediaURL('users/hats_icons/', hat)}
        fit="contain"
        style={[styles.hat, { width: size, height: size, top, left: (face - size) / 2 }]}
      />
    )
  );
}

/** Outlines go by their place in the catalogue. The first place, and some others, hold none. */
function ringOf(outline: OutlineColor | undefined): Ring {
  if (!outline?.value1) return 'none';
  const { value1, value2 } = outline;
  if (!value1.includes('gif')) return [value1, value2 || value1];
  return { moving: getMediaURL('users/profile_outlines_animated/', value1) };
}

/** Some of the staff never show that they are there. */
export function hidesPresence({ mainReducer }: StoreState, id: string): boolean {
  return mainReducer.adminPrefInfos.some((staff) => staff.id_user === id && !staff.lastActivity);
}

const styles = StyleSheet.create({
  hidden: { margin: 2 },
  dot: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    borderWidth: 1,
    backgroundColor: 'rgb(39,181,58)',
  },
  largeDot: { borderWidth: 4, left: -1, bottom: -3 },
  mark: { position: 'absolute', right: -4, bottom: -3 },
  hat: { position: 'absolute', pointerEvents: 'none' } as object,
});
