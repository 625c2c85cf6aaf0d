/*
 * Builds the sideways row of tiles for what surrounds a member's name: outline, song, badges, hat,
 * cover and profile colour. Two kinds of tile stand side by side. The outline and the cover read
 * the draft and report through onChange, so they are disabled with the rest of the form; the
 * others show what the store or session holds and lead to screens or requests of their own. Small
 * components below draw each preview and fall back to an icon, samples or a word when nothing is
 * worn.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { chooseHere } from '../../shared/media/chooseMedia';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { getMediaURL } from '../../shared/net/medias';
import { session } from '../../shared/net/session';
import { hasGrade } from '../../shared/state/grades';
import { ownLook } from '../../shared/state/ownLook';
import { useStore } from '../../shared/state/store';
import { ask } from '../../shared/ui/Dialog';
import { memberMark } from '../../shared/ui/memberMark';
import { NameMark } from '../../shared/ui/NameMark';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Changes, Draft, Kept } from './draft';
import { OutlineSample } from './OutlineSample';
import { addressOf } from './Pictures';
import { Song } from './Song';
import * as texts from './texts';
import { Tile } from './Tile';

interface TilesProps {
  draft: Draft;
  /** What is chosen here is saved with the rest, so not while that is on its way. */
  disabled: boolean;
  onChange: (changes: Changes) => void;
}

/** What the member wears and surrounds themselves with. */
export function Tiles({ draft, disabled, onChange }: TilesProps) {
  const words = useTexts(texts.ProfileEdit);
  // Decides only where the profile colour's press leads: to its screen, or to a toast saying that
  // a grade is needed. ProfileColor asks the same question for its preview.
  const isGraded = useStore(hasGrade);
  const { profile_outline_color: outline } = draft;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.tiles}
      contentContainerStyle={styles.row}
    >
      <Tile
        label={words.outlineColor}
        disabled={disabled}
        onPress={() =>
          pushScreen('ProfileEditModal', {
            type: 'outlineColors',
            outline,
            // The modal returns the new outline's number, which joins the draft under its own
            // field and leaves the other changes in place.
            onPick: (next) => onChange({ profile_outline_color: next }),
          })
        }
      >
        <Outline place={outline} />
      </Tile>
      <Song />
      <Tile label={words.myBadges} onPress={() => pushScreen('UserBadges')}>
        <Badge />
      </Tile>
      <Tile label={words.hats} onPress={() => pushScreen('UserHats')}>
        <Hat />
      </Tile>
      <Cover cover={draft.profileCover} disabled={disabled} onChange={onChange} />
      <Tile
        label={words.profileColorDesc}
        onPress={() => {
          if (isGraded) pushScreen('BadgesAdherant', { open: 'profileColor' });
          else showToast(words.needGrades);
        }}
      >
        <ProfileColor />
      </Tile>
    </ScrollView>
  );
}

/** Four of the catalogue for whoever wears none. */
const some = [40, 42, 43, 44];

/**
 * A number above 0 is a place in the catalogue and is shown at full size. Otherwise the samples
 * stand two by two: the width of 44 fits 20 + 4 + 20, and a third one wraps. A place that the
 * catalogue lacks draws nothing.
 */
function Outline({ place }: { place: number }) {
  const outlines = useStore((state) => state.homeReducers.profileOutlineColors);
  if (place > 0) return <OutlineSample outline={outlines[place]} size={50} />;
  return (
    <View style={styles.some}>
      {some.map((each) => (
        <OutlineSample key={each} outline={outlines[each]} size={20} />
      ))}
    </View>
  );
}

function Badge() {
  const me = useStore((state) => state.profileUpdate);
  const known = useStore((state) => state.mainReducer);
  const look = ownLook(me);
  const id = session.idUserSession;
  // memberMark is asked first, with the same look and id that NameMark gets, so that a member
  // without a mark sees the badge icon and not an empty preview.
  return memberMark(look, id, known) ? (
    <NameMark user={look} id={id} size={45} />
  ) : (
    <Icon name="police-badge-outline" size={40} color="mainTextColor" />
  );
}

