import { reach } from '../../reach';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../shared/open/navigation';
import { openSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Messages } from '../texts';

/** The title, and what leads to somebody new. */
export function Header() {
  const texts = useTexts(Messages);
  const navigation = useNavigation();
  const hasNoGroup = useStore(({ messages }) => messages.group === null);
  const isOpen = reach.useValue().privacyMsgStatus === 0;

  return (
    <View style={styles.bar}>
      <Text size="screen" role="heading" style={styles.title}>
        Social
      </Text>
      <RoundButton
        icon="message-plus-outline"
        label={texts.newMsg}
        onPress={() =>
          navigation.push('ContentShare', { title: texts.newMsg, typeContent: 'sendMessage' })
        }
      />
      {hasNoGroup && (
        <RoundButton
          icon="account-multiple-plus-outline"
          label={texts.groups}
          onPress={() => navigation.navigate('GroupsExplore')}
        />
      )}
      <RoundButton
        icon={isOpen ? 'earth' : 'lock-outline'}
        label={texts.privacy}
        onPress={() => openSheet('modalSetPrivacyMessages')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 52, paddingLeft: 16, paddingRight: 4 },
  title: { flex: 1 },
});
