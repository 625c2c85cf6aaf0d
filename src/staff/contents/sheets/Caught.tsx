import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Face } from '../../../shared/ui/Face';
import { inRow } from '../../../shared/ui/inRow';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { tellDone, whenDecided } from '../../shared/DoneBar';
import { canDelete, deletion } from '../../shared/deletion';
import { outOfReach, useMayActOn, useMayShutOut } from '../../shared/rank';
import { useTones } from '../../shared/tones';
import { deletionStep, carryOut } from '../../shared/steps';

/** What becomes of a content that a suspect word has caught. */
export default function Caught({
  content,
  decide,
  waits,
  onDeleted,
}: SheetProps<'modalOptionsContentSuspicious'>) {
  const { busy, close } = useSheet();
  const navigation = useNavigation();
  const { green } = useTones();
  const { author, id: idContent, kind: typeContent } = content;
  const mayAct = useMayActOn(author.id);
  const mayShutOut = useMayShutOut(author.id);

  const [remove] = useRequest((warns: boolean) => {
    const done = () => {
      onDeleted();
      tellDone('Le contenu a été supprimé');
      if (warns) navigation.replace('UserProfile', { id: author.id, showAvert: 1 });
      else close();
    };
    const removal = deletion('/app/contents/contentDelete.php', { idContent, type: typeContent });
    return {
      path: removal.path,
      // What a colleague has accepted stays.
      post: (signal) => carryOut([waits, deletionStep(removal)], signal),
      sheet: 'stays',
      onDone: done,
      onRefused: whenDecided(() => {
        onDeleted();
        close();
      }),
    };
  });

  function keepHidden() {
    close();
    decide({
      path: '/app/admin/contents/contentsActions.php',
      fields: { type: 'deleteSuspicious', idContent, typeContent },
      done: 'Contenu gardé masqué du fil',
    });
  }

  return (
    <SheetPanel title="Traiter le contenu suspect">
      <Text size="date" color="quiet" style={styles.label}>
        Utilisateur du contenu
      </Text>
      <View style={styles.author}>
        <Face picture={author.picture} size={40} />
        <View>
          <Text size="name">{author.name}</Text>
          <Text size="username" color="quiet">{`@${author.pseudo}`}</Text>
        </View>
      </View>
      {busy ? (
        <Spinner />
      ) : (
        <>
          {canDelete && (
            <OptionRow
              icon="trash-can-outline"
              color={green.ink}
              label="Supprimer le contenu"
              onPress={() => void remove(false)}
            />
          )}
          {canDelete && mayAct && (
            <OptionRow
              icon="alert-outline"
              color={green.ink}
              label="Supprimer le contenu + avertir"
              onPress={() => void remove(true)}
            />
          )}
          <OptionRow
            icon="eye-off-outline"
            label="Laisser le contenu masqué"
            onPress={keepHidden}
          />
          {mayShutOut && (
            <OptionRow
              danger
              icon="gavel"
              label={`Bannir ${author.pseudo}`}
              onPress={() => navigation.replace('UserProfile', { id: author.id, showBan: 1 })}
            />
          )}
          {!mayAct && (
            <Text color="quiet" style={styles.label}>
              {outOfReach}
            </Text>
          )}
        </>
      )}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  label: { paddingHorizontal: 5 },
  author: { ...inRow(10), padding: 5 },
});
