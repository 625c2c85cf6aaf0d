import { StyleSheet, View } from 'react-native';
import { pairName, pairNames } from '../../../shared/people/pairNames';
import { useRequest } from '../../../shared/ask/useRequest';
import { seenIn } from '../../../shared/net/requests';
import { record, text } from '../../../shared/net/shapes';
import { openSheet, useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { Chip } from '../../../shared/ui/Chip';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useLanguage, useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** Gives a pair of best friends another name, or leads to its end. */
export default function ManagePair({ friend, name, onRenamed }: SheetProps<'modalBFFManage'>) {
  const words = useTexts(texts.BFF);
  const main = useTexts(Main);
  const language = useLanguage();
  const { busy } = useSheet();
  const [rename] = useRequest((chosen: string) => ({
    path: '/app/social/bff/BFFActions.php',
    fields: { idElseUser: friend.id, action: 'modifyBFF', name: chosen },
    arrival: seenIn(
      {
        path: '/app/social/bff/BFFShow.php',
        fields: { idElseUser: friend.id },
        shape: record({ userBFFStatus: text }),
      },
      ({ userBFFStatus }) => userBFFStatus === chosen,
    ),
    sheet: 'closesWhenDone',
    onDone() {
      onRenamed(chosen);
      const next = `${main.to} "${pairName(chosen, language)}"`;
      showToast(`${words.modifyBFFStatus} ${friend.pseudo} ${next}`, 'long');
    },
  }));

  return (
    <SheetPanel title={`${words.currentStatus} ${pairName(name, language)}`}>
      <TwoFaces picture={friend.profileImg} sign="bff" />
      {busy ? (
        <Spinner style={styles.busy} />
      ) : (
        <>
          <View style={styles.names}>
            {pairNames.FR.map((each) => (
              <Chip
                key={each}
                label={pairName(each, language)}
                chosen={each === name}
                color="rgb(161, 39, 113)"
                onPress={() => void rename(each)}
                style={styles.name}
              />
            ))}
          </View>
          <Button
            full
            kind="quiet"
            danger
            label={`${main.delete} ${friend.pseudo} ${main.from} BFF`}
            onPress={() => openSheet('modalBFFDelete', { friend })}
            style={styles.end}
          />
        </>
      )}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 5 },
  name: { flexGrow: 1, minWidth: '40%', justifyContent: 'center', height: 44, borderRadius: 15 },
  // As high as what it stands for, so that the sheet keeps its place.
  busy: { marginVertical: 146 },
  end: { marginTop: 12 },
});
