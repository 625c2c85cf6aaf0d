import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { openLink } from '../../platform/browser';
import { postForm } from '../net/requests';
import { id, list, record, text } from '../net/shapes';
import { pushScreen } from '../open/navigation';
import { Main } from '../words/common';
import { Words } from './Light';
import type { Link } from './links';
import { mentionedMember, namedIn, newlyNamed, stretchesOf } from './links';
import { fonts } from './Text';
import { textsNow, unbroken } from '../words/texts';
import { showToast } from './Toast';

export interface LinkedTextProps {
  text: string;
  /** Ids of the members mentioned in the text, in its order, joined by commas. */
  identified: string;
  /** The palette's `link`. */
  linkColor: string;
  style?: StyleProp<TextStyle>;
  lines?: number;
}

/** What a member wrote: its mentions, hashtags and addresses can be tapped. */
export function LinkedText({ text, identified, linkColor, style, lines }: LinkedTextProps) {
  return (
    <Words style={style} lines={lines}>
      {stretchesOf(text).map(({ text: shown, link }, place) =>
        link ? (
          <Words
            key={place}
            within
            style={[styles.link, { color: linkColor }]}
            onPress={() => void follow(link, text, identified)}
          >
            {shown}
          </Words>
        ) : (
          unbroken(shown)
        ),
      )}
    </Words>
  );
}

async function follow(link: Link, text: string, identified: string): Promise<void> {
  if (link.to === 'hashtag') return pushScreen('HashtagsShow', { hashtag: link.hashtag });
  if (link.to === 'web') {
    if (await openLink(link.address)) return;
  } else {
    const named = mentionedMember(text, identified, link.mention);
    const id = named === newlyNamed ? await memberNamed(link.mention) : named;
    if (id) return pushScreen('Profile', { id });
  }
  showToast(textsNow(Main).unableToShow);
}

const Found = record({ users: list(record({ id, pseudoUser: text })) });

async function memberNamed(mention: string): Promise<string | undefined> {
  const searchText = namedIn(mention).join();
  const reply = await postForm({
    path: '/app/utils/searchShow.php',
    fields: { searchUserIdentification: 1, searchText },
    shape: Found,
    bare: true,
  });
  if (reply.outcome !== 'done') return undefined;
  const name = searchText.slice(1).toLowerCase();
  return reply.data.users.find(({ pseudoUser }) => pseudoUser.toLowerCase() === name)?.id;
}

const styles = StyleSheet.create({ link: { ...fonts.semi } });
