import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { openLink } from '../../platform/browser';
import { pushScreen } from '../open/navigation';
import { Main } from '../words/common';
import { Words } from './Light';
import type { Link } from './links';
import { mentionedMember, stretchesOf } from './links';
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
    const id = mentionedMember(text, identified, link.mention);
    if (id) return pushScreen('Profile', { id });
  }
  showToast(textsNow(Main).unableToShow);
}

const styles = StyleSheet.create({ link: { ...fonts.semi } });
