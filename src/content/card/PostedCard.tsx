import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { isMe } from '../../app/net/session';
import { pushScreen } from '../../app/navigation';
import { useContent } from '../../app/store/contents';
import type { Opinion, Poll, PollPhotos } from '../../app/store/records';
import { Main } from '../../app/texts';
import { Avatar } from '../../app/ui/Avatar';
import { Box, Ground, Tap, Words } from '../../app/ui/Light';
import { LinkedText } from '../../app/ui/LinkedText';
import { Icon } from '../../app/ui/pictures/Icon';
import { fonts } from '../../app/ui/Text';
import { showToast } from '../../app/ui/Toast';
import type { Colors } from '../../app/ui/theme';
import { useColors } from '../../app/ui/theme';
import { textsNow, useTexts } from '../../app/ui/texts';
import { openContentOptions } from '../options/openOptions';
import { cardColors, pageColor } from './cardColors';
import { CommentPreviews } from './CommentPreviews';
import type { PlaceOfCard } from './Content';
import { ContextLines, RepostBanner } from './ContextLines';
import { Counters } from './Counters';
import { DuelPhotos } from './DuelPhotos';
import { OpinionBody } from './OpinionBody';
import { openAdvertisement } from './openAdvertisement';
import { PollBody } from './PollBody';
import { cardStyles } from './styles';
import { Card } from './texts';

export type Published = Poll | PollPhotos | Opinion;

/** What members publish: who wrote it, what, and how it is answered. */
export function PostedCard({
  item: given,
  fullscreen,
  noBorder,
  onProfile,
}: PlaceOfCard & { item: Published }) {
  const item = useContent(given);
  const colors = useColors();
  const { text, own } = cardColors(item, colors);
  const written = textOf(item);

  return (
    <Ground
      onPress={() => (fullscreen ? openContentOptions(item) : openPage(item))}
      onHold={() => {
        openContentOptions(item);
        vibrate(1);
      }}
      style={[
        cardStyles.card,
        { backgroundColor: colors.backgroundContent, borderColor: colors.borderColor },
        fullscreen || noBorder ? cardStyles.bare : { boxShadow: colors.cardShadow },
      ]}
    >
      {item.id_user_repost && <RepostBanner item={item} colors={colors} />}
      <ContextLines item={item} colors={colors} />
      <Avatar
        user={item}
        id={item.id_user}
        size={49}
        stories
        online={item.userStatus}
        anonymous={item.anonymous}
        markAction={(mark) =>
          mark === 'miss' || mark === 'mister' ? () => pushScreen('MissMisterHome') : null
        }
        onPress={onProfile && !item.id_user_repost ? undefined : () => openAuthor(item)}
        style={styles.face}
      />
      <Box style={styles.column}>
        <NameRow item={item} colors={colors} />
        {item.typeContent === 'poll' && item.limitPoll !== '' && (
          <EndOfPoll limit={item.limitPoll} />
        )}
        {written !== '' && (
          <LinkedText
            text={written}
            identified={item.identified}
            linkColor={colors.link}
            style={[styles.text, { color: text }, own !== null && fonts.bold]}
          />
        )}
      </Box>
      <Body item={item} colors={colors} fullscreen={fullscreen} />
      <Counters item={item} colors={colors} fullscreen={fullscreen} />
      {!fullscreen && item.comments.length > 0 && <CommentPreviews item={item} colors={colors} />}
    </Ground>
  );
}

export interface BodyProps<Item> {
  item: Item;
  colors: Colors;
  fullscreen?: boolean;
}

function Body({ item, ...rest }: BodyProps<Published>): ReactNode {
  switch (item.typeContent) {
    case 'poll':
      return <PollBody item={item} {...rest} />;
    case 'poll_photos':
      return <DuelPhotos item={item} {...rest} />;
    case 'opinion':
      return <OpinionBody item={item} {...rest} />;
  }
}

function NameRow({ item, colors }: BodyProps<Published>) {
  const main = useTexts(Main);
  const texts = useTexts(Card);
  const sequel = item.thread ? texts.sequel : item.threadNb !== null ? `#${item.threadNb}` : null;
  return (
    <Box style={styles.names}>
      <Words
        lines={1}
        style={[styles.name, { color: item.name_color ?? colors.secondTextColor }]}
        onPress={() => openAuthor(item)}
      >
        {item.anonymous
          ? `${main.anonymous}${isMe(item.id_user) ? ` (${main.me})` : ''}`
          : item.nom || item.pseudo}
      </Words>
      {!item.anonymous && (
        <Words lines={1} style={[styles.username, { color: colors.quiet }]}>
          @{item.pseudo}
        </Words>
      )}
      {item.pinned || item.pinnedUser ? (
        <Icon name="pin" size={15} color={colors.date} />
      ) : (
        <Words style={[styles.date, { color: colors.date }]}>{item.datepoll}</Words>
      )}
      {item.trend && <Words style={styles.sign}>🔥</Words>}
      {item.typeContent === 'poll' && item.isTopPoll && <Words style={styles.sign}>👑</Words>}
      {item.private && (
        <Tap label={texts.private} onPress={() => showToast(texts.contentPrivate)}>
          <Icon name="lock" size={15} color={colors.quiet} />
        </Tap>
      )}
      {sequel && <Words style={styles.sequel}>{sequel}</Words>}
    </Box>
  );
}

function EndOfPoll({ limit }: { limit: string }) {
  const { end } = useTexts(Main);
  const { finishedPoll } = useTexts(Card);
  const finished = limit === 'finished';
  return (
    <Words style={[styles.date, { color: finished ? 'rgb(214,28,60)' : 'rgb(135,135,135)' }]}>
      {finished ? `🏁 ${finishedPoll}` : `${end} ${limit}`}
    </Words>
  );
}

function textOf(item: Published): string {
  switch (item.typeContent) {
    case 'poll':
      return item.questions;
    case 'poll_photos':
      return item.question;
    case 'opinion':
      return item.subject;
  }
}

function openPage(item: Published): void {
  if (item.typeContent === 'opinion' && item.ad) openAdvertisement(item);
  else pushScreen('windowContent', { id: item.id, type: item.typeContent, color: pageColor(item) });
}

function openAuthor(item: Published): void {
  if (item.anonymous) showToast(textsNow(Main).anonymousUser);
  else pushScreen('Profile', { id: item.id_user });
}

const styles = StyleSheet.create({
  face: { position: 'absolute', left: 10, top: 15 },
  column: { marginLeft: 69, marginRight: 15, minHeight: 46 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 20 },
  name: { ...fonts.bold, fontSize: 15, lineHeight: 20, maxWidth: 140 },
  username: { ...fonts.regular, fontSize: 13, lineHeight: 20, flexShrink: 1 },
  date: { ...fonts.regular, fontSize: 12, lineHeight: 20, flexShrink: 0 },
  sign: { fontSize: 13, lineHeight: 20, flexShrink: 0 },
  sequel: {
    ...fonts.bold,
    marginLeft: 'auto',
    paddingHorizontal: 8,
    fontSize: 11,
    lineHeight: 18,
    borderRadius: 9,
    color: 'white',
    backgroundColor: 'rgb(152,0,100)',
    flexShrink: 0,
  },
  text: { ...fonts.regular, marginTop: 2, fontSize: 15, lineHeight: 20 },
});
