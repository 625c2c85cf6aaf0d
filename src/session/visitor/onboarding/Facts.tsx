import { StyleSheet } from 'react-native';
import { inRow } from '../../../shared/ui/inRow';
import { Box, Words } from '../../../shared/ui/Light';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { sizes } from '../../../shared/ui/Text';

interface FactsProps {
  /** Empty: nothing to tell. */
  text: string;
  city: string;
}

/** Below a member's name: a word about them, and where they live, as far as they tell. */
export function Facts({ text, city }: FactsProps) {
  return (
    <Box style={styles.facts}>
      {text !== '' && (
        <Words lines={1} style={styles.fact}>
          {text}
        </Words>
      )}
      {city !== '' && (
        <>
          <Icon name="map-marker" size={14} color={pale} />
          <Words lines={1} style={[styles.fact, styles.city]}>
            {city}
          </Words>
        </>
      )}
    </Box>
  );
}

const pale = 'rgba(255,255,255,.85)';

const styles = StyleSheet.create({
  facts: { ...inRow(4), height: 18 },
  fact: { ...sizes.rowNote, flexShrink: 0, color: pale },
  city: { flexShrink: 1 },
});
