import { StyleSheet, View } from 'react-native';
import { pairNames } from '../../../app/pairNames';
import { useRequest } from '../../../app/net/useRequest';
import { openSheet, useSheet } from '../../../app/sheets/openSheet';
import { Button } from '../../../app/ui/Button';
import { Chip } from '../../../app/ui/Chip';
import { TwoFaces } from '../../../app/ui/people/TwoFaces';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { Spinner } from '../../../app/ui/Spinner';
import { showToast } from '../../../app/ui/Toast';
import { useLanguage, useTexts } from '../../../app/ui/texts';
import type { SocialSheets } from '../../sheets';
import * as texts from '../texts';

/** Gives a pair of best friends another name, or leads to its end. */
export default function ManagePair({ friend, name, onRenamed }: SocialSheets['modalBFFManage']) {
  const words = useTexts(texts.BFF);
  const labels = pairNames[useLanguage()];
  const { busy } = useSheet();
  const [rename] = useRequest((chosen: string) => ({
    path: '/app/social/bff/BFFActions.php',
    fields: { idElseUser: friend.id, action: 'modifyBFF', name: chosen },
    sheet: 'closesWhenDone',
    onDone() {
      onRenamed(chosen);
      showToast(`${words.modifyBFFStatus} ${friend.pseudo} ${words.nowCalled} "${chosen}"`, 'long');
    },
  }));

  return (
    <SheetPanel title={`${words.currentStatus} : ${name}`}>
      <TwoFaces picture={friend.profileImg} sign="bff" />
      {busy ? (
        <Spinner style={styles.busy} />
      ) : (
        <>
          <View style={styles.names}>
            {pairNames.FR.map((each, place) => (
              <Chip
                key={each}
                label={labels[place]!}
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
            label={`${words.end} ${friend.pseudo}`}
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
  name: { flexGrow: 1, flexBasis: '40%', justifyContent: 'center', height: 44, borderRadius: 15 },
  // As high as what it stands for, so that the sheet keeps its place.
  busy: { marginVertical: 146 },
  end: { marginTop: 12 },
});
