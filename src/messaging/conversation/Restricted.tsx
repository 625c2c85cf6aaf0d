import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '../../shared/ask/useRequest';
import { useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { removeConversation } from '../remove';
import type { Access, Closed } from './access';
import type { About } from './records';
import type { Talk } from './talk';
import { MessagesContent } from './texts';

interface RestrictedProps {
  talk: Talk;
  access: Access;
  about: About | null;
}

/** In the place of the bar to write in: why there is none. */
export function Restricted({ talk: { other, pseudo }, access, about }: RestrictedProps) {
  const texts = useTexts(MessagesContent);
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const isStaff = useStore(({ profileUpdate }) => profileUpdate.userStatus > 0);
  const [remove] = useRequest(() => removeConversation(other));
  const { min, max } = about?.userPrivacyAge ?? { min: null, max: null };
  if (!access.closed) return null;

  return (
    <View
      style={[
        styles.box,
        { borderTopColor: colors.borderColor, paddingBottom: Math.max(bottom, 12) },
      ]}
    >
      <Text color="quiet" center>
        {reasons[access.closed](pseudo, texts)}
      </Text>
      {access.byAge && isStaff && (
        <Text size="date" color="quiet" center>
          {`(Âge défini : ${min ?? ''} - ${max ?? ''})`}
        </Text>
      )}
      {access.isOver && (
        <Button
          kind="danger"
          label={texts.deleteConv}
          onPress={() => {
            void remove();
            navigation.goBack();
          }}
        />
      )}
    </View>
  );
}

type Reason = (
  pseudo: string,
  texts: Record<keyof (typeof MessagesContent)['FR'], string>,
) => string;

const reasons: Record<Closed, Reason> = {
  restrictedAge: (pseudo, texts) => `${texts.restrictedAge1} ${pseudo} ${texts.restrictedAge2}`,
  unknownAge: (pseudo, texts) => `${texts.restrictedAge3} ${pseudo}`,
  receiveFollow: (pseudo, texts) => `${pseudo} ${texts.receiveFollow}`,
  banned: (pseudo, texts) => `${texts.banned1} @${pseudo} ${texts.banned2}`,
  disabled: (pseudo, texts) => `${texts.disabled1} @${pseudo} ${texts.disabled2}`,
  ownBan: (_, texts) => texts.banned,
  blocked: (_, texts) => texts.blocked,
  needProfilePicture: (_, texts) => texts.needProfilePicture,
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 10, paddingTop: 14, paddingHorizontal: 24, borderTopWidth: 1 },
});
