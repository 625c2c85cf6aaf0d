import { storyReaction } from '../../../shared/basics/reactions';
import type { QuoteProps } from '../../../shared/chat/Quote';
import { getMediaURL, safeGif, videoFolder } from '../../../shared/net/medias';
import type { QuotedMessage } from '../../../shared/state/conversations';
import type { MessagesContent } from '../texts';

type InShort = Pick<QuoteProps, 'words' | 'icon' | 'picture'>;
type Texts = Record<keyof (typeof MessagesContent)['FR'], string>;

/** What another message shows of one that it answers. */
const kinds = new Map(
  Object.entries<(message: QuotedMessage, texts: Texts) => InShort>({
    text: ({ message, is_story_react }) => ({
      words: (is_story_react !== 0 && storyReaction(message)) || message,
    }),
    image: ({ message }, { photo }) => ({
      words: photo,
      picture: getMediaURL('social/msg_media/', message),
    }),
    gif: ({ message }, { gif }) => ({ words: gif, picture: safeGif(message) }),
    video: ({ message }, { video }) => ({
      words: video,
      picture: videoFolder.preview(message),
    }),
    audio: (_, { voice }) => ({ words: voice, icon: 'microphone' }),
    content: (_, { content }) => ({ words: content, icon: 'text-box-outline' }),
    profile: ({ userSharedInfos: shared }, { sharedProfile }) => ({
      words: shared ? `${sharedProfile} @${shared.pseudo}` : sharedProfile,
      picture: shared ? getMediaURL('users/avatars/', shared.profile_img) : undefined,
    }),
    live_photo: (_, { livePhoto }) => ({ words: livePhoto, icon: 'camera' }),
  }),
);

export function inShort(message: QuotedMessage, texts: Texts): InShort {
  return kinds.get(message.type)?.(message, texts) ?? { words: '' };
}
