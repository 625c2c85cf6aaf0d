import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { Bubble } from '../../shared/chat/Bubble';
import { ChatList } from '../../shared/chat/ChatList';
import { ChatRow } from '../../shared/chat/ChatRow';
import { Delivery, isLost } from '../../shared/chat/Delivery';
import { MessageWords } from '../../shared/chat/MessageWords';
import { Tile } from '../../shared/chat/Tile';
import { chooseMedia } from '../../shared/media/chooseMedia';
import { Composer } from '../../shared/media/Composer';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { RoundButton } from '../../shared/ui/RoundButton';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import type { Channel, Item } from './channel';
import { isOwn } from './channel';

/** What has been done about a member: the verb, and what leads on to the reason. */
const deeds: Partial<Record<string, [did: string, why: string, tone: Tone]>> = {
  ban: ['a banni', 'pour', 'danger'],
  shadowban: ['a shadowban', "jusqu'au", 'danger'],
  avert: ['a averti', 'pour :', 'orange'],
  penalty: ['a amendé', 'pour :', 'orange'],
  pin_user: ['a epinglé', 'pour :', 'plain'],
};

/** Where the staff write to the team, and read what the others have done. */
export function ChannelPage({ channel }: { channel: Channel }) {
  const { items, newest, openFailure, say } = channel;
  async function sendPicture() {
    const photo = await chooseMedia();
    if (photo) void say('', photo);
  }
  return (
    <KeyboardSpace style={styles.page}>
      <Text size="heading" role="heading" style={styles.title}>
        Infos Admin
      </Text>
      {items.length > 0 ? (
        <ChatList messages={items}>
          {(item, enters) =>
            deeds[item.type] ? (
              <Deed item={item} deed={deeds[item.type]!} />
            ) : (
              <Written item={item} enters={enters} openFailure={openFailure} />
            )
          }
        </ChatList>
      ) : (
        <StateView icon="chat-outline" sticker="☕" title="Personne n’a encore écrit" />
      )}
      <Composer
        chat
        label="Entre un message pour les admins..."
        place="staff"
        newest={newest}
        start={
          <RoundButton
            icon="image-plus"
            label="Envoyer une photo"
            ground="gradient"
            size={22}
            onPress={() => void sendPicture()}
          />
        }
        onSend={({ text }) => say(text)}
      />
    </KeyboardSpace>
  );
}

interface WrittenProps extends Pick<Channel, 'openFailure'> {
  item: Item;
  enters: boolean;
}

function Written({ item, enters, openFailure }: WrittenProps) {
  const own = isOwn(item);
  const { id_user: id, pseudo, profile_img: picture, date, type, message, file, seen } = item;
  const fail = () => openFailure(item);
  const photo = file?.uri ?? getMediaURL('admin/msg_medias_admin/', message);
  const seesReaders = settings.superAdminUsers.some(isMe);
  return (
    <ChatRow
      own={own}
      enters={enters}
      name={own ? undefined : [pseudo, date].filter(Boolean).join(' · ')}
      writer={{ id, pseudo, picture, onPress: () => pushScreen('UserProfile', { id }) }}
      label={
        seesReaders &&
        seen !== null && (
          <Text size="date" color="quiet">
            {`Vu par ${seen}`}
          </Text>
        )
      }
    >
      <Delivery message={item} onFailure={fail}>
        {type === 'text' ? (
          <Bubble own={own} onPress={isLost(item) ? fail : undefined}>
            <MessageWords own={own} text={message} />
          </Bubble>
        ) : (
          <Tile
            source={photo}
            label={`Agrandir la photo de ${pseudo}`}
            onPress={isLost(item) ? fail : () => showPictures([photo])}
          />
        )}
      </Delivery>
    </ChatRow>
  );
}

function Deed({ item, deed }: { item: Item; deed: [did: string, why: string, tone: Tone] }) {
  const [did, why, tone] = deed;
  const { ink } = useTones()[tone];
  return (
    <TouchHighlight
      accessibilityLabel={`${item.pseudo} ${did} ${item.pseudoElseUser}`}
      onPress={() => pushScreen('UserProfile', { id: item.idElseUser })}
      style={styles.deed}
    >
      <Face picture={item.profile_img} size={33} />
      <Face picture={item.profileImgElseUser} size={33} />
      <View style={styles.words}>
        <Text size="date" color="quiet">
          {item.date}
        </Text>
        <Text size="username" color={ink}>
          {`${item.pseudo} ${did} `}
          <Text size="username" weight="bold" color={ink}>
            {item.pseudoElseUser}
          </Text>
          {` ${why} ${item.message}`}
        </Text>
      </View>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingTop: 12, paddingHorizontal: 16 },
  deed: { ...inRow(8), marginBottom: 12, paddingVertical: 4, paddingHorizontal: 16 },
  words: { flex: 1 },
});
