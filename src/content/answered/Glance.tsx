import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';

/** The member looks at somebody whose secret can be had. */
export function Glance({ children }: { children: ReactNode }) {
  const picture = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  return (
    <View style={styles.faces}>
      <Face picture={picture} size={80} />
      <Text style={styles.eye}>👁️</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  faces: { ...inRow(16), justifyContent: 'center', paddingTop: 8 },
  eye: { fontSize: 35, lineHeight: 44 },
});
