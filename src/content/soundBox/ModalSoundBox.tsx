import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../shared/open/names';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Loaded } from '../../shared/ask/Loaded';
import { useSheet } from '../../shared/open/openSheet';
import { SheetGround } from '../../shared/stack/SheetGround';
import type { SoundInfo } from '../../shared/state/records';
import { hasGrade, hasHighGrade } from '../../shared/state/grades';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { SoundCard } from './SoundCard';
import { soundAccess } from './soundAccess';
import { soundBox, SoundBox as Catalogue } from './sounds';
import { SoundBox } from './texts';

/** Short effects to add to a comment, or to play in a live. */
export default function ModalSoundBox({ route }: ScreenProps<'ModalSoundBox'>) {
  return (
    <SheetGround position="bottom" animation="slideUp">
      <Sounds {...route.params} />
    </SheetGround>
  );
}

function Sounds({ onUse, about }: Screens['ModalSoundBox']) {
  const texts = useTexts(SoundBox);
  const { close } = useSheet();
  const catalogue = useCatalogue();
  const { sounds, soundsUser: bought } = soundBox.useValue();
  const balance = useStore((state) => state.profileUpdate.userInfos.didorizire);
  const rights = { hasHighGrade: useStore(hasHighGrade), hasGrade: useStore(hasGrade) };
  const { buy, buying } = usePurchase();
  const holder = { bought, ...rights };

  return (
    <SheetPanel
      title={texts.soundEffects}
      text={about ?? texts.about}
      right={
        <View style={styles.balance}>
          <Text size="username" color="quiet">{`${texts.myDidoRizire} ${balance}`}</Text>
          <Picture name="didoRizire" size={18} />
        </View>
      }
    >
      <Loaded of={catalogue}>
        {() =>
          sounds.length === 0 ? (
            <Text color="quiet" center>
              {texts.noSounds}
            </Text>
          ) : (
            <View style={styles.sounds}>
              {sounds.map((sound) => (
                <SoundCard
                  key={sound.id}
                  sound={sound}
                  access={soundAccess(sound, holder)}
                  buying={buying.includes(sound.id)}
                  onBuy={() => buy(sound)}
                  onUse={() => void (onUse(sound) !== false && close())}
                />
              ))}
            </View>
          )
        }
      </Loaded>
    </SheetPanel>
  );
}

const onSale = {
  path: '/app/contents/lives/tovreLiveShow.php',
  fields: { getOnlySounds: 1 },
  shape: Catalogue,
};

/** The app has it since its start; asked for again where it couldn't be had then. */
function useCatalogue() {
  const [isKnown] = useState(() => soundBox.get().sounds.length > 0);
  const catalogue = useLoaded({
    ...onSale,
    of: isKnown ? null : '',
    onLoaded: soundBox.set,
  });
  return { ...catalogue, data: isKnown || catalogue.data };
}

/**
 * Several sounds may be bought at once, each only once. The box stays open meanwhile; who won't wait
 * leaves them to go on without it.
 */
function usePurchase() {
  const [buying, setBuying] = useState<string[]>([]);
  const busy = buying.length > 0;
  const { hold } = useSheet();
  useEffect(() => {
    if (!busy) return;
    const release = hold(() => release());
    return release;
  }, [busy, hold]);

  const [buy] = useRequest(({ id, cost }: SoundInfo) => {
    const answered = () => setBuying((now) => now.filter((each) => each !== id));
    return trade({
      path: '/app/contents/lives/tovreLiveActions.php',
      fields: { buySound: 1, soundID: id },
      arrival: seenIn(onSale, ({ soundsUser }) => soundsUser.includes(id)),
      now: () => setBuying((now) => [...now, id]),
      undo: answered,
      onDone() {
        answered();
        const { soundsUser, ...box } = soundBox.get();
        soundBox.set({ ...box, soundsUser: [...soundsUser, id] });
        const newValue = getState().profileUpdate.userInfos.didorizire - cost;
        dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'didorizire', newValue } });
      },
    });
  });
  return { buying, buy: (sound: SoundInfo) => void buy(sound) };
}

const styles = StyleSheet.create({
  balance: { ...inRow(4), paddingRight: 5 },
  sounds: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingBottom: 8 },
});
