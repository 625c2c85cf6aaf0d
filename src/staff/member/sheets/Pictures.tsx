import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import { getMediaURL } from '../../../shared/net/medias';
import { pushScreen } from '../../../shared/open/navigation';
import type { SheetProps } from '../../../shared/open/names';
import { Face } from '../../../shared/ui/Face';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';
import { Touchable } from '../../../shared/ui/Touchable';
import { useAccount } from '../account';

const names = ['profile_img', 'profile_img2', 'profile_img3'] as const;

/** The member's photos: one is looked for elsewhere, or taken away. */
export default function Pictures(props: SheetProps<'modalFakeCheck'>) {
  const { deletes } = props;
  const { account, change } = useAccount(props);
  const [remove, busy] = useRequest((place: number) => ({
    path: '/app/admin/users/userProfile.php',
    fields: { setProfileInfos: 1, idUser: account.id, type: 'deleteProfileImg', value: place + 1 },
    onDone() {
      change({ [names[place]!]: place ? null : 'default.png' });
      showToast(`Photo de profil ${place + 1} supprimée`);
    },
  }));
  return (
    <SheetPanel
      title={deletes ? 'Supprimer une photo de profil' : 'Detection de Fake'}
      text={
        deletes
          ? "Appuie sur la ou les photos de profil que tu souhaites supprimer de l'utilisateur"
          : `Selectionne la photo de profil de ${account.pseudo} que tu souhaites analyser`
      }
    >
      <View style={styles.row}>
        {names.map((name, place) => {
          const picture = account[name];
          if (picture === null) return null;
          return (
            <Touchable
              key={name}
              accessibilityLabel={`Photo ${place + 1}`}
              disabled={busy}
              onPress={() =>
                deletes
                  ? void remove(place)
                  : pushScreen('FakeDetector', {
                      profileImg: getMediaURL('users/avatars/', picture),
                    })
              }
            >
              <Face picture={picture} size={95} />
            </Touchable>
          );
        })}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 16 },
});
