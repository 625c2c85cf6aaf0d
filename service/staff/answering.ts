/**
 * What staff do in the service's name, by the key that their app has for it: they answer members. All
 * else that an account can do, the key doesn't open.
 */
export const answering = {
  requests: [
    '/app/social/messages/showConversation.php',
    '/app/social/messages/MessageSend.php',
    '/app/social/messages/conversationDelete.php?type=message',
  ],
  events: new Set([
    'onConnectedSocket',
    'disconnect',
    'MessageConversation',
    'onWriting',
    'emojiReact',
  ]),
};
