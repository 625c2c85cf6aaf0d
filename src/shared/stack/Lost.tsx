import { StyleSheet } from 'react-native';
import { Opened } from './Opened';
import { BrandGround } from '../ui/BrandGround';
import { TryAgain } from '../ui/TryAgain';

/** Nothing else can be shown: the code of the whole area couldn't be fetched, or broke. */
export function Lost(props: { onPress: () => void }) {
  return (
    <BrandGround style={styles.middle}>
      <TryAgain {...props} />
      <Opened />
    </BrandGround>
  );
}

const styles = StyleSheet.create({ middle: { justifyContent: 'center' } });
