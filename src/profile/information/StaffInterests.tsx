/*
 * Covers the page with a list of one member's interests and the number that goes with each. A
 * single request brings the whole list, which the paged list takes as its first page. The layer
 * holds no open or closed state: the button and the back key both call `onClose`, and the parent
 * must then stop drawing it.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Read } from '../../shared/net/shapes';
import { list, number, record, text } from '../../shared/net/shapes';
import { Main } from '../../shared/words/common';
import { PagedList } from '../../shared/lists/PagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { Motion } from '../../shared/ui/Motion';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { useBackKey } from '../../platform/useBackKey';

const Interest = record({ interest: text, number });
const Interests = record({ interests: list(Interest) });

interface StaffInterestsProps {
  idUser: string;
  onClose: () => void;
}

/** For the highest staff: what the service believes a member to like, and how much. */
export function StaffInterests({ idUser, onClose }: StaffInterestsProps) {
  const { close } = useTexts(Main);
  const colors = useColors();
  const { top } = useSafeAreaInsets();
  // Another screen may lie on top while this layer is still mounted, so the back key is tied to
  // the focus of the screen.
  useBackKey(onClose, useIsFocused());
  const interests = usePagedList<Read<typeof Interest>, Read<typeof Interests>>({
    // The request has no page number, so a repeat would ask for the same rows. That is why `rows`
    // gives an empty list after the first page.
    page: () => ({
      path: '/app/users/profileInfos.php',
      fields: { idUser, showAdminInterest: 1 },
      shape: Interests,
    }),
    // They come all at once.
    rows: (data, first) => (first ? data.interests : []),
    // The interest itself is the key, here and in PagedList below. The two must agree, and an
    // interest must not come twice.
    keyOf: ({ interest }) => interest,
  });

  return (
    <Motion
      motion="fade"
      style={[styles.layer, { backgroundColor: colors.backgroundContent, paddingTop: top }]}
    >
      <RoundButton icon="close" label={close} onPress={onClose} />
      <PagedList list={interests} keyOf={({ interest }) => interest} empty={{ title: '0' }}>
        {({ interest, number }) => (
          <View style={styles.row}>
            <Text size="heading">{interest}</Text>
            <Text size="heading" color="danger">
              {number}
            </Text>
          </View>
        )}
      </PagedList>
    </Motion>
  );
}

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
});
