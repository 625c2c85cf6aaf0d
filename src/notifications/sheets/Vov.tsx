import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../app/navigation';
import { session } from '../../app/net/session';
import { Main } from '../../app/texts';
import { Avatar } from '../../app/ui/Avatar';
import { Button } from '../../app/ui/Button';
import { Picture } from '../../app/ui/pictures/Picture';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { Text } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
import { isNameless } from '../list/sentence';
import type { NotificationsSheets } from '../sheets';
import { Notifications } from '../texts';

/** A wink: who sent it, and where to see them all. */
export default function Vov({ userVov }: NotificationsSheets['modalVovNotif']) {
  const texts = useTexts(Notifications);
  const { aAnonymousUser } = useTexts(Main);
  const navigation = useNavigation();
  const { id_user_send: id, userProfileImg: profile_img } = userVov;
  const isHidden = isNameless(userVov);
  const sender = isHidden ? aAnonymousUser : userVov.pseudoUserSend;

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
            full
            kind="second"
            label={texts.seeProfile}
            onPress={() => navigation.replace('Profile', { id })}
            style={styles.button}
          />
        )}
        <Button
          full
          kind="second"
          icon={<Picture name="vip" size={20} />}
          label={texts.seeVov}
          onPress={() => navigation.replace('PremiumProfileVisit')}
          style={styles.button}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8, paddingTop: 20, paddingHorizontal: 16 },
  title: { marginTop: 8 },
  buttons: { flexDirection: 'row', gap: 8, paddingVertical: 20, paddingHorizontal: 6 },
  button: { flex: 1 },
});
