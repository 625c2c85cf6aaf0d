/*
 * Lists the name colours and hands a new choice straight to the caller through onPick, so the Done
 * button merely closes the screen. The catalogue and the colours the member owns come in one
 * answer; a tile is open when its id is in both lists, or when the session's user is among
 * superAdminUsers. An open tile goes through choose, while a locked one opens a dialog that can
 * lead to the chests. The colour shown is the local pick once there is one, and until then the one
 * in the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '../../platform/settings';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { session } from '../../shared/net/session';
import { id, list, record, text } from '../../shared/net/shapes';
import type { ScreenParams } from '../../shared/open/names';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { ask } from '../../shared/ui/Dialog';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { nameInk } from '../../shared/ui/legible';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Done } from './Done';
import * as texts from './texts';

/**
 * The two lists are joined on the id: id_color in userNameColors points at the id of an entry in
 * nameColors, which alone carries the colour itself.
 */
const NameColorsShape = record({
  nameColors: list(record({ id, color: text })),
  userNameColors: list(record({ id_color: id })),
});

type NameColorsProps = Extract<ScreenParams['ProfileEditModal'], { type: 'nameColor' }>;

/** In which colour the member's name is written. */
export function NameColors({ color: before, onPick }: NameColorsProps) {
  const words = useTexts(texts.NameColors);
  const main = useTexts(Main);
  const colors = useColors();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { nom, pseudo, name_color: worn } = useStore((state) => state.profileUpdate.userInfos);
  /** undefined: none yet. One that is won in the chests meanwhile is worn at once, and shows here. */
  const [picked, setPicked] = useState(before === worn ? undefined : before);
  // Tested against undefined and not with ??, because null is a real pick, the theme's own colour.
  // With '#FF0000' worn and null picked, ?? would bring the red back.
  const chosen = picked === undefined ? worn : picked;
  // Opens all the tiles and adds the field for a free colour below them.
  const mayTakeAny = settings.superAdminUsers.includes(session.idUserSession);
  // Done appears once the shown colour differs from the one the screen was opened with, and goes
  // away again if the member returns to it. It has nothing to save, as choose has already passed
  // the colour on.
  useHeader({
    title: words.title,
    right: chosen !== before && <Done onPress={() => navigation.goBack()} />,
  });
  const loaded = useLoaded({
    of: worn ?? 'none',
    path: '/app/retrieve_various_infos.php',
    fields: { getNameColors: 1 },
    shape: NameColorsShape,
    bare: true,
  });

  function choose(color: string | null) {
    // Pressing the tile already shown must not call onPick a second time with the same colour.
    if (color === chosen) return;
    setPicked(color);
    onPick(color);
  }

  async function offerChests() {
    // The answer is compared as a position in buttons: 0 is seeChests, so the order of that array
    // matters. With another answer the member stays here and the choice is unchanged.
    const answer = await ask({
      icon: 'lock',
      title: words.locked,
      text: words.lockedDesc,
      buttons: [words.seeChests, main.cancel],
    });
    if (answer === 0) pushScreen('ChestBuy', { selected: 3 });
  }

  return (
    <FormScroll
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}
    >
      <Text color="quiet" center>
        {words.colorDesc}
      </Text>
      <Text size="brand" center numberOfLines={1} style={{ color: nameInk(chosen, colors) }}>
        {nom || pseudo}
      </Text>
      <Loaded of={loaded}>
        {({ nameColors, userNameColors }) => (
          <View role="radiogroup" aria-label={words.title} style={styles.grid}>
            <Tile label={words.none} chosen={chosen === null} onPress={() => choose(null)} />
            {nameColors.map(({ id, color }) => {
              // A colour that is not owned keeps a pressable tile, since the press is what opens
              // the dialog about the chests.
              const isOwned =
                mayTakeAny || userNameColors.some(({ id_color: owned }) => owned === id);
              return (
                <Tile
                  key={id}
                  label={nom || pseudo}
                  color={color}
                  locked={!isOwned}
                  chosen={chosen === color}
                  onPress={() => (isOwned ? choose(color) : void offerChests())}
                />
              );
            })}
          </View>
        )}
      </Loaded>
      {mayTakeAny && <AnyColor onChoose={choose} />}
    </FormScroll>
  );
}

interface TileProps {
  label: string;
  /**
   * Left out for the tile that stands for no colour, which then keeps the text's usual ink.
   */
  color?: string;
  locked?: boolean;
  chosen: boolean;
  onPress: () => void;
}

/**
 * One radio of the group. An open tile is tinted with its own colour: '33' added to '#FF0000'
 * gives '#FF000033', an alpha of 51 out of 255, or 20%. This needs colours written as # and six
 * digits. Locked tiles and the one without a colour take the border colour instead, and the lock
 * wins over the check mark when both would apply.
 */
function Tile({ label, color, locked, chosen, onPress }: TileProps) {
  const colors = useColors();
  return (
    <Touchable
      role="radio"
      accessibilityLabel={`${label} ${color ?? ''}`.trim()}
      aria-checked={chosen}
      onPress={onPress}
      style={[
        styles.tile,
        { backgroundColor: color && !locked ? `${color}33` : colors.borderColor },
        chosen && { borderColor: colors.mainColor },
      ]}
    >
      <Text
        size="heading"
        numberOfLines={1}
        style={[styles.name, color !== undefined && { color }]}
      >
        {label}
      </Text>
      {(locked || chosen) && (
        <Icon name={locked ? 'lock' : 'check-circle'} size={16} color="quiet" />
      )}
    </Touchable>
  );
}

/** Top staff write a colour of their own. */
function AnyColor({ onChoose }: { onChoose: (color: string) => void }) {
  const { validate, notColor } = useTexts(texts.NameColors);
  const [typed, setTyped] = useState('');
  // Takes # and exactly six hex digits in either case: '#ffF000' passes, '#FFF' does not. The
  // error waits for seven characters, so a colour half typed merely keeps the button disabled,
  // while '#GGG000' shows the message.
  const isColor = /^#[\da-f]{6}$/i.test(typed);
  return (
    <View style={styles.any}>
      <Field
        label="#FFF000"
        value={typed}
        error={typed.length >= 7 && !isColor ? notColor : null}
        autoCapitalize="characters"
        autoCorrect={false}
        onChangeText={(text) => setTyped(text.trim())}
        style={styles.field}
      />
      <Button small label={validate} disabled={!isColor} onPress={() => onChoose(typed)} />
    </View>
  );
}

/**
 * The tile has its 2 point border even when not chosen, only transparent, so choosing one colours
 * the border without moving its neighbours.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, padding: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  tile: {
    ...inRow(6),
    justifyContent: 'center',
    minWidth: 112,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 15,
  },
  name: { flexShrink: 1 },
  any: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  field: { flex: 1 },
});
