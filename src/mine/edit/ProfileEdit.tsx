/*
 * Lays out the profile form and ties each field to one shared draft. useEditor owns the draft, its
 * errors and its saving; the fields here show a value from the draft and pass back a partial
 * change, and the header's button calls save. Pictures and the city take a longer way, through a
 * sheet or another screen whose callback ends in the same change. While saving is true the draft's
 * fields are disabled, so the draft is not edited under a save. The username stands apart: it is
 * read from the store and changed in its own sheet.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Media } from '../../platform/media.types';
import { chooseHere } from '../../shared/media/chooseMedia';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { column } from '../../shared/ui/column';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { BirthDate } from './BirthDate';
import { Block, Row, TextBlock, Wrong } from './Block';
import { Foot } from './Foot';
import { Gender } from './Gender';
import { NameColor } from './NameColor';
import type { Place } from './Pictures';
import { Pictures, places } from './Pictures';
import * as texts from './texts';
import { Tiles } from './Tiles';
import { useEditor } from './useEditor';
import { Voice } from './Voice';

/** All that a member shows of themselves, saved in one go. */
export default function ProfileEdit({ route }: ScreenProps<'ProfileEdit'>) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  // Comes from the store and not from the draft, so a name changed in modalPseudoChange shows here
  // once the store has it, without a press on save.
  const pseudo = useStore((state) => state.profileUpdate.userInfos.pseudo);
  const { draft, change, errors, hasChanged, save, saving, sending } = useEditor();
  const isReading = useReading();
  // The route may come without params, and the empty object keeps the destructuring from throwing
  // then. Each flag leads straight to one field: setCity opens the city modal, setBio focuses the
  // bio, and setBirthdate starts the birth date open.
  const { setCity, setBio, setBirthdate } = route.params ?? {};
  // These refs let the keyboard's return key lead from the full name to the bio, and from
  // Instagram to Snapchat. The fields that are left use submitBehavior "submit", which reports the
  // key without a blur, so the focus passes directly to the next field.
  const bio = useRef<TextInput>(null);
  const snapchat = useRef<TextInput>(null);

  // The button exists only while hasChanged is true; otherwise false is passed and there is
  // nothing to press. It shows as busy during a save and also while isReading is true.
  useHeader({
    right: hasChanged && (
      <RoundButton
        icon="check-bold"
        label={words.save}
        ground="gradient"
        disc={30}
        size={17}
        busy={saving || isReading}
        onPress={save}
      />
    ),
  });

  // Used both by the city row and on opening with setCity. The modal hands back the city, which
  // replaces the draft's; the cross in the row writes an empty string instead, and that is what
  // the row shows as no city.
  const chooseCity = () =>
    pushScreen('ProfileEditModal', { type: 'city', onPick: (city) => change({ city }) });
  // An effect event sees the latest chooseCity and setCity without being a dependency of the
  // effect below.
  const start = useEffectEvent(() => {
    if (setCity) chooseCity();
  });
  // The empty list ties this to mounting. Run on later renders, it would push the city modal again
  // each time the draft changed.
  useEffect(() => start(), []);

  // Choosing takes two steps, the photo and then its crop, and the draft changes only at the end
  // of the second. Giving up at the first leaves the draft as it was.
  async function choosePicture(place: Place) {
    const photo = await chooseHere();
    if (!photo) return;
    // The field is looked up from the place, so a crop made for place 2 changes profile_img2 and
    // leaves the other pictures alone.
    const onCrop = (picture: Media) => change({ [places[place]]: picture });
    pushScreen('PhotoCrop', { photo, round: true, onCrop });
  }

  // An empty place 2 or 3 has nothing to replace or remove, so the press goes straight to choosing
  // a photo. Place 1 gets the sheet even when empty, with hasPicture false. A filled place gets
  // the sheet too, where onChoose starts the same two steps and onChange writes to the draft
  // directly.
  function pressPicture(place: Place) {
    if (!draft[places[place]] && place !== 1) return void choosePicture(place);
    openSheet('modalOptionsProfileImgEdit', {
      place,
      hasPicture: draft[places[place]] !== null,
      onChoose: () => void choosePicture(place),
      onChange: (picture) => change({ [places[place]]: picture }),
    });
  }

  // The pictures, their errors and the sending bar stand outside FormScroll, so they stay in view
  // while the fields scroll. The bottom padding adds 20 to the safe area: an inset of 34 gives 54,
  // which keeps the foot clear of the screen's edge.
  return (
    <View style={[styles.fill, { backgroundColor: colors.backgroundColor }]}>
      <Pictures draft={draft} disabled={saving} onPress={pressPicture} />
      <View style={styles.wrong}>
        <Wrong>{errors.profile_img}</Wrong>
        <Wrong>{errors.profile_img2}</Wrong>
        <Wrong>{errors.profile_img3}</Wrong>
        <SendingBar sending={sending} />
      </View>
      <FormScroll contentContainerStyle={[column, { paddingBottom: bottom + 20 }]}>
        <Tiles draft={draft} disabled={saving} onChange={change} />
        <View style={styles.blocks}>
          <Wrong>{errors.profileCover}</Wrong>
          <Wrong>{errors.profile_outline_color}</Wrong>
          <Block label={words.username}>
            <View style={[styles.username, { backgroundColor: colors.borderColor }]}>
              <Row
                label={words.username}
                text={pseudo}
                disabled={saving}
                onPress={() => openSheet('modalPseudoChange')}
              >
                <Icon name="chevron-right" size={22} color="quiet" />
              </Row>
            </View>
          </Block>
          <TextBlock
            label={words.fullName}
            placeholder="John"
            value={draft.nom}
            atMost={20}
            error={errors.nom}
            editable={!saving}
            autoCapitalize="words"
            autoComplete="name"
            autoCorrect={false}
            returnKeyType="next"
            submitBehavior="submit"
            onChangeText={(nom) => change({ nom })}
            onSubmitEditing={() => bio.current?.focus()}
          >
            <NameColor
              disabled={saving}
              color={draft.name_color}
              onChange={(name_color) => change({ name_color })}
            />
          </TextBlock>
          <TextBlock
            ref={bio}
            multiline
            autoFocus={Boolean(setBio)}
            label={words.bio}
            placeholder={words.loveRozider}
            value={draft.bio}
            atMost={150}
            error={errors.bio}
            editable={!saving}
            onChangeText={(text) => change({ bio: text })}
          />
          <Block label={words.city} error={errors.city}>
            <Row
              label={words.city}
              icon="map-marker"
              text={draft.city || words.noCity}
              empty={!draft.city}
              disabled={saving}
              onPress={chooseCity}
            >
              {draft.city !== '' && (
                <RoundButton
                  icon="close-circle"
                  label={`${main.delete} : ${words.city}`}
                  size={20}
                  style={styles.cross}
                  disabled={saving}
                  onPress={() => change({ city: '' })}
                />
              )}
            </Row>
          </Block>
          <Gender
            gender={draft.sex}
            disabled={saving}
            error={errors.sex}
            onChange={(sex) => change({ sex })}
          />
          <Voice
            voice={draft.bio_audio}
            disabled={saving}
            error={errors.bio_audio}
            onChange={(bio_audio) => change({ bio_audio })}
          />
          <BirthDate
            date={draft.birthdate}
            disabled={saving}
            error={errors.birthdate}
            startsOpen={Boolean(setBirthdate)}
            onChange={(birthdate) => change({ birthdate })}
          />
          <View style={styles.handles}>
            <TextBlock
              icon="instagram"
              label="Instagram"
              placeholder={words.instagramName}
              value={draft.instagram}
              atMost={30}
              error={errors.instagram}
              editable={!saving}
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="next"
              submitBehavior="submit"
              onChangeText={(instagram) => change({ instagram })}
              onSubmitEditing={() => snapchat.current?.focus()}
              style={styles.fill}
            />
            <TextBlock
              ref={snapchat}
              icon="snapchat"
              label="Snapchat"
              placeholder={words.snapchatName}
              value={draft.snapchat}
              atMost={15}
              error={errors.snapchat}
              editable={!saving}
              autoCapitalize="none"
              autoCorrect={false}
              onChangeText={(text) => change({ snapchat: text })}
              style={styles.fill}
            />
          </View>
          <Foot disabled={saving} />
        </View>
      </FormScroll>
    </View>
  );
}

/**
 * The fill style serves the whole screen and also the two handles, which share their row in equal
 * halves because of it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  wrong: { paddingHorizontal: 20 },
  blocks: { gap: 17, paddingTop: 18, paddingHorizontal: 20 },
  cross: { marginRight: -12 },
  username: { marginTop: 6, paddingLeft: 14, paddingRight: 10, borderRadius: 15 },
  handles: { flexDirection: 'row', gap: 15 },
});
