import { StatusBar, StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Loaded } from '../../shared/ask/Loaded';
import { Bubble } from '../../shared/chat/Bubble';
import { ChatList } from '../../shared/chat/ChatList';
import { ChatRow } from '../../shared/chat/ChatRow';
import { Delivery, isLost } from '../../shared/chat/Delivery';
import { MessageWords } from '../../shared/chat/MessageWords';
import { openFailure } from '../../shared/chat/outbox';
import { Composer } from '../../shared/media/Composer';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { Header } from '../../shared/ui/Header';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { OnColor } from '../../shared/ui/OnColor';
import { Spinner } from '../../shared/ui/Spinner';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { isOwn } from './room';
import { UserBanChat as Texts } from './texts';
import { useRoom } from './useRoom';

/** Suspended members write here with each other and with the team. */
export default function UserBanChat({ navigation }: ScreenProps<'UserBanChat'>) {
  const texts = useTexts(Texts);
  const { page, messages, present, outbox, say, newest } = useRoom();
  const reason = page.data?.reason;

  return (
    <Gradient colors={['rgb(64, 0, 93)', 'rgb(150, 0, 90)']} style={styles.page}>
      <StatusBar barStyle="light-content" />
      <OnColor>
        <Header
          clear
          title={texts.banned}
          onBack={navigation.goBack}
          right={
            present.length > 0 && (
              <Text
                size="counter"
                style={styles.present}
              >{`${present.length} ${texts.online}`}</Text>
            )
          }
        />
        {!!reason && (
          <Text color="quiet" style={styles.reason}>{`${texts.bannedFor} ${reason}`}</Text>
        )}
        <KeyboardSpace style={styles.page}>
          <Loaded of={page} skeleton={<Spinner size={44} color="white" />}>
            {() => (
              <>
                {messages.length > 0 ? (
                  <ChatList messages={messages}>
                    {(message, enters) => {
                      const own = isOwn(message);
                      const { id_user, pseudo, profile_img } = message;
                      const fail = () => openFailure(outbox, message);
                      return (
                        <ChatRow
                          own={own}
                          enters={enters}
                          name={own ? undefined : pseudo}
                          face={{
                            pseudo,
                            picture: profile_img,
                            onPress: () => pushScreen('Profile', { id: id_user }),
                          }}
                        >
                          <Delivery message={message} onFailure={fail}>
                            <Bubble own={own} onPress={isLost(message) ? fail : undefined}>
                              <MessageWords own={own} text={message.message} />
                            </Bubble>
                          </Delivery>
                        </ChatRow>
                      );
                    }}
                  </ChatList>
                ) : (
                  <StateView
                    icon="chat-outline"
                    sticker="👋"
                    title={texts.quiet}
                    text={texts.quietDesc}
                  />
                )}
                <Composer
                  chat
                  label={texts.sendMsg}
                  place="suspended"
                  newest={newest}
                  onSend={({ text }) => say(text)}
                />
              </>
            )}
          </Loaded>
        </KeyboardSpace>
      </OnColor>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  present: { paddingRight: 12 },
  reason: { paddingHorizontal: 16, paddingBottom: 8 },
});