function Hat() {
  // The store keeps the hat's id, and the picture is found by it in the list of hats. An id that
  // the list does not hold gives undefined, and the drawn hat takes its place.
  const hat = useStore(
    ({ profileUpdate, mainReducer }) =>
      mainReducer.hats.find(({ id }) => id === profileUpdate.userInfos.hat)?.icon,
  );
  return hat ? (
    <Photo source={getMediaURL('users/hats_icons/', hat)} fit="contain" style={styles.hat} />
  ) : (
    <Picture name="hat" size={40} />
  );
}

/**
 * Edits the cover in the draft, by a sheet when covers are unlocked and by a dialog when they are
 * not. Each way ends in put, so a cropped photo, a change from the sheet and a deletion all reach
 * the draft alike.
 */
function Cover({
  cover,
  disabled,
  onChange,
}: Omit<TilesProps, 'draft'> & { cover: Draft['profileCover'] }) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const isUnlocked = useStore((state) => state.profileUpdate.userInfos.hasProfileCover);

  const put = (profileCover: Kept) => onChange({ profileCover });

  async function choose() {
    const photo = await chooseHere();
    if (photo) pushScreen('PhotoCrop', { photo, onCrop: put });
  }

  async function offerChests() {
    // A cover already in the draft can be deleted even while covers are locked, so that button
    // comes and goes. With a cover the buttons are chests, delete, cancel; without one they are
    // chests, cancel.
    const buttons = [words.seeChests, ...(cover ? [main.delete] : []), main.cancel];
    const answer = await ask({
      icon: 'lock',
      title: words.lockedCover,
      text: words.lockedCoverDesc,
      buttons,
    });
    if (answer === 0) pushScreen('ChestBuy', { selected: 3 });
    // Compared by its label and not by number, since 1 means delete when there is a cover and
    // cancel when there is none.
    if (buttons[answer] === main.delete) put(null);
  }

  return (
    <Tile
      label={words.coverPhoto}
      disabled={disabled}
      onPress={() => {
        // The lock is tested before the sheet opens, so choosing a new cover is reached only by
        // members who have unlocked it.
        if (!isUnlocked) return void offerChests();
        openSheet('modalOptionsProfileCoverEdit', {
          hasPicture: cover !== null,
          onChoose: () => void choose(),
          onChange: put,
        });
      }}
    >
      {cover ? (
        <Photo source={addressOf('users/cover_profile_media/', cover)} style={styles.cover} />
      ) : (
        <Icon name={isUnlocked ? 'image' : 'lock'} size={40} color="mainTextColor" />
      )}
    </Tile>
  );
}

function ProfileColor() {
  const { none } = useTexts(texts.ProfileEdit);
  const isGraded = useStore(hasGrade);
  const place = useStore((state) => state.profileUpdate.userInfos.profile_color);
  // Places count from 1 and the list from 0: place 3 reads index 2, while place 0 reads index -1
  // and finds nothing. Without a grade the colour is not looked up at all, so a member who has a
  // place on record still sees the lock and the word for none.
  const color = isGraded ? session.colorsProfile[place - 1]?.value : undefined;
  if (color) return <View style={[styles.color, { backgroundColor: color }]} />;
  return (
    <>
      {!isGraded && <Icon name="lock" size={28} color="mainTextColor" />}
      <Text color="quiet">{none}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  tiles: { flexGrow: 0 },
  row: { gap: 5, paddingHorizontal: 20, paddingTop: 14 },
  some: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, width: 44 },
  hat: { width: 45, height: 45 },
  cover: { width: 70, height: 40, borderRadius: 10 },
  color: { width: 40, height: 40, borderRadius: 20 },
});
