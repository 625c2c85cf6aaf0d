import { StyleSheet, View } from 'react-native';
import { FlatList } from '../../shared/ui/FlatList';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Referred } from './records';
import { deepPink } from './records';
import { Referral } from './texts';

interface FriendsProps {
  friends: readonly Referred[];
  onTaken: (id: string) => void;
  onOutdated: () => void;
}

/** Those who came with the member's code, and the gift for each. */
export function Friends({ friends, onTaken, onOutdated }: FriendsProps) {
  const texts = useTexts(Referral);
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      data={friends}
      keyExtractor={({ id }) => id}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 24 }]}
      ListEmptyComponent={
        <StateView icon="account-heart" title={texts.noRefer} text={texts.noReferDesc} />
      }
      renderItem={({ item }) => (
        <Friend
          friend={item}
          onGift={() =>
            openSheet('modalGiftReferral', {
              idRefer: item.id,
              onTaken: () => onTaken(item.id),
              onOutdated,
            })
          }
        />
      )}
    />
  );
}

function Friend({ friend, onGift }: { friend: Referred; onGift: () => void }) {
  const texts = useTexts(Referral);
  const colors = useColors();
  const { id_else_user, pseudo, profile_img, status } = friend;
  const isVerified = status > 0;
  return (
    <View style={[styles.friend, { borderBottomColor: colors.borderColor }]}>
      <TouchHighlight
        onPress={() => pushScreen('Profile', { id: id_else_user })}
        style={styles.head}
      >
        <Face picture={profile_img} size={48} />
        <View style={styles.words}>
          <Text size="name">{pseudo}</Text>
          <Text size="username" color="quiet">
            {`${texts.status} : ${isVerified ? texts.finished : texts.unfinished}`}
          </Text>
        </View>
      </TouchHighlight>
      <View style={styles.steps}>
        <Step label={texts.registered} isDone />
        <Step label={texts.verified} isDone={isVerified} />
      </View>
      {status === 0 && <Text color="quiet">{`${pseudo} ${texts.needVerify}`}</Text>}
      {status === 1 && (
        <Button full color={deepPink} icon="gift" label={texts.getGift} onPress={onGift} />
      )}
      {status === 2 && (
        <Text weight="semi" color="online">
          {texts.gifted}
        </Text>
      )}
    </View>
  );
}

function Step({ label, isDone }: { label: string; isDone: boolean }) {
  return (
    <View style={styles.step}>
      <Icon
        name={isDone ? 'check-circle' : 'clock-outline'}
        size={18}
        color={isDone ? 'online' : 'quiet'}
      />
      <Text size="username" color={isDone ? undefined : 'quiet'}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  friend: { gap: 8, paddingVertical: 12, paddingHorizontal: 16, borderBottomWidth: 1 },
  head: { ...inRow(12), borderRadius: 10 },
  words: { flex: 1 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  step: inRow(6),
});
