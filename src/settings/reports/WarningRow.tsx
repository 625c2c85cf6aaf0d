/*
 * Describes a warning as the service sends it and draws it as a row: face, name with reason, date.
 * ReportInfo reads its reply with the same shape, so a field added here is both checked and at
 * hand for drawing.
 */
import { StyleSheet, View } from 'react-native';
import type { Read } from '../../shared/net/shapes';
import { id, record, text } from '../../shared/net/shapes';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';

export const Warning = record({ id, profile_img: text, pseudo: text, reason: text, date: text });
/**
 * Shares its name with the shape above, so one import brings both.
 */
export type Warning = Read<typeof Warning>;

/** Whom the team has warned, why and when. */
export function WarningRow({ warning }: { warning: Warning }) {
  const { profile_img, pseudo, reason, date } = warning;
  return (
    <View style={styles.row}>
      <Face picture={profile_img} size={30} />
      <View style={styles.words}>
        <Text size="name" numberOfLines={1}>
          {`@${pseudo}`}
        </Text>
        <Text color="danger">{reason}</Text>
      </View>
      <Text size="date" color="quiet">
        {date}
      </Text>
    </View>
  );
}

/**
 * The words take all the width that face and date leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, minHeight: 55, paddingVertical: 8 },
  words: { flex: 1 },
});
