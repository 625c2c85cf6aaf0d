/*
 * Shows one contest picture with its author, theme and likes, and lets the member like it or, if
 * it is their own, delete it. The sheet keeps a copy of the entry, so a like shows here at once,
 * and passes each new version to the opener through onChange to keep both in step. Deletion is
 * reported through onDeleted once the service has done it. On the member's own picture the heart
 * opens the list of likers instead of liking.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import { isMe, session } from '../../shared/net/session';
import { inTurn } from '../../shared/ask/inTurn';
import { sendRequest, useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Photo } from '../../shared/ui/Photo';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** A picture of the photo contest, over the whole screen. */
export default function PhotoEntry({
  entry: opened,
  onChange,
  onDeleted,
}: SheetProps<'modalVuzidirizo'>) {
  const main = useTexts(Main);
  const words = useTexts(texts.PhotoEntry);
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { close, closeThen } = useSheet();
  // Taken from the props once, on opening. From then on the changes come from like, which has to
  // tell the opener as well.
  const [entry, setEntry] = useState(opened);
  const { id_vuzidirizo_user: id, likes, theme, legend } = entry;
  // Decides two things: whether the bin is shown, and whether the heart likes or lists the likers.
  const isOwn = isMe(entry.id_user);
  const isLiked = likes.includes(session.idUserSession);

  // Started by the bin through closeThen. The opener is told only in onDone, so a deletion that
  // fails doesn't make it drop the entry.
  const [remove] = useRequest(() => ({
    path: '/app/contents/contentDelete.php',
    fields: { idContent: id, type: 'vuzidirizo' },
    unread: true,
    onDone() {
      onDeleted();
      showToast('Le VuzidIrizo a bien été supprimé');
    },
  }));

  function like() {
    // The list without the member is the base for both states, so liking can't add them twice.
    // With likes 4 and 9 and the member being 9, others is 4 alone: show(false) gives 4, and
    // show(true) gives 4 and 9.
    const others = likes.filter((liker) => !isMe(liker));
    // Sets the state outright instead of toggling it, so that going forward and undoing share the
    // same code. The sheet and its opener receive the same object.
    const show = (so: boolean) => {
      const next = { ...entry, likes: so ? [...others, session.idUserSession] : others };
      setEntry(next);
      onChange(next);
    };
    // The photo's id is part of the key, so likes of different photos are told apart. The status
    // is the state wanted, not the present one: a picture already liked sends 0.
    const request = inTurn(`like of photo ${id}`, {
      path: '/app/events/vuzidirizoActions.php',
      fields: { action: 'vuzidirizoLike', idVuzidirizo: id, status: isLiked ? '0' : '1' },
      unread: true,
      // The flipped state goes on show, and undo puts back the one from before the press. Both
      // rely on isLiked as it was when the member pressed, not on a later render.
      now: () => show(!isLiked),
      undo: () => show(isLiked),
    });
    sendRequest(request);
  }

  // Hands over the theme itself, not the entry's id.
  const showTheme = () => pushScreen('VuzidIrizo', { seeAllVuzidIrizoTheme: theme });
  // Reached from the count, and from the heart on the member's own picture. The count is left out
  // when nobody has liked it, while that heart stays.
  const showLikers = () =>
    pushScreen('UserShowContent', {
      of: id,
      title: 'Likes Vuzidirizo',
      type: 'like_vuzidirizo',
    });

  return (
    <View
      role="dialog"
      aria-label={`VuzidIrizo de ${entry.pseudo}`}
      style={[styles.page, { height }]}
    >
      <Photo
        source={getMediaURL('events/vuzidirizo_medias/', entry.photo)}
        label={legend ?? theme}
        style={styles.photo}
      />
      <Gradient colors={[shade, 'transparent']} style={[styles.top, { paddingTop: top + 12 }]}>
        <Face picture={entry.profile_img} size={44} />
        <View style={styles.words}>
          <Text size="name" numberOfLines={1} style={styles.ink}>
            {`VuzidIrizo de ${entry.pseudo}`}
          </Text>
          <Text size="username" style={styles.ink}>
            {entry.date}
          </Text>
        </View>
        {isOwn && (
          <RoundButton
            icon="trash-can-outline"
            label={main.delete}
            ground="shade"
            onPress={closeThen(() => void remove())}
          />
        )}
        <RoundButton icon="close" label={main.close} ground="shade" onPress={close} />
      </Gradient>

      <Gradient
        colors={['transparent', shade]}
        style={[styles.bottom, { paddingBottom: bottom + 20 }]}
      >
        {legend && (
          <Text size="message" center style={[styles.ink, styles.legend]}>
            {legend}
          </Text>
        )}
        <View style={styles.row}>
          <Touchable onPress={showTheme} style={styles.theme}>
            <Text size="name" numberOfLines={1} style={styles.ink}>
              {`${words.theme} ${theme}`}
            </Text>
            <Text size="username" style={styles.ink}>
              {words.seeMore}
            </Text>
          </Touchable>
          <RoundButton
            icon={isLiked ? 'heart' : 'heart-outline'}
            label={isOwn ? words.likers : words.like}
            selected={isOwn ? undefined : isLiked}
            size={30}
            color={isLiked ? 'rgb(255,64,92)' : 'white'}
            onPress={isOwn ? showLikers : like}
          />
          {likes.length > 0 && (
            <Touchable
              accessibilityLabel={`${likes.length} ${words.likers}`}
              onPress={showLikers}
              style={styles.likers}
            >
              <Text size="heading" style={styles.ink}>
                {likes.length}
              </Text>
            </Touchable>
          )}
        </View>
      </Gradient>
    </View>
  );
}

/**
 * Fades to transparent from the top and bottom edges, so the white words stay readable on a bright
 * picture while its middle is left clear.
 */
const shade = 'rgba(0,0,0,.55)';

/**
 * The photo is positioned absolutely and takes no room in the layout, which leaves space-between
 * to push the two gradients to the top and bottom of the page.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: 'rgb(14,0,20)', justifyContent: 'space-between' },
  photo: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  top: { ...inRow(10), paddingHorizontal: 12, paddingBottom: 32 },
  words: { flex: 1 },
  ink: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.6)') },
  bottom: { paddingTop: 48, paddingHorizontal: 16 },
  legend: { fontStyle: 'italic', marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center' },
  theme: { flex: 1, minHeight: 44, justifyContent: 'center' },
  likers: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
});
