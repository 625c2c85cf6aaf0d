import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { session } from '../../shared/net/session';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { Button } from '../../shared/ui/Button';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { isNameless } from '../list/sentence';
import { Notifications } from '../texts';
import type { SheetProps } from '../../shared/open/names';

/** A wink: who sent it, and where to see them all. */
export default function Vov({ notification }: SheetProps<'modalVovNotif'>) {
  const texts = useTexts(Notifications);
  const { aAnonymousUser } = useTexts(Main);
  const navigation = useNavigation();
  const { id_user_send: id, userProfileImg: profile_img } = notification;
  const isHidden = isNameless(notification);
  const sender = isHidden ? aAnonymousUser : notification.pseudoUserSend;

  return (
    <SheetPanel>
      <View style={styles.body}>
        <Avatar user={{ profile_img }} size={95} anonymous={isHidden} />
        <Text size="dialog" center style={styles.title}>
          {sender} {texts.sendVov}
        </Text>
        <Text center>
          {session.pseudoUserSession}, {texts.sendVovDesc1} {sender} {texts.sendVovDesc2}
        </Text>
        <Text size="username" color="quiet" center>
          {texts.sendVovDesc3}
        </Text>
      </View>
      <View style={styles.buttons}>
        {!isHidden && (
          <Button
            half
            full
            kind="second"
            label={texts.seeProfile}
            onPress={() => navigation.replace('Profile', { id })}
          />
        )}
        <Button
          half
          full
          kind="second"
          icon={<Picture name="vip" size={20} />}
          label={texts.seeVov}
          onPress={() => navigation.replace('PremiumProfileVisit')}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8, paddingTop: 20, paddingHorizontal: 16 },
  title: { marginTop: 8 },
  buttons: { flexDirection: 'row', gap: 8, paddingVertical: 20, paddingHorizontal: 6 },
});
