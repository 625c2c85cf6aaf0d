import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';

interface AccountProps {
  id: string;
  /** Where it is told. */
  nom?: string;
  pseudo: string;
  profile_img: string;
}

/** An account that something else is about; a touch opens its record. */
export function Account({ id, nom, pseudo, profile_img: picture }: AccountProps) {
  return (
    <TouchHighlight onPress={() => pushScreen('UserProfile', { id })} style={styles.account}>
      <Face picture={picture} size={35} />
      <View style={styles.words}>
        <Text weight="semi" numberOfLines={1}>
          {nom || `@${pseudo}`}
        </Text>
        {nom && <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>}
      </View>
      <Text size="username" color="quiet">{`ID : ${id}`}</Text>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  account: { ...inRow(10), minHeight: 44, borderRadius: 10 },
  words: { flex: 1 },
});
